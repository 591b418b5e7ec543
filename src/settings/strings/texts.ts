/** The texts of one file, by their keys. Each text needs all three translations, or the app doesn't compile. */
export type Texts = Record<string, readonly [eng: string, hnd: string, marathi: string]>;
