import { constants } from '../settings/constants';

/** Asks the sandbox for what a phone provides and a browser lacks. Fails with the words of a refusal. */
export async function askSandbox<Answer>(what: string, body?: object): Promise<Answer> {
  const address = constants.base_url.replace('/revoz', `/sandbox/${what}`);
  const answer = await fetch(
    address,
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
