import { useEffect, useState } from 'react';

import { wallet } from '#/platform/wallet';

export const useAppleWallet = (): boolean => {
  const [hasWallet, setHasWallet] = useState(false);
  useEffect(() => {
    void wallet.canAddPasses().then(setHasWallet, () => undefined);
  }, []);
  return hasWallet;
};
