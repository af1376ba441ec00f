import * as SecureStore from 'expo-secure-store';

import { runExclusive } from '#/platform/runExclusive';

import type { SecretStorage } from '.';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

/** Secure storage sometimes fails for a moment, so reading is repeated after these delays. */
const RETRY_DELAYS_MS = [50, 200];

const read = async (name: string): Promise<string | null> => {
  for (const delay of RETRY_DELAYS_MS) {
    try {
      return await SecureStore.getItemAsync(name, options);
    } catch {
      await new Promise((resolve) => setTimeout(resolve, delay));
    }
  }
  return SecureStore.getItemAsync(name, options);
};

// iOS keeps secrets when the app is deleted, and cannot list their names. So the names are stored
// as a secret, too.
const NAMES_KEY = 'names';

const readNames = async (): Promise<string[]> => JSON.parse((await read(NAMES_KEY)) ?? '[]');

let names: string[] | undefined;

const changeNames = (change: () => Promise<void>): Promise<void> => runExclusive(NAMES_KEY, change);

const updateNames = (name: string, isStored: boolean): Promise<void> =>
  changeNames(async () => {
    names ??= await readNames();
    if (names.includes(name) === isStored) return;
    const next = isStored ? [...names, name] : names.filter((other) => other !== name);
    await SecureStore.setItemAsync(NAMES_KEY, JSON.stringify(next), options);
    names = next;
  });

export const secrets: SecretStorage = {
  getSecret: read,

  setSecret: async (name, value) => {
    // If the names cannot be read now, they are not overwritten, and the secret is stored anyway.
    await updateNames(name, true).catch(() => undefined);
    await SecureStore.setItemAsync(name, value, options);
  },

  removeSecret: async (name) => {
    await SecureStore.deleteItemAsync(name, options);
    await updateNames(name, false).catch(() => undefined);
  },

  removePreviousInstall: () =>
    changeNames(async () => {
      const previousNames = await readNames();
      await Promise.all(previousNames.map((name) => SecureStore.deleteItemAsync(name, options)));
      await SecureStore.deleteItemAsync(NAMES_KEY, options);
      names = [];
    }),
};
