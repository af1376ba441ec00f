import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { externalServices } from '#/platform/external-services';

/** The system tells of a changed permission a little after the app is back. */
const PERMISSION_UPDATE_DELAY_MS = 200;

/**
 * Whether alerts reach the person, and how to say so at once: nothing until it is known. It may change in the system's
 * settings too. It is read again each time that somebody begins to ask.
 */
export const usePushEnabled = (isAsked = true) => {
  const [hasPush, setHasPush] = useState<boolean>();
  useEffect(() => {
    if (!isAsked) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const read = () => void externalServices.marketing.isPushEnabled().then(setHasPush);
    read();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') timer = setTimeout(read, PERMISSION_UPDATE_DELAY_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [isAsked]);
  return [hasPush, setHasPush] as const;
};
