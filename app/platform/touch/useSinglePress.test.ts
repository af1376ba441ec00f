import { isSecondTap } from './useSinglePress';

const before = {};
const next = {};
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
  const answers = taps.map(([owner, moment]) =>
    isSecondTap({ owner, moment: now + moment, x: 195, y: 780 }),
  );
  expect(answers.at(-1)).toBe(!isTaken);
});
