// Times a fixed piece of work, as hosts differ twofold and other programs take their share: the limits of the benchmark
// are those of one machine, and grow and shrink with this one.
import { median } from './bench-trips.mjs';
import { SLOWDOWN } from './browser.mjs';

/** What the work takes on the machine for which the limits were set, in milliseconds. */
const USUAL = 60;
const ROUNDS = 15;

/** Runs in the page: makes, styles and lays out a list as a screen of the app does, and finds its way through records. */
const work = () => {
  const begin = performance.now();
  const records = Array.from({ length: 4000 }, (_, index) => ({
    code: ((index * 7919) % 4000).toString(36),
    price: { total: index * 1.16, currency: 'MXN' },
  }));
  const sorted = records
    .map((record) => ({ ...record, price: { ...record.price } }))
    .sort((one, other) => one.code.localeCompare(other.code, 'es'));
  const list = document.createElement('div');
  for (const { code, price } of sorted.slice(0, 600)) {
    const row = list.appendChild(document.createElement('div'));
    row.style.cssText = 'display:flex;justify-content:space-between;padding:8px';
    for (const text of [code, price.total.toFixed(2), price.currency])
      row.appendChild(document.createElement('span')).textContent = text;
  }
  document.body.appendChild(list);
  const height = list.offsetHeight;
  list.remove();
  return height > 0 ? performance.now() - begin : NaN;
};

/** How many times as long as there everything takes on this machine now. */
export const measureSlowness = async (browser) => {
  const page = await browser.newPage();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const times = [];
  for (let round = 0; round < ROUNDS; round += 1) times.push(await page.evaluate(work));
  await page.close();
  // As with what the app does, the middle one.
  return median(times) / USUAL;
};
