// Opens a browser that behaves like a phone.
import { chromium } from 'playwright-core';

/** @param {{ args?: string[] }} [options] command-line switches of the browser */
export const launchBrowser = async ({ args } = {}) => {
  // Playwright loads this file for the tests, and cannot load one that imports ROOT at the top.
  const { findBrowser, NO_BROWSER } = await import('./findBrowser.mjs');
  const executablePath = await findBrowser();
  if (!executablePath) throw new Error(NO_BROWSER);
  return chromium.launch({ executablePath, headless: true, args });
};

export const PHONE = { width: 390, height: 844 };

/** How many times slower than this computer the processor of a slow phone is. */
export const SLOWDOWN = 4;

/**
 * Creates a browser context that behaves like a phone. Service workers are blocked, because tests
 * can neither watch nor change the requests that one answers.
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
