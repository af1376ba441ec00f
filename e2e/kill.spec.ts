import type { Page } from '@playwright/test';

import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { acceptTerms, fillInCard } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const texts = translations.es;
const { accept, passHazards, goToMissing } = checkInSteps('es');

/**
 * Number of times that the app is killed. KILLS=50 npm test -- e2e/kill.spec.ts tests more moments.
 */
const KILLS = Number(process.env.KILLS ?? 3);
/** After this time, the confirmation is open, and the passes are on the device. */
const LAST_KILL_MS = 1500;

const fill = (page: Page, key: keyof typeof texts, text: string) =>
  page.getByLabel(texts[key], { exact: true }).fill(text);

const reachPayment = async (page: Page) => {
  await startAsGuest(page, 'es');
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await pressButton(page, 'Flow CHECKIN');
  await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
  await page.getByRole('checkbox', { name: 'Ana Rivera' }).click();
  await accept(page);
  await passHazards(page);
  await expect(page.getByRole('heading', { name: 'Luis Rivera' })).toBeVisible();
  await goToMissing(page);
  await fill(page, 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL', 'luis@example.com');
  await fill(page, 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER', '5512345678');
  await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  await expect(page.getByText(texts.NATIVE_SECURE_YOUR_SEAT)).toBeVisible();
  await pressButton(page, texts.NATIVE_BOOKING_SELECT_SEAT);
  await page
    .getByRole('button', { name: /^9[A-F], .*\$/ })
    .first()
    .click();
  // The button also contains the price.
  await pressButton(page, toPrefixPattern(texts.NATIVE_BOOKING_SELECT_SEAT));
  await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
  for (const title of ['BAGGAGE_ALLOWANCE', 'PURCHASE_EXTRAS'] as const) {
    const name = texts[`NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_${title}`];
    await expect(page.getByRole('heading', { name, exact: true })).toBeVisible();
    await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
  }
  await fillInCard(page, 'es');
  await acceptTerms(page, 'es');
};

for (let index = 0; index < KILLS; index += 1) {
  const delay = Math.round((index * LAST_KILL_MS) / KILLS);

  test(`a paid check-in gets its passes when the app is killed ${delay} ms after the order`, async ({
    page,
    context,
  }) => {
    await reachPayment(page);
    expect(await page.evaluate('store.getState().boardingPasses')).toEqual([]);
    const order = page.waitForRequest(
      (request) => request.method() === 'POST' && /purchase-order/.test(request.url()),
    );
    await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
    // The request has headers only once it has left the phone.
    await (await order).allHeaders();
    await page.waitForTimeout(delay);
    await page.close();

    const newPage = await context.newPage();
    await newPage.goto('/');
    await newPage.waitForFunction(
      'globalThis.store?.getState().boardingPasses[0]?.items.length > 0',
    );
  });
}
