// Finds a Chromium for the journeys, the benchmark and screenshots, and opens it.
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const APPS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
  'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
];

const findInstalledBrowser = () => {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const candidates = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...candidates, ...APPS].find(existsSync);
};

/** The packed browser serves where none is installed; it runs on Linux x64 only. */
const findBundledBrowser = async () => {
  if (process.platform !== 'linux' || process.arch !== 'x64') return undefined;
  const { default: sparticuz } = await import('@sparticuz/chromium');
  return sparticuz.executablePath();
};

/** Where the browser is. The packed one is unpacked at the first call on a machine. */
export const findBrowser = async () =>
  process.env.CHROMIUM ?? findInstalledBrowser() ?? findBundledBrowser();

/** @param {{ args?: string[] }} [options] switches of the browser's own */
export const launchBrowser = async ({ args } = {}) => {
  const executablePath = await findBrowser();
  if (!executablePath) {
    throw new Error('No browser found: install Chrome or Chromium, or name one in CHROMIUM.');
  }
  return chromium.launch({ executablePath, headless: true, args });
};

export const PHONE = { width: 390, height: 844 };

/** A slow phone's processor is that of a computer, slowed down so many times. */
export const SLOWDOWN = 4;

/**
 * A page as on a phone: touch, a small screen and the given language. What opens the app offline stays out, as
 * requests that it answers can be neither watched nor changed.
 * @param {import('playwright-core').Browser} browser
 * @param {import('playwright-core').BrowserContextOptions & { language?: string }} [options]
 */
export const openPhone = async (browser, { language = 'es', ...options } = {}) =>
  browser.newContext({
    viewport: PHONE,
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: language === 'en' ? 'en-US' : 'es-MX',
    timezoneId: 'America/Mexico_City',
    serviceWorkers: 'block',
    ...options,
  });
