// Measures each press of a booking and of the day of travel until its picture, on a processor slowed down four
// times. The tests walk the same journeys.
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { ROOT, run } from './setup.mjs';

const WALKS = 2;
const ONE_PICTURE = 17;
/** A list of people shows for so long who was chosen before it closes by itself. Nobody waits for that. */
const SHOWN_CHOICE = 500;

const walk = (journey, page) => {
  const file = join(ROOT, 'dist/press-times');
  rmSync(file, { force: true });
  const options = ['--grep=in en', '--workers=1', '--retries=0', `--repeat-each=${WALKS}`];
  const env = { NORVANE_PAGE: page, NORVANE_PRESS_TIMES: file };
  const code = run('playwright', ['test', journey, ...options], { env, stdio: 'ignore' });
  if (code) throw new Error(`${journey} does not reach its end`);
  const lines = readFileSync(file, 'utf8').trim().split('\n');
  return lines.map((line) => JSON.parse(line));
};

/** Whatever else the machine does only adds to a time. */
const shortest = (times, value) => {
  const measured = times.flatMap((time) => time[value] ?? []);
  return measured.length ? Math.round(Math.min(...measured)) : undefined;
};

/** What the airline is asked for takes its time: there only the answer to the press has a limit. */
const toRow = (times) => {
  const answer = shortest(times, 'answer');
  const nextScreen = shortest(times, 'nextScreen');
  const isAsking = times.every((time) => time.isAsking);
  const isStored = nextScreen && (nextScreen < answer + ONE_PICTURE || !isAsking);
  const drawn = { 'drawn again': shortest(times, 'drawn') };
  const pause = nextScreen > SHOWN_CHOICE ? SHOWN_CHOICE : 0;
  if (isStored) return { ms: nextScreen - pause, 'at most': 100, ...drawn };
  const whole = nextScreen && { 'with the airline': nextScreen };
  return { ms: answer, 'at most': 50, ...drawn, ...whole };
};

export const measureJourney = (journey, page) => {
  const steps = {};
  for (const time of walk(journey, page)) (steps[time.press] ??= []).push(time);
  return Object.fromEntries(Object.entries(steps).map(([press, times]) => [press, toRow(times)]));
};
