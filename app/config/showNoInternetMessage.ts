/*
 * Tells the user that there is no connection and remembers this until the connection is next lost.
 * Both messages set the same flag, but neither checks it: a caller that wants no repeat has to ask
 * first.
 */
import { onConnectionChange } from '#/platform/network';

import { showMessage } from './showMessage';
import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

let hasBeenShown = false;

export const hasShownNoInternetMessage = (): boolean => hasBeenShown;

const markShownUntilDisconnect = (): void => {
  // A listener is already waiting for the next disconnect, so a second one is not needed.
  if (hasBeenShown) return;
  hasBeenShown = true;
  const unsubscribe = onConnectionChange((isConnected) => {
    // A restored connection leaves the flag set.
    if (isConnected) return;
    hasBeenShown = false;
    unsubscribe();
  });
};

const showNoInternetDialog = (description: TranslationKey): Promise<void> => {
  markShownUntilDisconnect();
  return showMessage(
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_TITLE'),
    TranslateManager.get(description),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );
};

export const showNoInternetMessage = (): Promise<void> =>
  showNoInternetDialog('NATIVE_ALERT_NO_INTERNET_DESCRIPTION');

/** Like `showNoInternetMessage`, and also says that nothing was charged. */
export const showNotChargedMessage = (): Promise<void> =>
  showNoInternetDialog('NATIVE_ALERT_NO_INTERNET_NOT_CHARGED');
