import type { SessionEndReason } from '#/reducers/sessionEnd';

import type { PersistedKey } from './persistedSlices';

export interface StoreWriter {
  flush(): Promise<readonly PersistedKey[]>;
  purgeSessionData(end: SessionEndReason): Promise<readonly PersistedKey[]>;
}

let storeWriter: StoreWriter = { flush: async () => [], purgeSessionData: async () => [] };

/** Tells how the store of this run is written. */
export const setStoreWriter = (next: StoreWriter): void => {
  storeWriter = next;
};

/** Settles when the device holds what the store holds now, and answers the slices for which it has no room. */
export const flushPersistedState = (): Promise<readonly string[]> => storeWriter.flush();

/**
 * The same, and of what has just ended with a session it holds nothing else then. Other tabs of the browser may have kept
 * more there, and be closed by now.
 */
export const purgeSessionData = (end: SessionEndReason): Promise<readonly string[]> =>
  storeWriter.purgeSessionData(end);
