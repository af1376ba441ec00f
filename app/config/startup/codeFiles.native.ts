/** A device has all code in one file. */
export const loadSharedFileFirst = (): void => {};
export const wholeStart = Promise.resolve();
