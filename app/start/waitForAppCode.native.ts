/** A device has all code in one file. */
export const waitForAppCode = (): Promise<void> => Promise.resolve();
