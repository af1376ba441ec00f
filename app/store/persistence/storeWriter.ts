import type { SessionEndReason } from '#/reducers/sessionEnd';

import type { PersistedKey } from './persistedSlices';

export interface StoreWriter {
  flush(): Promise<readonly PersistedKey[]>;
  purgeSessionData(end: SessionEndReason): Promise<readonly PersistedKey[]>;
}

let storeWriter: StoreWriter = { flush: async () => [], purgeSessionData: async () => [] };

export const setStoreWriter = (next: StoreWriter): void => {
  storeWriter = next;
};

/**
 * Resolves when the device has stored the current state, with the names of the slices that could
 * not be stored.
 */
export const flushPersistedState = (): Promise<readonly string[]> => storeWriter.flush();

/**
 * Like `flushPersistedState`, but also deletes all stored data of the session that has just ended:
 * another browser tab may have stored more of it before it was closed.
 */
export const purgeSessionData = (reason: SessionEndReason): Promise<readonly string[]> =>
  storeWriter.purgeSessionData(reason);
