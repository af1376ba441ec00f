import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Two taps of one finger come closer together than this, in milliseconds. */
const DOUBLE_TAP = 350;

/** Devices and browsers spell the moment of a press differently. */
interface PressMoment {
  timestamp?: number;
  timeStamp?: number;
}

const momentOf = (event?: GestureResponderEvent): number | undefined => {
  const press: PressMoment | undefined = event?.nativeEvent;
  return press?.timestamp ?? press?.timeStamp;
};

/**
 * Runs `onPress` once for a double tap, and not again while the work it began is still going on.
 * `pause` is the time after a press in which the next one counts as the same.
 */
export const useSinglePress = (onPress: (() => unknown) | null | undefined, pause = DOUBLE_TAP) => {
  const lastMoment = useRef(-Infinity);
  const isWorking = useRef(false);

  return (event?: GestureResponderEvent): void => {
    const moment = momentOf(event);
    if (isWorking.current || (moment !== undefined && moment - lastMoment.current < pause)) return;
    lastMoment.current = moment ?? -Infinity;

    const work = onPress?.();
    if (!(work instanceof Promise)) return;
    isWorking.current = true;
    void work.finally(() => {
      isWorking.current = false;
    });
  };
};
