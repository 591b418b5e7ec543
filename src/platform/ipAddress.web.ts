/** A browser doesn't know its own address, and would have to ask a public server for it. */
export const ipAddress = (): Promise<string> => Promise.resolve('');
