/** A device has all code in one file. */
export const loadSharedFiles = (): void => {};
export const wholeStart = Promise.resolve();
