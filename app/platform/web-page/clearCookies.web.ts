/**
 * Does nothing in browsers, so shared code can call it anywhere.
 */
export const clearCookies = (): void => undefined;
