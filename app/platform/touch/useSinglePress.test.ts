import type { GestureResponderEvent } from 'react-native';

import { trackTouch, isSecondTap } from './useSinglePress';

const before = {};
const next = {};
/** What takes no press, as a page that is still loading. */
const nothing = undefined;
let now = 0;

test.each([
  [
    'a second tap',
    [
      [before, 0],
      [next, 200],
    ],
    false,
  ],
  [
    'a third one, a little later',
    [
      [before, 0],
      [before, 150],
      [next, 600],
    ],
    false,
  ],
  [
    'a fourth one',
    [
      [before, 0],
      [next, 200],
      [next, 600],
      [next, 1000],
    ],
    false,
  ],
  [
    'one after taps on a page that was loading',
    [
      [before, 0],
      [nothing, 250],
      [nothing, 500],
      [next, 800],
    ],
    false,
  ],
  [
    'a press soon after a single tap',
    [
      [before, 0],
      [next, 400],
    ],
    true,
  ],
  [
    'a press after a look at it',
    [
      [before, 0],
      [before, 150],
      [next, 900],
    ],
    true,
  ],
] as const)('what has just come under the finger: %s', (_name, taps, isTaken) => {
  now += 10_000;
  const answers = taps.map(([owner, after]) => {
    const moment = now + after;
    const nativeEvent = { timestamp: moment, pageX: 195, pageY: 780 };
    trackTouch({ nativeEvent } as GestureResponderEvent);
    return owner && isSecondTap({ owner, moment, x: 195, y: 780 });
  });
  expect(answers.at(-1)).toBe(!isTaken);
});
