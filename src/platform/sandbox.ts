import { constants } from '@/settings/constants';

/** What only the sandbox has stands beside the servers that it plays. */
export const sandboxAddress = (what: string): string =>
  constants.base_url.replace('/revoz', `/sandbox/${what}`);

/** Asks the sandbox for what a phone provides and a browser lacks. Fails with the words of a refusal. */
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
