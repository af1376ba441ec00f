import { onConnectionChange } from '#/platform/network';

import { showMessage } from './showMessage';
import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

let isTold = false;

/** Whether the person has heard of the connection that is missing, or was until now. */
export const isLossTold = (): boolean => isTold;

const rememberUntilNextLoss = (): void => {
  if (isTold) return;
  isTold = true;
  const stop = onConnectionChange((isConnected) => {
    if (isConnected) return;
    isTold = false;
    stop();
  });
};

const tellOfLoss = (description: TranslationKey): Promise<void> => {
  rememberUntilNextLoss();
  return showMessage(
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_TITLE'),
    TranslateManager.get(description),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );
};

/** Tells that the device is offline. Settles when the person has taken note. */
export const showNoInternetMessage = (): Promise<void> =>
  tellOfLoss('NATIVE_ALERT_NO_INTERNET_DESCRIPTION');

/** The same for whoever was about to pay. */
export const showNotChargedOffline = (): Promise<void> =>
  tellOfLoss('NATIVE_ALERT_NO_INTERNET_NOT_CHARGED');
