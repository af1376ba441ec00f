import type { PersistedKey } from './persistedSlices';

/** A member's session, or a person with all that belongs to them. */
type Owner = 'session' | 'person';

export interface Writing {
  write(): Promise<readonly PersistedKey[]>;
  writeAnew(whose: Owner): Promise<readonly PersistedKey[]>;
}

let writing: Writing = { write: async () => [], writeAnew: async () => [] };

/** Tells how the store of this run is written. */
export const setWriting = (next: Writing): void => {
  writing = next;
};

/** Settles when the device holds what the store holds now, and answers the slices for which it has no room. */
export const writeStore = (): Promise<readonly string[]> => writing.write();

/**
 * The same, and of a session or person it holds nothing else then. Other tabs of the browser may have kept more there,
 * and be closed by now.
 */
export const writeAnew = (whose: Owner): Promise<readonly string[]> => writing.writeAnew(whose);
