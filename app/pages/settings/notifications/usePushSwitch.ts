import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { allowPush } from '#/config/allowPush';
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
    if (next) setIsOn(await allowPush());
    else outside.marketing.disablePush();
  };
  return [isOn, turn] as const;
};
