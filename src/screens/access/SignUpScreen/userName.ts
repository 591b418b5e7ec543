import type { EkycRecord } from '@/services/replies/accountReplies';

const special = '[-_.@#$%^&*!+=()|]';

/** The first pattern that matches a name decides. */
const rules: readonly [pattern: RegExp, problem: string][] = [
  [/^$/, 'Please enter Username'],
  [/^\d$/, "Username shouldn't start with integers"],
  [new RegExp(`^${special}$`), "Username shouldn't start with special characters."],
  [/^.$/u, ''],
  [new RegExp(special.repeat(2)), "Username shouldn't have consecutive special characters."],
  [new RegExp(`${special}$`), "Username shouldn't end with special characters."],
  [/^(?=.*[a-z]).{8,100}$/i, ''],
  [/^/, 'Please create username as per username Policy.'],
];

/** What is wrong with a user name, as far as the phone can tell. */
export const userNameProblem = (name: string): string =>
  rules.find(([pattern]) => pattern.test(name))?.[1] ?? '';

/** Whether a name is complete, so that DRUX can be asked if it is free. */
export const isWholeName = (name: string): boolean => name.length > 1 && !userNameProblem(name);

/**
 * Suggests user names: the person's own name, the same with the year of birth, and the first part of the e-mail
 * address.
 */
export function userNamesFor({ name, dateofbirth }: EkycRecord, email: string): string[] {
  const own = (name ?? '').replace(/\s/g, '').toLowerCase();
  const year = dateofbirth?.split('-').at(-1) ?? '';
  const [mailbox = ''] = email.toLowerCase().split('@');
  return [...new Set([own, own + year, mailbox])].filter((suggestion) => suggestion !== '');
}
