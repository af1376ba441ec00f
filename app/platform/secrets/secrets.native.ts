import * as SecureStore from 'expo-secure-store';

import type { SecretStorage } from '.';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

/** Nothing also for one that the phone cannot decipher any more, such as after it was set up from a backup. */
const read = (name: string): Promise<string | null> =>
  SecureStore.getItemAsync(name, options).catch(() => null);

// An iPhone keeps secrets when the app is deleted, and tells no app their names. So these are kept beside them.
const NAMES = 'names';

const readNames = async (): Promise<string[]> => JSON.parse((await read(NAMES)) ?? '[]');

let names: string[] | undefined;
let last: Promise<void> = Promise.resolve();

/** One change of the names after the other, so that none is lost. */
const inTurn = (change: () => Promise<void>): Promise<void> => {
  const turn = last.then(change);
  last = turn.catch(() => undefined);
  return turn;
};

const note = (name: string, isHeld: boolean): Promise<void> =>
  inTurn(async () => {
    names ??= await readNames();
    if (names.includes(name) === isHeld) return;
    const next = isHeld ? [...names, name] : names.filter((other) => other !== name);
    await SecureStore.setItemAsync(NAMES, JSON.stringify(next), options);
    names = next;
  });

export const secrets: SecretStorage = {
  getSecret: read,

  setSecret: async (name, value) => {
    await note(name, true);
    await SecureStore.setItemAsync(name, value, options);
  },

  removeSecret: async (name) => {
    await SecureStore.deleteItemAsync(name, options);
    await note(name, false);
  },

  removeFormer: () =>
    inTurn(async () => {
      const former = await readNames();
      await Promise.all(former.map((name) => SecureStore.deleteItemAsync(name, options)));
      await SecureStore.deleteItemAsync(NAMES, options);
      names = [];
    }),
};
