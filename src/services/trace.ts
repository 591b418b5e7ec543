import type { ClientOptions } from './http';

const secret =
  /auth|token|aadha|passw|pwd|otp|captcha|photo|image|picture|pid|mobile|beneficiarycard/i;
/** Finds Aadhaar and mobile numbers anywhere in a text, for example after the letters of a user's id. */
const personalNumber = /(?<!\d)(\d{4}[ -]?\d{4}[ -]?\d{4}|[6-9]\d{4}[ -]?\d{5})(?!\d)/g;

/**
 * The length of the shortest enciphered text. Texts of this length or more are not logged: an enciphered one could be
 * deciphered if its pass phrase is in the log too, and a file may show a face.
 */
const LONG = 120;

function masked(name: string, value: unknown): unknown {
  if (typeof value !== 'string' && typeof value !== 'number') {
    return value;
  }
  if (secret.test(name)) {
    return '•••';
  }
  const text = String(value);
  return text.length < LONG ? text.replace(personalNumber, '•••') : readable(text);
}

/** The content of a request or an answer for the log, without secrets, personal numbers and pictures. */
export const readable = (content: unknown): string =>
  typeof content === 'string'
    ? `(text of ${content.length} characters)`
    : JSON.stringify(content, masked, 1);

const banner = '─'.repeat(60);

/** Writes each request and its answer to the console of a test build. */
export const trace: NonNullable<ClientOptions['trace']> = (request, ...answers) => {
  const [answer] = answers;
  const lines =
    answers.length === 0
      ? [request.method, request.address, readable(request.headers), bodyOf(request.body)]
      : [request.address, readable(answer)];
  // biome-ignore lint/suspicious/noConsole: this is the log that the test mode is for
  console.log([banner, ...lines, banner].join('\n'));
};

function bodyOf(body: string | undefined): string {
  try {
    return body === undefined ? '' : readable(JSON.parse(body));
  } catch {
    return readable(body);
  }
}
