import * as SecureStore from 'expo-secure-store';

import type { SecretStorage } from '.';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const secrets: SecretStorage = {
  getSecret: (name) => SecureStore.getItemAsync(name, options).catch(() => null),
  setSecret: (name, value) => SecureStore.setItemAsync(name, value, options),
  removeSecret: (name) => SecureStore.deleteItemAsync(name, options),
};
