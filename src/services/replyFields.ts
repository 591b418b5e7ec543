import * as v from 'valibot';

/** What fields of replies mostly are: servers leave them out, send null, and write a number as its text. */
export const text = v.nullish(v.string());
export const identifier = v.union([v.string(), v.number()]);
export const maybeIdentifier = v.nullish(identifier);
