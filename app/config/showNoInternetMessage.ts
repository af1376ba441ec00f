import { showMessage } from './showMessage';
import TranslateManager from './TranslateManager';

/** Tells that the device is offline. Settles when the person has taken note. */
export const showNoInternetMessage = (): Promise<void> =>
  showMessage(
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_TITLE'),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_DESCRIPTION'),
    TranslateManager.get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );
