// Finds a browser for the end-to-end tests, the benchmarks, and screenshots.
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { publishFolder } from './build.mjs';
import { END_SIGNALS, ROOT } from './setup.mjs';

const COMMANDS = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const { PATH = '', LOCALAPPDATA = '' } = process.env;
const APPS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
  join(LOCALAPPDATA, 'Google/Chrome/Application/chrome.exe'),
  'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
];

const findInstalledBrowser = () => {
  const folders = PATH.split(delimiter);
  const commands = COMMANDS.flatMap((command) => folders.map((folder) => join(folder, command)));
  return [...commands, ...APPS].find(existsSync);
};

/** Unpacks the browser of the package @sparticuz/chromium, which runs on Linux x64 only. */
const findBundledBrowser = async () => {
  if (process.platform !== 'linux' || process.arch !== 'x64') return undefined;
  const manifest = join(ROOT, 'node_modules/@sparticuz/chromium/package.json');
  const { version } = JSON.parse(readFileSync(manifest, 'utf8'));
  const folder = join(ROOT, '.cache', `chromium-${version}`);
  if (!existsSync(folder)) {
    mkdirSync(join(ROOT, '.cache'), { recursive: true });
    const unfinished = mkdtempSync(`${folder}.`);
    const cancel = () => {
      rmSync(unfinished, { recursive: true, force: true });
      process.exit(1);
    };
    for (const signal of END_SIGNALS) process.on(signal, cancel);
    const { default: bundled } = await import('@sparticuz/chromium');
    // The package unpacks into the system's temporary folder, and trusts files that are already
    // there.
    const { TMPDIR } = process.env;
    process.env.TMPDIR = unfinished;
    await bundled.executablePath();
    if (TMPDIR) process.env.TMPDIR = TMPDIR;
    else delete process.env.TMPDIR;
    for (const signal of END_SIGNALS) process.off(signal, cancel);
    await publishFolder(unfinished, folder);
  }
  return join(folder, 'chromium');
};

/** Returns the path of a browser, or undefined if there is none. */
export const findBrowser = async () =>
  process.env.CHROMIUM ?? findInstalledBrowser() ?? findBundledBrowser();

export const NO_BROWSER =
  'No browser was found. Install Google Chrome, or set CHROMIUM to the path of Chrome or Chromium.';
