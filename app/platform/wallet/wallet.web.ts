import type { Wallet } from '.';

const PASS_TYPE = 'application/vnd.apple.pkpass';

/** Safari hands a pass that it is led to over to the wallet by itself. */
export const wallet: Wallet = {
  canAddPasses: async () => /iPhone|iPod/.test(navigator.userAgent),
  addPass: async (base64) => {
    const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    const address = URL.createObjectURL(new Blob([bytes], { type: PASS_TYPE }));
    window.location.assign(address);
    setTimeout(() => URL.revokeObjectURL(address), 60_000);
    return undefined;
  },
};
