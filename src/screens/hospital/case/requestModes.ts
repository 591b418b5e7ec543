/** The letter that tells the servers what kind of request this is. */
export const requestModes = { new: 'N', resubmission: 'R', enhancement: 'E', answer: 'Q' } as const;

export type RequestMode = (typeof requestModes)[keyof typeof requestModes];
