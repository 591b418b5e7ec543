import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/** A line for each operation: its method, its path, and an answer of it as JSON. */
export const answersIn = (file: string): Map<string, unknown> =>
  new Map(
    readFileSync(file, 'utf8')
      .split('\n')
      .filter(Boolean)
      .map((line) => {
        const [method = '', path = ''] = line.split(' ');
        const operation = `${method} ${path}`;
        return [operation, JSON.parse(line.slice(operation.length))];
      }),
  );

const file = process.env.ANSWERS;
const answers = file && existsSync(file) ? answersIn(file) : new Map<string, unknown>();

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What is known already stays, so that a line changes only where an answer has something new. */
function joined(known: unknown, answer: unknown): unknown {
  if (Array.isArray(answer)) {
    // One entry, with whatever any of them has.
    const [first] = Array.isArray(known) ? known : [];
    const entry = answer.reduce(joined, first);
    return entry === undefined ? [] : [entry];
  }
  if (isRecord(answer)) {
    const fields = isRecord(known) ? { ...known } : {};
    for (const [name, value] of Object.entries(answer)) {
      fields[name] = joined(fields[name], value);
    }
    return fields;
  }
  if ((known ?? '') !== '') {
    return known;
  }
  // Of a picture its beginning will do.
  return typeof answer === 'string' ? answer.slice(0, 40) : answer;
}

/**
 * Notes an answer for the test that changes them all (`npm run answers`, ../test/answers.test.ts). To have one noted
 * anew, remove its line.
 */
export function record(operation: string, answer: unknown): void {
  if (!file) {
    return;
  }
  const known = answers.get(operation);
  const now = joined(known, answer);
  if (JSON.stringify(now) !== JSON.stringify(known)) {
    answers.set(operation, now);
    const lines = [...answers].map(([name, body]) => `${name} ${JSON.stringify(body)}\n`);
    writeFileSync(file, lines.sort().join(''));
  }
}
