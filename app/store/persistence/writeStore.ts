let writeNow = async (): Promise<readonly string[]> => [];

/** Tells how the store of this run is written. */
export const setWriting = (write: () => Promise<readonly string[]>): void => {
  writeNow = write;
};

/** Settles when the device holds what the store holds now, and answers the slices for which it has no room. */
export const writeStore = (): Promise<readonly string[]> => writeNow();
