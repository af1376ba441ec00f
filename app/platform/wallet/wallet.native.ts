import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import WalletManager, { type WalletError } from 'react-native-wallet-manager';

import type { Wallet } from '.';

/** The person may think better of it, or have the pass already. */
const NO_FAILURES = ['USER_CANCELLED', 'PASS_ALREADY_EXISTS'];

export const wallet: Wallet = {
  canAddPasses: async () => Platform.OS === 'ios' && WalletManager.canAddPasses(),
  addPass: async (base64) => {
    const file = new File(Paths.cache, 'wallet.pkpass');
    file.create({ overwrite: true });
    file.write(base64, { encoding: 'base64' });
    try {
      // Of the two ways to hand a file over, only this one tells what has become of it.
      await WalletManager.addPassFromUrl(file.uri);
    } catch (error) {
      if (!NO_FAILURES.includes((error as WalletError).code)) throw error;
    } finally {
      file.delete();
    }
  },
};
