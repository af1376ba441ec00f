import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';

export const createKeyboardSubmit = (isReady: boolean, send: () => unknown) => (): void => {
  if (!isReady) return;
  if (isConnected()) void send();
  else void showNoInternetMessage();
};
