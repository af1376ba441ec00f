import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';

/** What the keyboard's key does in the last field of a form: the same as the button below. */
export const createKeyboardSubmit = (isReady: boolean, send: () => unknown) => (): void => {
  if (!isReady) return;
  if (isConnected()) void send();
  else void showNoInternetMessage();
};
