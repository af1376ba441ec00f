import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { now } from '#/platform/clock';
import { showDialog } from '#/platform/dialog';
import type { ButtonPress, TopBarOptions } from '#/platform/navigation';

const CLOSE_BUTTON = 'crossWithAlert';

/** The cross of a check-in step. Start-up's listener does not know it: the step asks first. */
export const closeWithQuestion: TopBarOptions = {
  rightButtons: [{ ...closeNavigationButton, id: CLOSE_BUTTON }],
};

const DOUBLE_TAP = 350;
let askedAt = 0;

/** After a press on that cross, asks whether to leave what is begun. */
export const askToClose = ({ buttonId }: ButtonPress, close: () => unknown): void => {
  const moment = now().getTime();
  if (buttonId !== CLOSE_BUTTON || Math.abs(moment - askedAt) < DOUBLE_TAP) return;
  askedAt = moment;
  showDialog({
    title: '',
    message: TranslateManager.get(TRANSLATION_KEYS.NATIVE_CHECK_IN_CLOSE_ALERT_TEXT),
    buttons: [
      {
        text: TranslateManager.get(TRANSLATION_KEYS.NATIVE_CHECK_IN_CLOSE_ALERT_CLOSE),
        isCancel: true,
      },
      {
        text: TranslateManager.get(TRANSLATION_KEYS.NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT),
        onPress: () => void close(),
      },
    ],
  });
};
