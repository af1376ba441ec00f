import type { Page } from '@playwright/test';

import { checkInSteps } from './checkInSteps';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { acceptTerms, fillInCard } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const texts = translations.es;
const { accept, passHazards, goToMissing } = checkInSteps('es');

/** How often the app is ended. KILLS=50 npm test -- e2e/kill.spec.ts looks closer. */
const KILLS = Number(process.env.KILLS ?? 3);
/** By then the confirmation stands and the passes are on the device, in milliseconds. */
const LAST_MOMENT = 1500;

const fill = (page: Page, key: keyof typeof texts, text: string) =>
  page.getByLabel(texts[key], { exact: true }).fill(text);

/** From a new phone through Luis's check-in, to the card that pays for his seat. */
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
  // Its price stands on the button too.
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

for (let kill = 0; kill < KILLS; kill += 1) {
  const moment = Math.round((kill * LAST_MOMENT) / KILLS);

  test(`a paid check-in has its passes when the app ends ${moment} ms after the order`, async ({
    page,
    context,
  }) => {
    await reachPayment(page);
    expect(await page.evaluate('store.getState().boardingPasses')).toEqual([]);
    const order = page.waitForRequest(
      (request) => request.method() === 'POST' && /purchase-order/.test(request.url()),
    );
    await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
    // Its headers are known once it leaves the phone.
    await (await order).allHeaders();
    await page.waitForTimeout(moment);
    await page.close();

    const next = await context.newPage();
    await next.goto('/');
    await next.waitForFunction('globalThis.store?.getState().boardingPasses[0]?.items.length > 0');
  });
}
