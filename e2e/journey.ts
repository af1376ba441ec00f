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
  /** Sets its clock. Each phone has its own. */
  setTime: (time: Date) => void;
}

interface Options {
  /** The device's language; every text follows it. */
  language: 'es' | 'en';
}

interface Journey {
  /** An airline of this journey's own, so that nobody has checked in or paid there before. */
  airline: Airline;
  page: Page;
  /** A second phone of the same person, which has never seen the app either. */
  anotherPhone: Page;
}

interface Workers {
  /** The file of what the camera of each phone sees: e2e/camera.ts. */
  cameraImage: string;
}

const LOCATOR_METHODS = [
  'getByRole',
  'getByText',
  'getByLabel',
  'getByPlaceholder',
  'getByTestId',
] as const;

const OUT_OF_VIEW = 'ancestor::*[@inert or @data-hidden or @data-shielded]';
/** What is only heard is not in view either. */
const IN_VIEW = `xpath=self::*[not(${OUT_OF_VIEW} or ancestor-or-self::*[@data-heard])]`;

/** Asks this only of what was found: the browser lays out what is covered to tell whether it is visible. */
const onVisibleScreen = (found: Locator) => found.locator(IN_VIEW).filter({ visible: true });

/**
 * Lets a page find only what is on the screen in view. Hidden tabs and covered screens stay in the page,
 * and a screen on its way out takes no press.
 */
const limitToVisibleScreen = (page: Page) => {
  for (const name of LOCATOR_METHODS) {
    const search = page[name].bind(page) as (...args: unknown[]) => Locator;
    Object.assign(page, { [name]: (...args: unknown[]) => onVisibleScreen(search(...args)) });
  }
};

/** Two presses within a third of a second count as one. A finger takes longer to the next button, and so do journeys. */
const CLICK_INTERVAL_MS = 400;

const throttleClicks = async (page: Page, walk: () => Promise<void>) => {
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { click, dblclick } = locators;
  let lastPress = 0;
  const spaced = (press: typeof click) =>
    async function (this: Locator, options?: object) {
      await setTimeout(Math.max(0, lastPress + CLICK_INTERVAL_MS - Date.now()));
      await press.call(this, options);
      lastPress = Date.now();
    };
  Object.assign(locators, { click: spaced(click), dblclick: spaced(dblclick) });
  // The browser takes a moment to follow a screen that has come or gone.
  const goBack = page.goBack.bind(page);
  page.goBack = (options) => setTimeout(CLICK_INTERVAL_MS).then(() => goBack(options));
  await walk();
  Object.assign(locators, { click, dblclick });
};

type PhoneOptions = BrowserContextOptions & Options;

const createPhone = (browser: Browser, options: PhoneOptions) =>
  openPhone(browser, { deviceScaleFactor: 1, reducedMotion: 'reduce', ...options });

/** What is opened on the phone from now on speaks to this airline. */
const setAirlineUrl = (context: BrowserContext, { port }: Airline) =>
  context.addInitScript((airlineAddress) => {
    const norvane = { airlineAddress, hasStartDelays: false, opensAnyScreen: true };
    Object.assign(globalThis, { norvane });
  }, `http://localhost:${port}`);

/** A phone that has never seen the app, which speaks there to this airline. */
export const openNewPhone = async (browser: Browser, airline: Airline, options: PhoneOptions) => {
  const context = await createPhone(browser, options);
  await setAirlineUrl(context, airline);
  return context;
};

const BROWSER_ARGS = [
  // No page lives long enough to win back what the compiler's last stage costs.
  '--js-flags=--max-opt=1',
  // Pages of one phone share a process, and with it what one of them has compiled: see usedPhones. A new page
  // begins there too, not in a process of its own that ends with its first address.
  '--process-per-site',
  '--renderer-process-limit=1',
  // What the browser else has processes for, which talk to each other about each request and picture.
  '--enable-features=NetworkServiceInProcess2',
  '--in-process-gpu',
  '--disable-features=ScriptStreaming,PaintHolding,ThirdPartyStoragePartitioning',
];

const CAMERA = ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream'];

/** Where the page is served for all journeys. */
export const BASE_URL = process.env.NORVANE_ADDRESS!;

/** A journey starts with `page` on a phone that has never seen the app. */
export const test = base.extend<Options & Journey, Workers>({
  language: ['es', { option: true }],
  // Screens move only in journeys that ask for it: drawing them on their way takes a fifth of the time.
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
      // Who measures wants the browser as it is.
      const args = process.env.NORVANE_PRESS_TIMES ? camera : [...camera, ...BROWSER_ARGS];
      const browser = await launchBrowser({ args });
      await provide(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],

  context: async ({ browser, language, reducedMotion, viewport, airline }, provide) => {
    const options = { language, reducedMotion, viewport, baseURL: BASE_URL };
    const buy = () => createPhone(browser, options);
    await withPooledPhone(JSON.stringify(options), buy, async (context) => {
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
