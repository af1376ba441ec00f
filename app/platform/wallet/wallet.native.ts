import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';
import type { WalletError } from 'react-native-wallet-manager';

import { writeTemporaryFile } from '#/platform/storage/temporaryFile';

import type { Wallet } from '.';

/** The part of react-native-wallet-manager that is used here. */
interface NativeWallet extends TurboModule {
  canAddPasses(): Promise<boolean>;
  addPassFromUrl(url: string, headers: null): Promise<boolean>;
}

/** Missing where the app runs without its own native code, where the package itself fails as it loads. */
const manager = TurboModuleRegistry.get<NativeWallet>('NativeWalletManager');

export const wallet: Wallet = {
  canAddPasses: async () => Platform.OS === 'ios' && manager !== null && manager.canAddPasses(),
  addPass: async (base64) => {
    if (!manager) throw new Error('There is no wallet here');
    const file = await writeTemporaryFile('wallet.pkpass', base64);
    try {
      // Of the two ways to hand a file over, only this one tells what has become of it.
      await manager.addPassFromUrl(file.uri, null);
    } catch (error) {
      const { code } = error as WalletError;
      if (code === 'PASS_ALREADY_EXISTS') return 'known';
      // The person may think better of it.
      if (code !== 'USER_CANCELLED') throw error;
    } finally {
      file.delete();
    }
    return undefined;
  },
};
