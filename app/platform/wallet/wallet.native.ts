/*
 * Adds passes through a native module that is looked up once, on import. `addPass` writes the pass
 * to a temporary file, hands over its URI and translates the error codes.
 */
import { Platform, type TurboModule, TurboModuleRegistry } from 'react-native';
import type { WalletError } from 'react-native-wallet-manager';

import { writeTemporaryFile } from '#/platform/storage/temporaryFile';

import type { Wallet } from '.';

interface NativeWallet extends TurboModule {
  canAddPasses(): Promise<boolean>;
  addPassFromUrl(url: string, headers: null): Promise<boolean>;
}

const manager = TurboModuleRegistry.get<NativeWallet>('NativeWalletManager');

export const wallet: Wallet = {
  canAddPasses: async () => Platform.OS === 'ios' && manager !== null && manager.canAddPasses(),
  addPass: async (base64) => {
    if (!manager) throw new Error('There is no wallet here');
    const file = await writeTemporaryFile('wallet.pkpass', base64);
    try {
      // `showAddPassControllerFromFile` would not tell whether the user has added the pass.
      await manager.addPassFromUrl(file.uri, null);
    } catch (error) {
      const { code } = error as WalletError;
      if (code === 'PASS_ALREADY_EXISTS') return 'already-added';
      // Cancelling is no failure: it resolves to undefined, just as a successful call does. Other
      // errors reach the caller.
      if (code !== 'USER_CANCELLED') throw error;
    } finally {
      // Runs after success, cancellation and failure alike.
      file.delete();
    }
    return undefined;
  },
};
