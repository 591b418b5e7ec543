/** An app can't take over a browser's back button. */
export const takeBackKey = () => (): void => undefined;
