import { join } from 'node:path';
import { safeParseAsync } from 'valibot';
import type { ClientOptions, Schema } from '@/services/http';
import { answersIn } from '../sandbox/recorder';
import { plainPath } from '../sandbox/visits';

/** The recorded answers of the sandbox, by method and path. A test may change them. */
export const answers = answersIn(join(__dirname, 'answers.txt'));

/**
 * Every call whose answer the app describes, by method and path. It returns the recorded answer, and fails if that does
 * not fit the description.
 */
export const calls = new Map<string, () => Promise<unknown>>();

/** Replaces the clients that talk to the servers. Nothing is sent. */
export function makeClient({ base }: ClientOptions) {
  const by = (method: string) => (path: string, schema?: Schema<unknown>) => {
    const operation = `${method} ${plainPath(`${base(path)}/${path.replace(/^\//, '')}`)}`;
    const call = async (): Promise<unknown> => {
      const answer = answers.get(operation);
      const result = schema && (await safeParseAsync(await schema(), answer));
      if (result?.issues) {
        throw new Error(`${operation} is not described so`);
      }
      return answer;
    };
    if (schema) {
      calls.set(operation, call);
    }
    return call;
  };
  return { get: by('GET'), post: by('POST') };
}
