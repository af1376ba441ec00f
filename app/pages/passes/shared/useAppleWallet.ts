import { useEffect, useState } from 'react';

import { wallet } from '#/platform/wallet';

/** Whether the phone has a wallet that takes passes. */
export const useAppleWallet = (): boolean => {
  const [hasWallet, setHasWallet] = useState(false);
  useEffect(() => {
    void wallet.canAddPasses().then(setHasWallet, () => undefined);
  }, []);
  return hasWallet;
};
