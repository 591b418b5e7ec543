import { randomInt, randomUUID } from 'node:crypto';
import { EventEmitter } from 'node:events';
import { captchaText, drawCaptcha } from './captcha';
import { refuse } from './operations';
import type { Person } from './people';
import { remembered, type World } from './worlds';

/** What a person must read elsewhere and type, or a link that they must open. */
export interface Code {
  readonly transaction: string;
  /** Tells the codes of one transaction apart. */
  readonly purpose: string;
  readonly text: string;
  /** Who receives it; a captcha is nobody's. */
  readonly to?: string;
  readonly at: string;
}

/** Raises "sent" for what somebody would now find on their phone. */
export const post = new EventEmitter<{ sent: [Code] }>();

/** The codes that still count, the last one first. */
export const codes = remembered((): Code[] => []);

export const newId = (): string => randomUUID();

/** Replaces the code that the transaction has for the same purpose. */
export function issueCode(world: World, code: Omit<Code, 'at'>): void {
  const dated = { ...code, at: new Date().toISOString() };
  forgetCodes(world, code.transaction, code.purpose);
  codes(world).unshift(dated);
  if (code.to) {
    post.emit('sent', dated);
  }
}

/** Sends six digits to a person's phone. */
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

/** Draws a captcha for a transaction: the picture as Base64. */
export function captchaFor(world: World, transaction: string): string {
  const text = captchaText();
  issueCode(world, { transaction, purpose: 'captcha', text });
  return drawCaptcha(text).toString('base64');
}

export const isCaptcha = (world: World, transaction: string, typed: string): boolean =>
  isCode(world, transaction, 'captcha', typed.toUpperCase());

/** The reply of every operation that only gives a captcha. */
export function newCaptcha(world: World): { captcha: string; transactionid: string } {
  const transactionid = newId();
  return { captcha: captchaFor(world, transactionid), transactionid };
}

/** A captcha of its own counts once, whether it was typed rightly or not. */
export function spendCaptcha(world: World, transaction: string, typed: string): void {
  const right = isCaptcha(world, transaction, typed);
  forgetCodes(world, transaction);
  if (!right) {
    refuse('The captcha is wrong. Please type the letters of the new picture');
  }
}
