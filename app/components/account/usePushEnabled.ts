import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { externalServices } from '#/platform/external-services';

/** The system reports a changed permission only some time after the app is active again. */
const PERMISSION_UPDATE_DELAY_MS = 200;

/**
 * Returns whether the device shows push notifications, or undefined until that is known, and a
 * setter for a change that the app has made itself. It is checked when `isNeeded` becomes true, and
 * when the user returns from another app, such as the system settings.
 */
export const usePushEnabled = (isNeeded = true) => {
  const [hasPush, setHasPush] = useState<boolean>();
  useEffect(() => {
    if (!isNeeded) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const check = () => void externalServices.marketing.isPushEnabled().then(setHasPush);
    check();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') timer = setTimeout(check, PERMISSION_UPDATE_DELAY_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [isNeeded]);
  return [hasPush, setHasPush] as const;
};
