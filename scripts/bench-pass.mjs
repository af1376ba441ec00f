// Measures how soon the code that opens the gate can be scanned after a press, when the press follows a cold
// start as fast as it can, on a processor slowed down four times.
import { median, openWithTrip } from './bench-trips.mjs';
import { SLOWDOWN } from './browser.mjs';

const STARTS = 9;

/** Runs in the page: presses the button for the passes as soon as it is painted, and tells when it came and when the code did. */
export const timePass = () => {
  const wait = (find) =>
    new Promise((resolve) => {
      const observer = new MutationObserver(() => {
        const found = find();
        if (!found) return;
        observer.disconnect();
        resolve(found);
      });
      observer.observe(document, { childList: true, subtree: true, attributes: true });
    });
  const paint = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  const measure = async () => {
    const passes = await wait(() =>
      [...document.querySelectorAll('[role=button]')].find(({ textContent }) =>
        textContent.startsWith('Ver pases de abordar'),
      ),
    );
    await paint();
    const trip = performance.now();
    passes.click();
    const code = await wait(() => document.querySelector('[data-testid=PASS_CODE] img'));
    await code.decode();
    await paint();
    return { trip, pass: performance.now() };
  };
  globalThis.passTime = measure();
};

export const measurePass = async (browser, address, airlineAddress) => {
  const trip = { address, airlineAddress, code: 'ESCALA' };
  const { context, page } = await openWithTrip(browser, trip);
  await page.waitForFunction('store.getState().boardingPasses.length > 0');
  await page.waitForTimeout(2000);
  await page.close();

  const times = [];
  for (let start = 0; start < STARTS; start += 1) {
    const next = await context.newPage();
    await next.addInitScript(timePass);
    const devtools = await context.newCDPSession(next);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await next.goto(address, { waitUntil: 'commit' });
    const { trip: begin, pass: end } = await next.evaluate('passTime');
    times.push(end - begin);
    await next.close();
  }
  await context.close();
  return {
    'A boarding pass after a press right after a start': {
      ms: Math.round(median(times)),
      'at most': 1000,
    },
  };
};
