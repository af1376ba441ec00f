// Measures how soon a boarding pass can be scanned when its button is pressed right after a cold
// start, on a processor that is slowed down four times.
import { median, openWithTrip, readTexts } from './bench-trips.mjs';
import { SLOWDOWN } from './browser.mjs';

const STARTS = 9;
export const PASSES_BUTTON = readTexts('home').NATIVE_HOME_VIEW_BOARDING_PASS;

/**
 * Runs in the page. Presses the button of the boarding passes as soon as it is painted, and sets
 * `passTime` to a promise of the times at which the button and the code were painted.
 */
export const timePass = (buttonText) => {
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
        textContent.startsWith(buttonText),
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

export const measurePass = async (browser, address, airlineUrl) => {
  const trip = { address, airlineUrl, code: 'ESCALA' };
  const { context, page } = await openWithTrip(browser, trip);
  await page.waitForFunction('store.getState().boardingPasses.length > 0');
  await page.waitForTimeout(2000);
  await page.close();

  const times = [];
  for (let start = 0; start < STARTS; start += 1) {
    const next = await context.newPage();
    await next.addInitScript(timePass, PASSES_BUTTON);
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
