/** The letters by which the servers tell requests apart. */
export const requestModes = { new: 'N', resubmission: 'R', enhancement: 'E', answer: 'Q' } as const;

export type RequestMode = (typeof requestModes)[keyof typeof requestModes];
