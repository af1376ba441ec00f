import { storage } from '#/platform/storage';

import { parseStorageKey } from './PersistedSlice';

type PersistenceModule = typeof import('./persistedState');

/** Where the device cannot tell, it may keep something. */
const isFreshInstall = async (): Promise<boolean> => {
  const keys = await storage.getAllKeys().catch(() => undefined);
  return keys !== undefined && !keys.some(parseStorageKey);
};

let loading: Promise<PersistenceModule | undefined> | undefined;

/** Loads the code of all that a device can keep, once. A new phone keeps nothing, and has none. */
export const loadPersistenceModule = (): Promise<PersistenceModule | undefined> =>
  (loading ??= isFreshInstall()
    .then((isNew) => (isNew ? undefined : import('./persistedState')))
    .catch((error: unknown) => {
      loading = undefined;
      throw error;
    }));
