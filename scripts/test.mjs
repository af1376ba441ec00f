// npm test                          everything
// npm test -- app/models            unit tests below a folder or of one file
// npm test -- e2e/faq.spec.ts       one journey; flags go along: --workers=1
import { once } from 'node:events';

import { buildPage, installPackages, run, start } from './setup.mjs';

await installPackages();

const wanted = process.argv.slice(2);
const isJourney = (word) => word.startsWith('e2e');
const isUnit = (word) => /^(app|backend)\b/.test(word);
const runsJourneys = wanted.some(isJourney);
const runsUnits = wanted.some(isUnit);
const runsAll = !runsJourneys && !runsUnits;
// What is neither is a flag, for the journeys where there are any.
const journeys = wanted.filter((word) => !isUnit(word));
const units = wanted.filter((word) => isUnit(word) || (runsUnits && !runsJourneys));

const failed = [];
const unitTests = runsAll || runsUnits ? start('jest', units) : undefined;
const unitTestsEnd = unitTests && once(unitTests, 'exit');
// A page that can't be built ends them too.
process.on('exit', () => unitTests?.kill());

// The page is built beside the unit tests.
const page = runsAll || runsJourneys ? buildPage() : undefined;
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
