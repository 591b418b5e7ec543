/** Texts by key, each with its translations side by side: all three or it does not compile. */
export type Texts = Record<string, readonly [eng: string, hnd: string, marathi: string]>;
