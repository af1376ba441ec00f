import { onConnectionChange } from '#/platform/network';

import { showMessage } from './showMessage';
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

/** Tells that the device is offline. Settles when the person has taken note. */
export const showNoInternetMessage = (): Promise<void> => {
  rememberUntilNextLoss();
  return showMessage(
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_TITLE'),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_DESCRIPTION'),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );
};
