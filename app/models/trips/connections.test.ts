import { isTerminalTrainRunning } from './connections';

test.each([
  ['04:30', false],
  ['04:50', true],
  ['22:40', true],
  ['22:55', false],
  ['23:50', false],
])('a traveler who lands at %s can take the train between the terminals: %s', (time, isRunning) => {
  expect(isTerminalTrainRunning(`2026-12-24T${time}:00`)).toBe(isRunning);
});
