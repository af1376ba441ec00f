let writeNow = async (): Promise<void> => {};

/** Tells how the store of this run is written. */
export const setWriting = (write: () => Promise<void>): void => {
  writeNow = write;
};

/** Settles when the device holds what the store holds now. */
export const writeStore = (): Promise<void> => writeNow();
