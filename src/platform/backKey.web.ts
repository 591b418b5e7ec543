/** A browser keeps its back button for itself. */
export const takeBackKey = () => (): void => undefined;
