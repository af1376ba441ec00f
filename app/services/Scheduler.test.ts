import { AppState } from 'react-native';

const listen = jest.spyOn(AppState, 'addEventListener');
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const { Scheduler } = require('./Scheduler') as typeof import('./Scheduler');
const scheduler = Scheduler.getInstance();
const [, tellState] = listen.mock.calls[0]!;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  scheduler.removeAll();
  jest.useRealTimers();
});

it('waits longer than a timer of the platform can', () => {
  const run = jest.fn();
  scheduler.add(40 * DAY, run);
  jest.advanceTimersByTime(39 * DAY);
  expect(run).not.toHaveBeenCalled();
  jest.advanceTimersByTime(DAY);
  expect(run).toHaveBeenCalledTimes(1);
});

it('does at once what was due in the background, and the rest in its time', () => {
  const [due, later] = [jest.fn(), jest.fn()];
  scheduler.add(MINUTE, due);
  scheduler.add(10 * MINUTE, later);
  tellState('background');
  jest.advanceTimersByTime(5 * MINUTE);
  expect(due).not.toHaveBeenCalled();
  tellState('active');
  jest.advanceTimersByTime(1);
  expect([due, later].map((run) => run.mock.calls.length)).toEqual([1, 0]);
  jest.advanceTimersByTime(5 * MINUTE);
  expect(later).toHaveBeenCalled();
});

it('keeps one task a key, also when the task plans itself anew or fails', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const former = jest.fn();
  scheduler.add(MINUTE, former, 'trip');
  let runs = 0;
  const planAgain = () => {
    runs += 1;
    scheduler.add(MINUTE, planAgain, 'trip');
    throw new Error('after that');
  };
  scheduler.add(MINUTE, planAgain, 'trip');
  jest.advanceTimersByTime(3 * MINUTE);
  expect([runs, former.mock.calls.length]).toEqual([3, 0]);
  expect([scheduler.removeByHash('trip'), scheduler.removeByHash('trip')]).toEqual([true, false]);
});
