// Measures My Profile on a processor that is slowed down four times: how soon it can be read after
// the first press on its tab, and how smoothly the member's cards can be swiped.
import { SLOWDOWN } from './browser.mjs';
import { median, openWithTrip, readTexts, timeFrames } from './bench-trips.mjs';

const STARTS = 7;
const NAME = 'Sofía Luna';
const texts = { ...readTexts('account'), ...readTexts('profile'), ...readTexts('start') };

/**
 * Runs in the page. Returns the time from a press on the tab until the member's name is painted.
 */
const timeProfile = async ([tabName, name]) => {
  const isOpen = () =>
    [...document.querySelectorAll('[role=heading]')].some(
      ({ textContent }) => textContent === name,
    );
  const begin = performance.now();
  [...document.querySelectorAll('[role=tab]')]
    .find(({ textContent }) => textContent.includes(tabName))
    .click();
  while (!isOpen()) await new Promise((resolve) => requestAnimationFrame(resolve));
  await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  return performance.now() - begin;
};

const signIn = async (page) => {
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
  await page.getByRole('checkbox', { name: texts.NATIVE_WELCOMELOGIN_REMEMBER_ME }).click();
  await page.getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS).fill('100200300');
  await page
    .getByLabel(texts.NATIVE_WELCOMELOGIN_FIELD_PASSWORD, { exact: true })
    .fill('Norvane2026');
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: texts.NATIVE_WELCOMELOGIN_LOGIN }).click();
  await page.getByRole('heading', { name: NAME }).waitFor();
  await page.evaluate("store.dispatch({ type: 'FINISH_ONBOARDING' })");
  await page.waitForTimeout(3000);
};

export const measureProfile = async (browser, address, airlineUrl) => {
  const trip = { address, airlineUrl, code: 'SEMANA' };
  const { context, page } = await openWithTrip(browser, trip);
  await signIn(page);
  const devtools = await context.newCDPSession(page);
  const times = [];
  for (let start = 0; start < STARTS; start += 1) {
    await page.reload();
    await page.getByRole('tab').first().waitFor();
    await page.waitForTimeout(3000);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    times.push(await page.evaluate(timeProfile, [texts.NATIVE_TAB_LABEL_PROFILE, NAME]));
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  }
  await page.waitForTimeout(2000);
  const frames = await timeFrames(page, devtools, { xDistance: -250, y: 320 });
  await context.close();
  return {
    'My Profile after the first press of its tab': {
      ms: Math.round(median(times)),
      'at most': 100,
    },
    'A frame while the cards are swiped there': frames,
  };
};
