// npm test                          everything
// npm test -- app/models            unit tests below a folder or of one file
// npm test -- e2e/sign-in.spec.ts   one journey
import { once } from 'node:events';

import { buildPage, installPackages, run, start } from './setup.mjs';

installPackages();

const wanted = process.argv.slice(2);
const isJourney = (path) => path.startsWith('e2e');
const journeys = wanted.filter(isJourney);
const units = wanted.filter((path) => !isJourney(path));
const runsAll = wanted.length === 0;

const failed = [];
const unitTests = runsAll || units.length ? start('jest', units) : undefined;
const unitTestsEnd = unitTests && once(unitTests, 'exit');
// A page that can't be built ends them too.
process.on('exit', () => unitTests?.kill());

// The page is built beside the unit tests.
const page = runsAll || journeys.length ? buildPage() : undefined;
if (unitTestsEnd) {
  const [code] = await unitTestsEnd;
  if (code !== 0) failed.push('unit tests');
}
if (page) {
  // Journeys that start side by side would all unpack the browser, one into another's.
  const { findBrowser } = await import('./browser.mjs');
  await findBrowser();
  const env = { NORVANE_PAGE: page };
  if (run('playwright', ['test', ...journeys], { env })) failed.push('journeys');
}

if (failed.length) {
  console.error(`\nFailed: ${failed.join(' and ')}`);
  process.exit(1);
}
