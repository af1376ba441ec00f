// Measures each press of a booking and of the day of travel until its picture, on a processor slowed down four
// times. The tests walk the same journeys.
import { closeSync, openSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { ROOT, run } from './setup.mjs';

const WALKS = 5;
const BEST = 3;
const FRAME_MS = 17;
/** A list of people shows for so long who was chosen before it closes by itself. Nobody waits for that. */
const SHOWN_CHOICE = 500;

const walk = (journey, page) => {
  const file = join(ROOT, 'dist/press-times');
  rmSync(file, { force: true });
  // A walk takes as long as the machine lets it.
  const options = ['--grep=in en', '--workers=1', '--retries=0', '--timeout=0'];
  const env = { NORVANE_PAGE: page, NORVANE_PRESS_TIMES: file };
  const report = join(ROOT, 'dist/walk.log');
  const output = openSync(report, 'w');
  const stdio = ['ignore', output, output];
  const code = run('playwright', ['test', journey, ...options], { env, stdio });
  closeSync(output);
  if (code) throw new Error(`${journey} does not reach its end:\n${readFileSync(report, 'utf8')}`);
  const lines = readFileSync(file, 'utf8').trim().split('\n');
  return lines.map((line) => JSON.parse(line));
};

/** The mean of the best walks: whatever else the machine does only adds to a time. */
const typical = (times, value) => {
  const measured = times.flatMap((time) => time[value] ?? []);
  const best = measured.toSorted((one, other) => one - other).slice(0, BEST);
  return best.length ? Math.round(best.reduce((sum, time) => sum + time) / best.length) : undefined;
};

/** What the airline is asked for takes its time: there only the answer to the press has a limit. */
const toRow = (times) => {
  const answer = typical(times, 'answer');
  const nextScreen = typical(times, 'nextScreen');
  const isAsking = times.every((time) => time.isAsking);
  const isStored = nextScreen && (nextScreen < answer + FRAME_MS || !isAsking);
  const drawn = { 'drawn again': typical(times, 'drawn') };
  const pause = nextScreen > SHOWN_CHOICE ? SHOWN_CHOICE : 0;
  if (isStored) return { ms: nextScreen - pause, 'at most': 100, ...drawn };
  const whole = nextScreen && { 'with the airline': nextScreen };
  return { ms: answer, 'at most': 50, ...drawn, ...whole };
};

/** The walks take minutes, in which the machine changes: `lookAtMachine` measures that in between. */
export const measureJourney = async (journey, page, lookAtMachine) => {
  const steps = {};
  for (let walked = 0; walked < WALKS; walked += 1) {
    if (walked > 0) await lookAtMachine();
    for (const time of walk(journey, page)) (steps[time.press] ??= []).push(time);
  }
  return Object.fromEntries(Object.entries(steps).map(([press, times]) => [press, toRow(times)]));
};
