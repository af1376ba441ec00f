// Measures Home with 20 saved trips and My trips with 100, on a processor that is slowed down four
// times: how soon each can be used after a press on its tab, and how smoothly it scrolls.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { openPhone, SLOWDOWN } from './browser.mjs';
import { ROOT } from './setup.mjs';

const TRIPS = 20;
const LISTED_TRIPS = 100;
const PRESSES = 5;
/** Time between two frames of a 60 Hz screen. */
export const FRAME_MS = 16.7;

export const readTexts = (area) =>
  JSON.parse(readFileSync(join(ROOT, `app/static/texts/es/${area}.json`), 'utf8'));
const texts = { ...readTexts('start'), ...readTexts('trips') };

/** Runs in the page. Skips the questions of the first start. */
const continueAsGuest = (policyVersion) => {
  const { store } = globalThis;
  store.dispatch({ type: 'SET_STARTS_FOR_FIRST_TIME', payload: false });
  store.dispatch({ type: 'SET_PRIVACY_POLICY_VERSION', payload: policyVersion });
  store.dispatch({ type: 'SET_AS_GUEST', payload: true });
};

/** Runs in the page. Replaces the saved trip by copies with different codes. */
const repeatTrip = (count) => {
  const { store } = globalThis;
  const [saved] = store.getState().tripsCollection;
  const [pnr] = saved.getAllPNR();
  const trips = Array.from(
    { length: count },
    (_, index) => new saved.constructor({ items: [pnr.change({ pnrCode: `TRIP${10 + index}` })] }),
  );
  store.dispatch({ type: 'CLEAN_OLD_PNRS', payload: trips });
};

/**
 * Runs in the page. Returns the time from a press on the tab until the page has rendered and is
 * idle.
 */
const timePress = async (name) => {
  const tab = [...document.querySelectorAll('[role=tab]')].find((each) =>
    each.textContent.includes(name),
  );
  const begin = performance.now();
  tab.click();
  await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  return performance.now() - begin;
};

/** Runs in the page. Records the time of each frame until `endFrames` is called. */
const watchFrames = () => {
  const lengths = [];
  let last = performance.now();
  let isRunning = true;
  const recordFrame = (now) => {
    lengths.push(now - last);
    last = now;
    if (isRunning) requestAnimationFrame(recordFrame);
  };
  requestAnimationFrame(recordFrame);
  globalThis.endFrames = () => {
    isRunning = false;
    return lengths.slice(1);
  };
};

const addTrip = async (page, code) => {
  await page.evaluate("NavigationService.showModal({ screen: 'ADD_PNR' })");
  await page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE).fill(code);
  await page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME).first().fill('Rivera');
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE }).last().click();
  await page.waitForFunction('store.getState().tripsCollection.length === 1');
};

/** Opens the app as a guest who has saved one trip. `options` are those of `openPhone`. */
export const openWithTrip = async (browser, { address, airlineUrl, code }, options) => {
  const context = await openPhone(browser, options);
  await context.addInitScript(
    (settings) => {
      globalThis.norvane = settings;
    },
    { airlineUrl, hasStartDelays: false, opensAnyScreen: true },
  );
  const page = await context.newPage();
  await page.goto(address);
  await page.waitForFunction('globalThis.store');
  await page.evaluate(continueAsGuest, texts.NATIVE_PRIVACY_POLICY_VERSION);
  await page.waitForTimeout(2000);
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  await addTrip(page, code);
  return { context, page };
};

export const median = (numbers) =>
  numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)];

/** Returns the median time after a press on a tab. Each press starts from the tab Flight status. */
const timeTab = async (page, devtools, name) => {
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const presses = [];
  for (let press = 0; press < PRESSES; press += 1) {
    await page.evaluate(timePress, texts.NATIVE_TAB_LABEL_FLIGHTSTATUS);
    await page.waitForTimeout(1000);
    presses.push(await page.evaluate(timePress, name));
    await page.waitForTimeout(1000);
  }
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return { ms: Math.round(median(presses)), 'at most': 100 };
};

/** Returns the median time of a frame while the user scrolls or swipes. */
export const timeFrames = async (page, devtools, distance) => {
  await page.evaluate(watchFrames);
  for (let swipe = 0; swipe < 5; swipe += 1) {
    await devtools.send('Input.synthesizeScrollGesture', {
      x: 300,
      y: 400,
      ...distance,
      speed: 1200,
      gestureSourceType: 'touch',
    });
  }
  const frames = await page.evaluate('endFrames()');
  return { ms: Math.round(median(frames) * 100) / 100, 'at most': FRAME_MS };
};

export const measureTrips = async (browser, address, airlineUrl) => {
  const { context, page } = await openWithTrip(browser, {
    address,
    airlineUrl,
    code: 'SEMANA',
  });
  await page.evaluate(repeatTrip, TRIPS);
  await page.waitForTimeout(2000);

  const devtools = await context.newCDPSession(page);
  const rows = {
    [`Home with ${TRIPS} trips after a press of its tab`]: await timeTab(
      page,
      devtools,
      texts.NATIVE_TAB_LABEL_HOME,
    ),
    'A frame while its cards are swiped': await timeFrames(page, devtools, { xDistance: -250 }),
  };

  await page.evaluate(repeatTrip, LISTED_TRIPS);
  await page.waitForTimeout(2000);
  rows[`My trips with ${LISTED_TRIPS} trips after a press of its tab`] = await timeTab(
    page,
    devtools,
    texts.NATIVE_TAB_LABEL_MY_TRIPS,
  );
  rows['A frame while its list is scrolled'] = await timeFrames(page, devtools, {
    yDistance: -500,
  });
  await context.close();
  return rows;
};
