/*
 * Hands the pass to the browser by opening a temporary blob URL with the type of wallet passes.
 */
import type { Wallet } from '.';

const PASS_TYPE = 'application/vnd.apple.pkpass';

export const wallet: Wallet = {
  canAddPasses: async () => /iPhone|iPod/.test(navigator.userAgent),
  addPass: async (base64) => {
    const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    const url = URL.createObjectURL(new Blob([bytes], { type: PASS_TYPE }));
    window.location.assign(url);
    // The browser needs the URL until it has loaded the pass.
    setTimeout(() => URL.revokeObjectURL(url), 60_000);
    return undefined;
  },
};
