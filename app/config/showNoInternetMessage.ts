import { onConnectionChange } from '#/platform/network';

import { showMessage } from './showMessage';
import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

let hasBeenShown = false;

/** Whether the person has heard of the connection that is missing, or was until now. */
export const hasShownNoInternetMessage = (): boolean => hasBeenShown;

const markShownUntilDisconnect = (): void => {
  if (hasBeenShown) return;
  hasBeenShown = true;
  const stop = onConnectionChange((isConnected) => {
    if (isConnected) return;
    hasBeenShown = false;
    stop();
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

/** Tells that the device is offline. Settles when the person has taken note. */
export const showNoInternetMessage = (): Promise<void> =>
  showNoInternetDialog('NATIVE_ALERT_NO_INTERNET_DESCRIPTION');

/** The same for whoever was about to pay. */
export const showNotChargedMessage = (): Promise<void> =>
  showNoInternetDialog('NATIVE_ALERT_NO_INTERNET_NOT_CHARGED');
