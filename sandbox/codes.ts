import { randomInt, randomUUID } from 'node:crypto';
import { EventEmitter } from 'node:events';
import { captchaText, drawCaptcha } from './captcha';
import { refuse } from './operations';
import type { Person } from './people';
import { remembered, type World } from './worlds';

/** A code that a person has to read somewhere else and type into the app, or a link that they have to open. */
export interface Code {
  readonly transaction: string;
  /** What the code is for. One transaction can have several codes. */
  readonly purpose: string;
  readonly text: string;
  /** The person who receives the code. A captcha has no receiver. */
  readonly to?: string;
  readonly at: string;
}

/** Emits "sent" for each code that a real server would send to a person. */
export const post = new EventEmitter<{ sent: [Code] }>();

/** The codes that are still valid, the newest one first. */
export const codes = remembered((): Code[] => []);

export const newId = (): string => randomUUID();

/** Adds a code. It replaces the code that the transaction has for the same purpose. */
export function issueCode(world: World, code: Omit<Code, 'at'>): void {
  const dated = { ...code, at: new Date().toISOString() };
  forgetCodes(world, code.transaction, code.purpose);
  codes(world).unshift(dated);
  if (code.to) {
    post.emit('sent', dated);
  }
}

/** Sends a code of six digits to a person's phone. */
export const sendCode = (
  world: World,
  transaction: string,
  purpose: string,
  { name, mobile }: Pick<Person, 'name' | 'mobile'>,
): void =>
  issueCode(world, {
    transaction,
    purpose,
    text: String(randomInt(1_000_000)).padStart(6, '0'),
    to: `${name}, ${mobile}`,
  });

export const isCode = (
  world: World,
  transaction: string,
  purpose: string,
  typed: string,
): boolean =>
  codes(world).some(
    (code) =>
      code.transaction === transaction && code.purpose === purpose && code.text === typed.trim(),
  );

export function forgetCodes(world: World, transaction: string, purpose?: string): void {
  const kept = codes(world).filter(
    (code) => code.transaction !== transaction || (purpose && code.purpose !== purpose),
  );
  codes(world).splice(0, Infinity, ...kept);
}

/** Draws a captcha for a transaction, and gives the picture in Base64. */
export function captchaFor(world: World, transaction: string): string {
  const text = captchaText();
  issueCode(world, { transaction, purpose: 'captcha', text });
  return drawCaptcha(text).toString('base64');
}

export const isCaptcha = (world: World, transaction: string, typed: string): boolean =>
  isCode(world, transaction, 'captcha', typed.toUpperCase());

/** The answer of every operation that only gives a captcha. */
export function newCaptcha(world: World): { captcha: string; transactionid: string } {
  const transactionid = newId();
  return { captcha: captchaFor(world, transactionid), transactionid };
}

/** Checks a captcha. It is valid for one attempt only, whether the attempt is right or wrong. */
export function spendCaptcha(world: World, transaction: string, typed: string): void {
  const right = isCaptcha(world, transaction, typed);
  forgetCodes(world, transaction);
  if (!right) {
    refuse('The captcha is wrong. Please type the letters of the new picture');
  }
}
