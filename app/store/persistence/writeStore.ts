import type { SessionEnd } from '#/reducers/leaving';

import type { PersistedKey } from './persistedSlices';

export interface Writing {
  write(): Promise<readonly PersistedKey[]>;
  writeAnew(end: SessionEnd): Promise<readonly PersistedKey[]>;
}

let writing: Writing = { write: async () => [], writeAnew: async () => [] };

/** Tells how the store of this run is written. */
export const setWriting = (next: Writing): void => {
  writing = next;
};

/** Settles when the device holds what the store holds now, and answers the slices for which it has no room. */
export const writeStore = (): Promise<readonly string[]> => writing.write();

/**
 * The same, and of what has just ended with a session it holds nothing else then. Other tabs of the browser may have kept
 * more there, and be closed by now.
 */
export const writeAnew = (end: SessionEnd): Promise<readonly string[]> => writing.writeAnew(end);
