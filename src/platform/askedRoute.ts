/** Only the sandbox's browser build opens a screen by its address. */
export const askedRoute = (): { name: string; params?: object } | undefined => undefined;
