import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/** Reads a file of recorded answers. Each line holds the method and the path of an operation, and an answer as JSON. */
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

/**
 * Adds an answer to the recorded one. Recorded values stay, so that a line changes only if the answer has something
 * new.
 */
function joined(known: unknown, answer: unknown): unknown {
  if (Array.isArray(answer)) {
    // A list is recorded with a single entry, which has the fields of all entries.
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
  // The start of a long text is enough, for instance of a picture.
  return typeof answer === 'string' ? answer.slice(0, 40) : answer;
}

/**
 * Records an answer under `npm run answers`. The test ../test/answers.test.ts changes each recorded answer in many
 * ways. To record an answer anew, remove its line from the file.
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
