// Measures the results of a search with sixty flights a leg: how soon the first ones can be read once the airline has
// answered, how soon filter and airport fee have changed the list, and how soon a pressed flight and a picked fare
// answer, on a processor slowed down four times.
import { openPhone, SLOWDOWN } from './browser.mjs';
import { median, readTexts, timeFrames } from './bench-trips.mjs';

const FLIGHTS = 60;
const ROUNDS = 7;
const texts = readTexts('results');
const FLIGHT = /^\d\d?:\d\d.* – \d\d?:\d\d/;
const FARES = [/^Básica/, /^Clásica/, /^QV Plus/];

/** The airline's answer with so many flights a leg, each with a code of its own. */
const multiply = (answer) => {
  for (const leg of answer._collection) {
    const flights = leg._collection;
    leg._collection = Array.from({ length: FLIGHTS }, (_, index) => {
      if (index < flights.length) return flights[index];
      const flight = structuredClone(flights[index % flights.length]);
      for (const segment of flight.segments._collection) segment.segmentCode += `_${index}`;
      return flight;
    });
  }
  return answer;
};

/** Runs in the page before the app: notes when the flights have arrived, and when the first of them are painted. */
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
  /** From the answer of the airline until its first flights are painted. */
  globalThis.timeSearch = async (press) => {
    globalThis.answeredAt = undefined;
    press.click();
    await wait(() => globalThis.answeredAt && findFlights().length > 0);
    await paint();
    return performance.now() - globalThis.answeredAt;
  };
  /** From a press until the page has drawn and is free again. */
  globalThis.timeChange = async (press) => {
    const begin = performance.now();
    press.click();
    await paint();
    return performance.now() - begin;
  };
};

export const measureFlights = async (browser, address, airlineAddress) => {
  const context = await openPhone(browser);
  await context.addInitScript(
    (settings) => {
      globalThis.norvane = settings;
    },
    { airlineAddress, hasStartDelays: false, opensAnyScreen: true },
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
  /** Another order each time. */
  const openFilter = async (round) => {
    await page.getByRole('button', { name: texts.NATIVE_BOOKING_FILTER_CTA }).click();
    const orders = page.getByRole('radiogroup').last().getByRole('radio');
    await orders.nth(2 + (round % 2)).click();
    return page.getByRole('button', { name: texts.NATIVE_BOOKING_FILTER_SORT_CTA });
  };
  /** Never the open one. */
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
  const search = (press) => globalThis.timeSearch(press);
  const change = (press) => globalThis.timeChange(press);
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
