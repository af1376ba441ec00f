/*
 * Replays taps at one point and checks whether the last one counts as a press. `trackTouch` runs
 * before `isSecondTap`, as a touch begins before its press is handled.
 */
import type { GestureResponderEvent } from 'react-native';

import { trackTouch, isSecondTap } from './useSinglePress';

const before = {};
const next = {};
/**
 * Without an owner, only `trackTouch` sees the tap.
 */
const loadingPage = undefined;
let now = 0;

// A double tap at 0 and 150 starts a series with a limit of 700 ms: a tap at 600 comes 450 later
// and is ignored, one at 900 comes 750 later and counts.
test.each([
  [
    'ignores a second tap',
    [
      [before, 0],
      [next, 200],
    ],
    false,
  ],
  [
    'ignores a third tap, a little later',
    [
      [before, 0],
      [before, 150],
      [next, 600],
    ],
    false,
  ],
  [
    'ignores a fourth tap',
    [
      [before, 0],
      [next, 200],
      [next, 600],
      [next, 1000],
    ],
    false,
  ],
  [
    'ignores a tap after taps on a page that was loading',
    [
      [before, 0],
      [loadingPage, 250],
      [loadingPage, 500],
      [next, 800],
    ],
    false,
  ],
  [
    'accepts a press soon after a single tap',
    [
      [before, 0],
      [next, 400],
    ],
    true,
  ],
  [
    'accepts a press when the user has had time to see it',
    [
      [before, 0],
      [before, 150],
      [next, 900],
    ],
    true,
  ],
] as const)('a button that has just appeared under the finger %s', (_effect, taps, isAccepted) => {
  // The module remembers the last press, so each case starts long after the previous one.
  now += 10_000;
  const results = taps.map(([owner, after]) => {
    const moment = now + after;
    const nativeEvent = { timestamp: moment, pageX: 195, pageY: 780 };
    trackTouch({ nativeEvent } as GestureResponderEvent);
    return owner && isSecondTap({ owner, moment, x: 195, y: 780 });
  });
  expect(results.at(-1)).toBe(!isAccepted);
});
