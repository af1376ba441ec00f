import type { Page } from '@playwright/test';

import { pressAgain, startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { words } from './words';

test.slow();

const say = words.es;

/** How often the app is ended. KILLS=50 npm test -- e2e/kill.spec.ts looks closer. */
const KILLS = Number(process.env.KILLS ?? 3);
/** By then the confirmation stands and the passes are on the device, in milliseconds. */
const LAST_MOMENT = 1500;

const fill = (page: Page, key: keyof typeof say, text: string) =>
  page.getByLabel(say[key], { exact: true }).fill(text);

/** From a new phone to the card that pays for a bag, with which the check-in ends. */
const reachPayment = async (page: Page) => {
  await startAsGuest(page, 'es');
  await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
  await page.getByRole('button', { name: 'Flow CHECKIN_BAGGAGE', exact: true }).click();
  await page.getByRole('checkbox').first().click();
  await pressAgain(page, say.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
  await expect(
    page.getByRole('heading', {
      name: say.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS,
      exact: true,
    }),
  ).toBeVisible();
  await pressAgain(page, say.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
  await fill(page, 'NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER', '4111111111111111');
  await fill(page, 'NATIVE_ADD_CARD_FULL_NAME_LABEL', 'Ana Rivera');
  await fill(page, 'NATIVE_ADD_CARD_EXPIRY_DATE_LABEL', '0135');
  await fill(page, 'NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC', '123');
  await page.getByRole('checkbox').last().click();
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
    await pressAgain(page, say.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
    await order;
    await page.waitForTimeout(moment);
    await page.close();

    const next = await context.newPage();
    await next.goto('/');
    await next.waitForFunction('globalThis.store?.getState().boardingPasses[0]?.items.length > 0');
  });
}
