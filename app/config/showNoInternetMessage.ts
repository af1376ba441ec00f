import { showDialog } from '#/platform/dialog';

import TranslateManager from './TranslateManager';

/** Tells that the device is offline. Settles when the person has taken note. */
export const showNoInternetMessage = (): Promise<void> =>
  new Promise((resolve) => {
    showDialog({
      title: TranslateManager.get('NATIVE_ALERT_NO_INTERNET_TITLE'),
      message: TranslateManager.get('NATIVE_ALERT_NO_INTERNET_DESCRIPTION'),
      buttons: [
        {
          text: TranslateManager.get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
          onPress: () => resolve(),
        },
      ],
    });
  });
