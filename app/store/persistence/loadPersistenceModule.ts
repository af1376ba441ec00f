import { storage } from '#/platform/storage';

import { parseStorageKey } from './PersistedSlice';

type PersistenceModule = typeof import('./persistedState');

/** False if the storage cannot be read, because it may contain data. */
const isFreshInstall = async (): Promise<boolean> => {
  const keys = await storage.getAllKeys().catch(() => undefined);
  return keys !== undefined && !keys.some(parseStorageKey);
};

let loading: Promise<PersistenceModule | undefined> | undefined;

export const loadPersistenceModule = (): Promise<PersistenceModule | undefined> =>
  (loading ??= isFreshInstall()
    .then((isNew) => (isNew ? undefined : import('./persistedState')))
    .catch((error: unknown) => {
      loading = undefined;
      throw error;
    }));
