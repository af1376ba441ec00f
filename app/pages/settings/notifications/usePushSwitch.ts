import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { outside } from '#/platform/outside';

/** The system tells of a changed permission a little after the app is back. */
const SETTLING_TIME = 200;

/** Whether the service sends notifications to this device. It may change in the system's settings too. */
export const usePushSwitch = () => {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const read = () => void outside.marketing.isPushEnabled().then(setIsOn);
    read();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') timer = setTimeout(read, SETTLING_TIME);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, []);

  const turn = async (next: boolean) => {
    setIsOn(next);
    if (!next) {
      outside.marketing.disablePush();
      return;
    }
    await outside.marketing.enablePush();
    const isAllowed = await outside.marketing.isPushEnabled();
    setIsOn(isAllowed);
    if (isAllowed) return;
    void showMessage(
      TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED_TITLE'),
      TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED'),
    );
  };
  return [isOn, turn] as const;
};
