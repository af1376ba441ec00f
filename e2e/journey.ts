import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';

import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type Locator,
  test as base,
  type Page,
} from '@playwright/test';

import { type Airline as LocalAirline, createAirline } from '../backend/airline';
import { launchBrowser, openPhone, PHONE } from '../scripts/browser.mjs';
import { timePresses } from './pressTimes';
import { withPooledPhone } from './phonePool';

export { expect } from '@playwright/test';

export interface Airline extends Pick<LocalAirline, 'changeFlight'> {
  port: number;
  /** Sets the clock of the airline. Each phone has its own clock. */
  setTime: (time: Date) => void;
}

interface Options {
  /** The language of the device. The app starts in it. */
  language: 'es' | 'en';
}

interface Journey {
  /** Each test has its own airline, so that no other test has checked in or paid there. */
  airline: Airline;
  page: Page;
  /** A second phone of the same user. The app has never been opened there either. */
  anotherPhone: Page;
}

interface WorkerFixtures {
  /** Path of the image that the camera of each phone shows. See e2e/camera.ts. */
  cameraImage: string;
}

const LOCATOR_METHODS = [
  'getByRole',
  'getByText',
  'getByLabel',
  'getByPlaceholder',
  'getByTestId',
] as const;

const HIDDEN = 'ancestor::*[@inert or @data-hidden or @data-press-blocked]';
/** Texts that only screen readers announce are not visible either. */
const VISIBLE = `xpath=self::*[not(${HIDDEN} or ancestor-or-self::*[@data-announcement])]`;

/**
 * Filters only after the search, because the browser needs a layout of covered screens to find out
 * whether they are visible.
 */
const onVisibleScreen = (locator: Locator) => locator.locator(VISIBLE).filter({ visible: true });

/**
 * Limits the page's locators to the visible screen. Hidden tabs and covered screens stay in the
 * page, and a closing screen does not react to a press.
 */
const limitToVisibleScreen = (page: Page) => {
  for (const name of LOCATOR_METHODS) {
    const search = page[name].bind(page) as (...args: unknown[]) => Locator;
    Object.assign(page, { [name]: (...args: unknown[]) => onVisibleScreen(search(...args)) });
  }
};

/**
 * The app takes two presses within a third of a second for one. A user needs longer to reach the
 * next button.
 */
const CLICK_INTERVAL_MS = 400;

const throttleClicks = async (page: Page, runTest: () => Promise<void>) => {
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { click, dblclick } = locators;
  let lastClickAt = 0;
  const delayed = (press: typeof click) =>
    async function (this: Locator, options?: object) {
      await setTimeout(Math.max(0, lastClickAt + CLICK_INTERVAL_MS - Date.now()));
      await press.call(this, options);
      lastClickAt = Date.now();
    };
  Object.assign(locators, { click: delayed(click), dblclick: delayed(dblclick) });
  // The browser's history changes shortly after a screen has opened or closed.
  const goBack = page.goBack.bind(page);
  page.goBack = (options) => setTimeout(CLICK_INTERVAL_MS).then(() => goBack(options));
  await runTest();
  Object.assign(locators, { click, dblclick });
};

type PhoneOptions = BrowserContextOptions & Options;

const createPhone = (browser: Browser, options: PhoneOptions) =>
  openPhone(browser, { deviceScaleFactor: 1, reducedMotion: 'reduce', ...options });

/** Pages that are opened from now on use this airline. */
const setAirlineUrl = (context: BrowserContext, { port }: Airline) =>
  context.addInitScript((airlineUrl) => {
    const norvane = { airlineUrl, hasStartDelays: false, opensAnyScreen: true };
    Object.assign(globalThis, { norvane });
  }, `http://localhost:${port}`);

export const openNewPhone = async (browser: Browser, airline: Airline, options: PhoneOptions) => {
  const context = await createPhone(browser, options);
  await setAirlineUrl(context, airline);
  return context;
};

const BROWSER_ARGS = [
  // Pages are closed before the compiler's last optimization would save time.
  '--js-flags=--max-opt=1',
  // All pages of a phone share a process, and with it the compiled code: see phonePool. So does a
  // new page, instead of starting in a process that ends with its first URL.
  '--process-per-site',
  '--renderer-process-limit=1',
  // These run in the browser's process. As processes of their own, they would exchange messages for
  // each request and image.
  '--enable-features=NetworkServiceInProcess2',
  '--in-process-gpu',
  '--disable-features=ScriptStreaming,PaintHolding,ThirdPartyStoragePartitioning',
];

const CAMERA = ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream'];

/** URL of the app, served once for all tests. */
export const BASE_URL = process.env.NORVANE_ADDRESS!;

/** Each test starts with `page` on a phone on which the app has never been opened. */
export const test = base.extend<Options & Journey, WorkerFixtures>({
  language: ['es', { option: true }],
  // Most tests run without animations, which takes a fifth less time.
  reducedMotion: 'reduce',
  viewport: PHONE,

  // eslint-disable-next-line no-empty-pattern
  airline: async ({}, provide) => {
    let timeAhead = 0;
    const airline = createAirline({ now: () => new Date(Date.now() + timeAhead) });
    const { port } = new URL(await airline.listen());
    await provide({
      port: Number(port),
      changeFlight: airline.changeFlight,
      setTime: (time) => (timeAhead = time.getTime() - Date.now()),
    });
    await airline.close();
  },

  cameraImage: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const folder = mkdtempSync(join(tmpdir(), 'norvane-camera-'));
      await provide(join(folder, 'picture.mjpeg'));
      rmSync(folder, { recursive: true });
    },
    { scope: 'worker' },
  ],

  browser: [
    async ({ cameraImage }, provide) => {
      const camera = [...CAMERA, `--use-file-for-fake-video-capture=${cameraImage}`];
      // Measurements need a browser without these options.
      const args = process.env.NORVANE_PRESS_TIMES ? camera : [...camera, ...BROWSER_ARGS];
      const browser = await launchBrowser({ args });
      await provide(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],

  context: async ({ browser, language, reducedMotion, viewport, airline }, provide) => {
    const options = { language, reducedMotion, viewport, baseURL: BASE_URL };
    const createNewPhone = () => createPhone(browser, options);
    await withPooledPhone(JSON.stringify(options), createNewPhone, async (context) => {
      await setAirlineUrl(context, airline);
      await provide(context);
    });
  },

  page: async ({ page }, provide) => {
    limitToVisibleScreen(page);
    const { NORVANE_PRESS_TIMES: file } = process.env;
    if (!file) return throttleClicks(page, () => provide(page));
    await timePresses(page, file);
    await provide(page);
  },

  anotherPhone: async ({ browser, language, airline }, provide) => {
    const context = await openNewPhone(browser, airline, { language, baseURL: BASE_URL });
    const page = await context.newPage();
    limitToVisibleScreen(page);
    await provide(page);
    await context.close();
  },
});
