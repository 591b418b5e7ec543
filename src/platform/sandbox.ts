import { constants } from '@/settings/constants';

/** The address of something that only the sandbox has and the real servers don't have. */
export const sandboxAddress = (what: string): string =>
  constants.base_url.replace('/revoz', `/sandbox/${what}`);

/**
 * Asks the sandbox for something that a phone has and a browser lacks. If the sandbox refuses, the error has the words
 * of the refusal.
 */
export async function askSandbox<Answer>(what: string, body?: object): Promise<Answer> {
  const answer = await fetch(
    sandboxAddress(what),
    body && {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    },
  );
  if (!answer.ok) {
    throw new Error(await answer.text());
  }
  return (await answer.json()) as Answer;
}
