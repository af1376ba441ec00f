// npm test                          everything
// npm test -- app/models            unit tests below a folder or of one file
// npm test -- e2e/sign-in.spec.ts   one journey
import { installPackages, buildPage, run } from './setup.mjs';

installPackages();

const wanted = process.argv.slice(2);
const isJourney = (path) => path.startsWith('e2e');
const journeys = wanted.filter(isJourney);
const units = wanted.filter((path) => !isJourney(path));
const runsAll = wanted.length === 0;

const failed = [];
if (runsAll || units.length) {
  if (run('jest', units)) failed.push('unit tests');
}
if (runsAll || journeys.length) {
  const env = { NORVANE_PAGE: buildPage() };
  // Journeys that start side by side would all unpack the browser, one into another's.
  const { findBrowser } = await import('./browser.mjs');
  await findBrowser();
  if (run('playwright', ['test', ...journeys], { env })) failed.push('journeys');
}

if (failed.length) {
  console.error(`\nFailed: ${failed.join(' and ')}`);
  process.exit(1);
}
