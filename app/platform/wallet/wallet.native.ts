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

/** The person may think better of it, or have the pass already. */
const NO_FAILURES = ['USER_CANCELLED', 'PASS_ALREADY_EXISTS'];

export const wallet: Wallet = {
  canAddPasses: async () => Platform.OS === 'ios' && manager !== null && manager.canAddPasses(),
  addPass: async (base64) => {
    if (!manager) throw new Error('There is no wallet here');
    const file = await writeTemporaryFile('wallet.pkpass', base64);
    try {
      // Of the two ways to hand a file over, only this one tells what has become of it.
      await manager.addPassFromUrl(file.uri, null);
    } catch (error) {
      if (!NO_FAILURES.includes((error as WalletError).code)) throw error;
    } finally {
      file.delete();
    }
  },
};
