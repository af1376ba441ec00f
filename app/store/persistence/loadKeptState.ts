import { storage } from '#/platform/storage';

import { fromKey } from './PersistedSlice';

type KeptState = typeof import('./keptState');

/** Where the device cannot tell, it may keep something. */
const isNewPhone = async (): Promise<boolean> => {
  const keys = await storage.getAllKeys().catch(() => undefined);
  return keys !== undefined && !keys.some(fromKey);
};

let loading: Promise<KeptState | undefined> | undefined;

/** Loads the code of all that a device can keep, once. A new phone keeps nothing, and has none. */
export const loadKeptState = (): Promise<KeptState | undefined> =>
  (loading ??= isNewPhone()
    .then((isNew) => (isNew ? undefined : import('./keptState')))
    .catch((error: unknown) => {
      loading = undefined;
      throw error;
    }));
