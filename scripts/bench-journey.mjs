// Measures each press in two end-to-end tests, a booking and a day of travel, until the result is
// painted. The processor is slowed down four times.
import { closeSync, openSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { ROOT, run } from './setup.mjs';

const RUNS = 5;
const FASTEST_RUNS = 3;
const FRAME_MS = 17;
/** A list of travelers stays open for this time after a selection, so that the user sees it. */
const SELECTION_VISIBLE_MS = 500;

const runTest = (journey, page) => {
  const file = join(ROOT, 'dist/press-times');
  rmSync(file, { force: true });
  const options = ['--grep=in en', '--workers=1', '--retries=0', '--timeout=0'];
  const env = { NORVANE_PAGE: page, NORVANE_PRESS_TIMES: file };
  const report = join(ROOT, 'dist/walk.log');
  const output = openSync(report, 'w');
  const stdio = ['ignore', output, output];
  const code = run('playwright', ['test', journey, ...options], { env, stdio });
  closeSync(output);
  if (code) throw new Error(`${journey} failed:\n${readFileSync(report, 'utf8')}`);
  const lines = readFileSync(file, 'utf8').trim().split('\n');
  return lines.map((line) => JSON.parse(line));
};

/** Returns the mean of the fastest runs: other programs on the machine only make a run slower. */
const getTypicalTime = (times, value) => {
  const values = times.flatMap((time) => time[value] ?? []);
  const fastest = values.toSorted((a, b) => a - b).slice(0, FASTEST_RUNS);
  return fastest.length
    ? Math.round(fastest.reduce((sum, time) => sum + time) / fastest.length)
    : undefined;
};

/** A screen that waits for the airline has no limit, only the response to the press has one. */
const toRow = (times) => {
  const response = getTypicalTime(times, 'response');
  const nextScreen = getTypicalTime(times, 'nextScreen');
  const waitsForAirline = times.every((time) => time.waitsForAirline);
  const hasLimit = nextScreen && (nextScreen < response + FRAME_MS || !waitsForAirline);
  const rendered = { 'components rendered': getTypicalTime(times, 'renderCount') };
  const pause = nextScreen > SELECTION_VISIBLE_MS ? SELECTION_VISIBLE_MS : 0;
  if (hasLimit) return { ms: nextScreen - pause, 'at most': 100, ...rendered };
  const total = nextScreen && { 'with the airline': nextScreen };
  return { ms: response, 'at most': 50, ...rendered, ...total };
};

/** The runs take minutes, so the speed of the machine is measured again before each of them. */
export const measureJourney = async (journey, page, measureMachine) => {
  const steps = {};
  for (let index = 0; index < RUNS; index += 1) {
    if (index > 0) await measureMachine();
    for (const time of runTest(journey, page)) (steps[time.press] ??= []).push(time);
  }
  return Object.fromEntries(Object.entries(steps).map(([press, times]) => [press, toRow(times)]));
};
