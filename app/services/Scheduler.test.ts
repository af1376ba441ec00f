import { AppState } from 'react-native';

const addListener = jest.spyOn(AppState, 'addEventListener');
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const { Scheduler } = require('./Scheduler') as typeof import('./Scheduler');
const scheduler = Scheduler.getInstance();
const [, setAppState] = addListener.mock.calls[0]!;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  scheduler.removeAll();
  jest.useRealTimers();
});

it('supports delays that are too long for a timer of the platform', () => {
  const run = jest.fn();
  scheduler.add(40 * DAY, run);
  jest.advanceTimersByTime(39 * DAY);
  expect(run).not.toHaveBeenCalled();
  jest.advanceTimersByTime(DAY);
  expect(run).toHaveBeenCalledTimes(1);
});

it('runs overdue tasks as soon as the app is active again, and later ones on time', () => {
  const [due, later] = [jest.fn(), jest.fn()];
  scheduler.add(MINUTE, due);
  scheduler.add(10 * MINUTE, later);
  setAppState('background');
  jest.advanceTimersByTime(5 * MINUTE);
  expect(due).not.toHaveBeenCalled();
  setAppState('active');
  jest.advanceTimersByTime(1);
  expect([due, later].map((run) => run.mock.calls.length)).toEqual([1, 0]);
  jest.advanceTimersByTime(5 * MINUTE);
  expect(later).toHaveBeenCalled();
});

it('keeps one task for each key, even if the task schedules itself again or fails', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const replaced = jest.fn();
  scheduler.add(MINUTE, replaced, 'trip');
  let runs = 0;
  const scheduleAgain = () => {
    runs += 1;
    scheduler.add(MINUTE, scheduleAgain, 'trip');
    throw new Error('after that');
  };
  scheduler.add(MINUTE, scheduleAgain, 'trip');
  jest.advanceTimersByTime(3 * MINUTE);
  expect([runs, replaced.mock.calls.length]).toEqual([3, 0]);
  expect([scheduler.removeByHash('trip'), scheduler.removeByHash('trip')]).toEqual([true, false]);
});
