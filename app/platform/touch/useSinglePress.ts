import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Two taps of one finger come closer together than this, in milliseconds. */
const DOUBLE_TAP_MS = 350;

/** Devices and browsers spell the moment of a press differently. */
interface PressMoment {
  timestamp?: number;
  timeStamp?: number;
}

const getTimestamp = (event?: GestureResponderEvent): number | undefined => {
  const press: PressMoment | undefined = event?.nativeEvent;
  return press?.timestamp ?? press?.timeStamp;
};

/** Not when the clock went back between them: what was pressed before would be dead until it caught up. */
const isSoonAfter = (before: number, moment: number, pause: number): boolean =>
  moment >= before && moment - before < pause;

/**
 * Whoever has tapped twice is impatient, and taps on at this pace before they see what has come. Who has tapped once can
 * press what comes sooner.
 */
const TAP_SERIES_MS = 700;

/** Two taps of one finger land no further apart than this. */
const DOUBLE_TAP_DISTANCE = 24;

interface Touch {
  moment: number;
  x: number;
  y: number;
}

interface Press extends Touch {
  /** The control that took it. */
  owner: object;
}

let lastPress: Press | undefined;
/** The last press has followed another one. */
let isSeries = false;

/** Whether the same finger has just tapped there. A press of a key has no place: the browser puts it at 0, 0. */
export const isDoubleTap = ({ moment, x, y }: Touch): boolean =>
  lastPress !== undefined &&
  (x !== 0 || y !== 0) &&
  isSoonAfter(lastPress.moment, moment, isSeries ? TAP_SERIES_MS : DOUBLE_TAP_MS) &&
  Math.hypot(x - lastPress.x, y - lastPress.y) < DOUBLE_TAP_DISTANCE;

/** The last touch, as long as nothing has taken it. */
let unhandledTouch: Touch | undefined;

/**
 * Hears of each touch as it begins. One that nothing has taken belongs to the taps before it: whoever taps on while a
 * page loads does not press what it then shows.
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

/** Takes note of a press. Answers whether it was meant for what stood there before, and not for what has just come. */
export const isSecondTap = (press: Press): boolean => {
  unhandledTouch = undefined;
  isSeries = isDoubleTap(press);
  const isSecond = isSeries && lastPress?.owner !== press.owner;
  lastPress = isSecond && lastPress ? { ...lastPress, moment: press.moment } : press;
  return isSecond;
};

/**
 * Runs `onPress` once for a double tap, and not again while the work it began is still going on.
 * `pause` is the time after a press in which the next one counts as the same.
 */
export const useSinglePress = (
  onPress: (() => unknown) | null | undefined,
  pause = DOUBLE_TAP_MS,
) => {
  const lastMoment = useRef(-Infinity);
  const isWorking = useRef(false);

  return (event?: GestureResponderEvent): void => {
    const moment = getTimestamp(event);
    if (event && moment !== undefined) {
      const { pageX: x, pageY: y } = event.nativeEvent;
      if (isSecondTap({ moment, x, y, owner: lastMoment })) return;
    }
    const isRepeated = moment !== undefined && isSoonAfter(lastMoment.current, moment, pause);
    // A tap that does not count starts the pause anew: three quick ones are still one.
    lastMoment.current = moment ?? -Infinity;
    if (isWorking.current || isRepeated) return;

    const work = onPress?.();
    if (!(work instanceof Promise)) return;
    isWorking.current = true;
    void work.finally(() => {
      isWorking.current = false;
    });
  };
};
