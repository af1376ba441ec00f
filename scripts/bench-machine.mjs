// Times a fixed task in the browser. The limits of the benchmarks were set on one machine, and are
// scaled by how long this machine takes.
import { median } from './bench-trips.mjs';
import { SLOWDOWN } from './browser.mjs';

/** Time of the task on the machine for which the limits were set. */
const REFERENCE_MS = 60;
const ROUNDS = 15;

/** Runs in the page. Sorts records, and renders a list of them as a screen of the app does. */
const runTask = () => {
  const begin = performance.now();
  const records = Array.from({ length: 4000 }, (_, index) => ({
    code: ((index * 7919) % 4000).toString(36),
    price: { total: index * 1.16, currency: 'MXN' },
  }));
  const sorted = records
    .map((record) => ({ ...record, price: { ...record.price } }))
    .sort((a, b) => a.code.localeCompare(b.code, 'es'));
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

/** Returns how many times longer this machine takes than the one for which the limits were set. */
export const measureSlowness = async (browser) => {
  const page = await browser.newPage();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const times = [];
  for (let round = 0; round < ROUNDS; round += 1) times.push(await page.evaluate(runTask));
  await page.close();
  return median(times) / REFERENCE_MS;
};
