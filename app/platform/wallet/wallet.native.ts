import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import WalletManager from 'react-native-wallet-manager';

import type { Wallet } from '.';

export const wallet: Wallet = {
  canAddPasses: async () => Platform.OS === 'ios' && WalletManager.canAddPasses(),
  addPass: async ({ name, base64 }) => {
    const file = new File(Paths.cache, `${name}.pkpass`);
    file.create({ overwrite: true });
    file.write(base64, { encoding: 'base64' });
    await WalletManager.showAddPassControllerFromFile(file.uri.replace('file://', ''));
  },
};
