import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

const DOUBLE_TAP_MS = 350;

/** Phones call it `timestamp`, browsers `timeStamp`. */
interface PressMoment {
  timestamp?: number;
  timeStamp?: number;
}

const getTimestamp = (event?: GestureResponderEvent): number | undefined => {
  const press: PressMoment | undefined = event?.nativeEvent;
  return press?.timestamp ?? press?.timeStamp;
};

/**
 * False if the device's clock was set back in between: otherwise a button would ignore presses
 * until the clock has caught up.
 */
const isSoonAfter = (before: number, moment: number, maxDelay: number): boolean =>
  moment >= before && moment - before < maxDelay;

/**
 * After a double tap, further taps within this time belong to it, so that they do not press what
 * has just opened.
 */
const TAP_SERIES_MS = 700;

const DOUBLE_TAP_DISTANCE = 24;

interface Touch {
  moment: number;
  x: number;
  y: number;
}

interface Press extends Touch {
  owner: object;
}

let lastPress: Press | undefined;
let isSeries = false;

/**
 * True if the same place was pressed just before. Browsers report key presses at 0, 0: these never
 * count.
 */
export const isDoubleTap = ({ moment, x, y }: Touch): boolean =>
  lastPress !== undefined &&
  (x !== 0 || y !== 0) &&
  isSoonAfter(lastPress.moment, moment, isSeries ? TAP_SERIES_MS : DOUBLE_TAP_MS) &&
  Math.hypot(x - lastPress.x, y - lastPress.y) < DOUBLE_TAP_DISTANCE;

let unhandledTouch: Touch | undefined;

/**
 * Call this when a touch begins. A tap that no control has handled belongs to the taps before it: a
 * user who keeps tapping while a page loads must not press what then appears.
 */
export const trackTouch = (event: GestureResponderEvent): void => {
  if (lastPress && unhandledTouch && isDoubleTap(unhandledTouch)) {
    isSeries = true;
    lastPress = { ...lastPress, moment: unhandledTouch.moment };
  }
  const { pageX: x, pageY: y } = event.nativeEvent;
  const moment = getTimestamp(event);
  unhandledTouch = moment === undefined ? undefined : { moment, x, y };
};

/**
 * Records a press. Returns true if it belongs to a series of taps that began on another control:
 * the user did not mean the control that has just appeared.
 */
export const isSecondTap = (press: Press): boolean => {
  unhandledTouch = undefined;
  isSeries = isDoubleTap(press);
  const isSecond = isSeries && lastPress?.owner !== press.owner;
  lastPress = isSecond && lastPress ? { ...lastPress, moment: press.moment } : press;
  return isSecond;
};

/**
 * Returns a press handler that runs `onPress` once for a double tap, and not while its promise is
 * pending. Further presses within `delayTime` milliseconds are ignored.
 */
export const useSinglePress = (
  onPress: (() => unknown) | null | undefined,
  delayTime = DOUBLE_TAP_MS,
) => {
  const lastPressedAt = useRef(-Infinity);
  const isWorking = useRef(false);

  return (event?: GestureResponderEvent): void => {
    const moment = getTimestamp(event);
    if (event && moment !== undefined) {
      const { pageX: x, pageY: y } = event.nativeEvent;
      if (isSecondTap({ moment, x, y, owner: lastPressedAt })) return;
    }
    const isRepeated =
      moment !== undefined && isSoonAfter(lastPressedAt.current, moment, delayTime);
    // An ignored press restarts the delay, so that three quick taps count as one.
    lastPressedAt.current = moment ?? -Infinity;
    if (isWorking.current || isRepeated) return;

    const work = onPress?.();
    if (!(work instanceof Promise)) return;
    isWorking.current = true;
    void work.finally(() => {
      isWorking.current = false;
    });
  };
};
