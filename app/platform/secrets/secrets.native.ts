import * as SecureStore from 'expo-secure-store';

import { runExclusive } from '#/platform/runExclusive';

import type { SecretStorage } from '.';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

/** Phones now and then refuse for a moment: how long to wait for the next try, in milliseconds. */
const RETRY_DELAYS_MS = [50, 200];

const read = async (name: string): Promise<string | null> => {
  for (const pause of RETRY_DELAYS_MS) {
    try {
      return await SecureStore.getItemAsync(name, options);
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return SecureStore.getItemAsync(name, options);
};

// An iPhone keeps secrets when the app is deleted, and tells no app their names. So these are kept beside them.
const NAMES = 'names';

const readNames = async (): Promise<string[]> => JSON.parse((await read(NAMES)) ?? '[]');

let names: string[] | undefined;

/** One change of the names after the other, so that none is lost. */
const changeNames = (change: () => Promise<void>): Promise<void> => runExclusive(NAMES, change);

const updateNames = (name: string, isHeld: boolean): Promise<void> =>
  changeNames(async () => {
    names ??= await readNames();
    if (names.includes(name) === isHeld) return;
    const next = isHeld ? [...names, name] : names.filter((other) => other !== name);
    await SecureStore.setItemAsync(NAMES, JSON.stringify(next), options);
    names = next;
  });

export const secrets: SecretStorage = {
  getSecret: read,

  setSecret: async (name, value) => {
    // Names that cannot be read now are not written over, and hold no new secret up.
    await updateNames(name, true).catch(() => undefined);
    await SecureStore.setItemAsync(name, value, options);
  },

  removeSecret: async (name) => {
    await SecureStore.deleteItemAsync(name, options);
    await updateNames(name, false).catch(() => undefined);
  },

  removePreviousInstall: () =>
    changeNames(async () => {
      const former = await readNames();
      await Promise.all(former.map((name) => SecureStore.deleteItemAsync(name, options)));
      await SecureStore.deleteItemAsync(NAMES, options);
      names = [];
    }),
};
