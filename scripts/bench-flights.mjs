// Measures the results of a search with 60 flights per leg, on a processor that is slowed down four
// times: the time until the first flights are visible, and the response to a change of filters, to
// the airport fee, to a pressed flight, and to a selected fare.
import { openPhone, SLOWDOWN } from './browser.mjs';
import { median, readTexts, timeFrames } from './bench-trips.mjs';

const FLIGHTS = 60;
const ROUNDS = 7;
const texts = readTexts('results');
const FLIGHT = /^\d\d?:\d\d.* – \d\d?:\d\d/;
const FARES = [/^Básica/, /^Clásica/, /^QV Plus/];

const multiply = (response) => {
  for (const leg of response._collection) {
    const flights = leg._collection;
    leg._collection = Array.from({ length: FLIGHTS }, (_, index) => {
      if (index < flights.length) return flights[index];
      const flight = structuredClone(flights[index % flights.length]);
      for (const segment of flight.segments._collection) segment.segmentCode += `_${index}`;
      return flight;
    });
  }
  return response;
};

/** Runs in the page before the app. Adds two functions that return a time in milliseconds. */
const watchFlights = () => {
  const { text } = Response.prototype;
  Response.prototype.text = async function read() {
    const body = await text.call(this);
    if (this.url.includes('detailed-fares')) globalThis.answeredAt = performance.now();
    return body;
  };
  const FLIGHT = /^\d\d:\d\d – \d\d:\d\d/;
  const findFlights = () =>
    [...document.querySelectorAll('[role=button][aria-expanded]')].filter(({ textContent }) =>
      FLIGHT.test(textContent),
    );
  const paint = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  const wait = (isReady) =>
    new Promise((resolve) => {
      const observer = new MutationObserver(() => {
        if (!isReady()) return;
        observer.disconnect();
        resolve();
      });
      observer.observe(document, { childList: true, subtree: true, characterData: true });
    });
  globalThis.timeSearch = async (button) => {
    globalThis.answeredAt = undefined;
    button.click();
    await wait(() => globalThis.answeredAt && findFlights().length > 0);
    await paint();
    return performance.now() - globalThis.answeredAt;
  };
  /** From a press until the page has rendered and is idle. */
  globalThis.timeChange = async (button) => {
    const begin = performance.now();
    button.click();
    await paint();
    return performance.now() - begin;
  };
};

export const measureFlights = async (browser, address, airlineUrl) => {
  const context = await openPhone(browser);
  await context.addInitScript(
    (settings) => {
      globalThis.norvane = settings;
    },
    { airlineUrl, hasStartDelays: false, opensAnyScreen: true },
  );
  await context.addInitScript(watchFlights);
  const page = await context.newPage();
  await page.route('**/detailed-fares?*', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: multiply(await response.json()) });
  });
  await page.goto(address);
  await page.getByRole('button').first().waitFor();
  await page.evaluate("NavigationService.showModal({ screen: 'BOOKING_STEPS' })");
  await page.getByRole('button', { name: 'BOOKING_FLIGHT_SEARCH_RESULT' }).click();
  const days = page.getByRole('group').getByRole('button');
  await days.last().waitFor();
  await page.waitForTimeout(2000);

  const devtools = await context.newCDPSession(page);
  const time = async (find, measure) => {
    const times = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      const button = await find(round);
      await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
      times.push(await button.evaluate(measure));
      await page.waitForTimeout(1500);
      await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    }
    return Math.round(median(times));
  };
  const openFilter = async (round) => {
    await page.getByRole('button', { name: texts.NATIVE_BOOKING_FILTER_CTA }).click();
    const orders = page.getByRole('radiogroup').last().getByRole('radio');
    await orders.nth(2 + (round % 2)).click();
    return page.getByRole('button', { name: texts.NATIVE_BOOKING_FILTER_SORT_CTA });
  };
  /** Returns another flight each time, because a press on the open one closes it. */
  const findFlight = async (round) => {
    const flight = page.getByRole('button', { name: FLIGHT }).nth(1 + (round % 3));
    await flight.scrollIntoViewIfNeeded();
    return flight;
  };
  const findFare = async (round) => {
    const fare = page.getByRole('button', { name: FARES[round % FARES.length] });
    await fare.scrollIntoViewIfNeeded();
    return fare;
  };
  const search = (button) => globalThis.timeSearch(button);
  const change = (button) => globalThis.timeChange(button);
  const rows = {
    [`The first of ${FLIGHTS} flights after the airline's answer`]: {
      ms: await time(() => days.last(), search),
      'at most': 100,
    },
    'Their filters and order': { ms: await time(openFilter, change), 'at most': 50 },
    'Their prices with and without the airport fee': {
      ms: await time(() => page.getByRole('switch'), change),
      'at most': 50,
    },
    'The answer to a press on a flight': { ms: await time(findFlight, change), 'at most': 50 },
    'The answer to a press on a fare': { ms: await time(findFare, change), 'at most': 50 },
  };
  rows['A frame while they are scrolled'] = await timeFrames(page, devtools, { yDistance: -500 });
  await context.close();
  return rows;
};
