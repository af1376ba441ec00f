import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';

/**
 * Returns the handler for the submit key in the last field of a form. It does the same as the
 * button below.
 */
export const createKeyboardSubmit = (isReady: boolean, send: () => unknown) => (): void => {
  if (!isReady) return;
  if (isConnected()) void send();
  else void showNoInternetMessage();
};
