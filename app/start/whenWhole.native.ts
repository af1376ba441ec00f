/** A device has all code in one file. */
export const whenWhole = (): Promise<void> => Promise.resolve();
