// npm test                          all tests
// npm test -- app/models            the unit tests in a folder or a file
// npm test -- e2e/faq.spec.ts       one file of end-to-end tests, with options: --workers=1
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, relative } from 'node:path';

import { buildPage } from './build.mjs';
import { findBrowser, NO_BROWSER } from './findBrowser.mjs';
import { installPackages, ROOT, run, start, stop } from './setup.mjs';

await installPackages();

/**
 * Shells complete a path as `.\e2e\faq.spec.ts` on Windows. Both test runners expect
 * `e2e/faq.spec.ts`.
 */
const normalizePath = (argument) =>
  /^(\.[\\/])?(app|backend|e2e)\b/.test(argument)
    ? argument.replace(/^\.[\\/]/, '').replaceAll('\\', '/')
    : argument;

const args = process.argv.slice(2).map(normalizePath);
const isEndToEnd = (argument) => argument.startsWith('e2e');
const isUnit = (argument) => /^(app|backend)\b/.test(argument);
const runsAll = !args.some(isEndToEnd) && !args.some(isUnit);
const runsEndToEnd = runsAll || args.some(isEndToEnd);
const runsUnits = runsAll || args.some(isUnit);
// Options are for the end-to-end tests if there are any, otherwise for the unit tests.
const endToEndArgs = args.filter((argument) => !isUnit(argument));
const unitArgs = runsEndToEnd ? args.filter(isUnit) : args;

const UNIT_RESULTS = join(mkdtempSync(join(tmpdir(), 'norvane-')), 'unit-tests.json');

const listFailedUnitTests = () => {
  // Jest writes no results if it could not start.
  if (!existsSync(UNIT_RESULTS)) return [];
  const { testResults } = JSON.parse(readFileSync(UNIT_RESULTS, 'utf8'));
  return testResults
    .filter(({ status }) => status === 'failed')
    .flatMap(({ name, assertionResults }) => {
      const failed = assertionResults.filter(({ status }) => status === 'failed');
      const titles = failed.length ? failed.map(({ fullName }) => fullName) : ['could not run'];
      return titles.map((title) => `  ${relative(ROOT, name)}: ${title}`);
    });
};

const failures = [];
const unitTests = runsUnits
  ? start('jest', ['--json', `--outputFile=${UNIT_RESULTS}`, ...unitArgs])
  : undefined;
const unitTestsEnd = unitTests && once(unitTests, 'exit');
process.on('exit', () => {
  if (unitTests) stop(unitTests);
  rmSync(dirname(UNIT_RESULTS), { recursive: true, force: true });
});

// Found once for all workers. This unpacks the bundled browser, and the page is built beside the
// unit tests.
const browser = runsEndToEnd ? await findBrowser() : undefined;
const page = browser ? await buildPage() : undefined;
if (unitTestsEnd) {
  const [code] = await unitTestsEnd;
  if (code !== 0) failures.push('unit tests');
}
if (page) {
  const env = { NORVANE_PAGE: page, CHROMIUM: browser };
  if (run('playwright', ['test', ...endToEndArgs], { env })) failures.push('end-to-end tests');
} else if (runsEndToEnd) {
  failures.push(`end-to-end tests. ${NO_BROWSER}`);
}

if (failures.length) {
  // The output of the end-to-end tests follows that of the unit tests, so these are listed again.
  console.error([`\nFailed: ${failures.join(' and ')}`, ...listFailedUnitTests()].join('\n'));
  process.exit(1);
}
