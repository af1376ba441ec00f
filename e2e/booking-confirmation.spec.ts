import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { openBookingStep } from './bookingStep';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { acceptTerms } from './payment';
import { pause, pressButton } from './press';
import { translations } from './translations';

const TRIP_REQUEST = /checkin\/pnr|getPnrLight/;

const readTripCode = async (page: Page): Promise<string> => {
  const code = page.getByText(/^[A-Z]{6}$/).first();
  await expect(code).toBeVisible();
  return code.innerText();
};

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  test.describe(`the confirmation of a booking in ${language}`, () => {
    test.use({ language });

    test('opens without the trip, sells a bag once the trip has loaded, and leads to My trips', async ({
      page,
    }) => {
      await startAsGuest(page, language);
      await page.route(TRIP_REQUEST, (route) => route.abort());
      await openBookingStep(page, 'BOOKING_CONFIRMATION');
      await expect(page.getByRole('heading', { level: 1 })).toContainText(/Canc[uú]n/);
      const code = await readTripCode(page);
      await expect(page.getByText('Leo Rivera').first()).toBeVisible();
      await expectNoAccessibilityViolations(page);

      await pressButton(page, texts.NATIVE_CHECKIN_ADD_BAGS);
      await expect(page.getByText(texts.NATIVE_BOOKING_CONFIRMATION_TRIP_MISSING)).toBeVisible();
      await page.unroute(TRIP_REQUEST);
      await pressButton(page, texts.NATIVE_CHECKIN_ADD_BAGS);
      await expect(page.getByText('Ana Rivera').first()).toBeVisible();
      await expect(
        page.getByRole('button', { name: texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE }),
      ).toBeVisible();
      await page.goBack();
      await expect(page.getByText(code).first()).toBeVisible();

      // Back does not lead to the payment.
      await page.goBack();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(
        page.getByRole('heading', { name: `${texts.NATIVE_PAGETITLE_MY_TRIPS} (1)` }),
      ).toBeVisible();
      await expect(page.getByText(code).first()).toBeVisible();
    });
  });
}

test('My trips announces a booked trip that cannot be loaded yet', async ({ page }) => {
  const texts = translations.es;
  await startAsGuest(page, 'es');
  await page.route(TRIP_REQUEST, (route) => route.abort());
  await openBookingStep(page, 'BOOKING_CONFIRMATION', ['one way']);
  const code = await readTripCode(page);
  // A link opens its own screen, not My trips.
  await page.evaluate("location.hash = 'norvane://status'");
  const tab = (name: string) => page.getByRole('tab', { name });
  await expect(tab(texts.NATIVE_TAB_LABEL_FLIGHTSTATUS)).toHaveAttribute('aria-selected', 'true');
  await tab(texts.NATIVE_TAB_LABEL_MY_TRIPS).click();
  const message = texts.NATIVE_MY_TRIPS_AWAITED_TITLE.replace('{code}', code);
  await expect(page.getByText(message)).toBeVisible();
  await page.unroute(TRIP_REQUEST);
  await pressButton(page, texts.NATIVE_SCREEN_FAILURE_RETRY);
  await expect(page.getByTestId(`TRIP_${code}`)).toBeVisible();
});

test('a user who pays in cash sees where and until when, also later on Home and in My trips', async ({
  page,
}) => {
  await startAsGuest(page, 'es');
  // My trips shows the details of another trip.
  await addTrip(page, 'es', 'CAMBIA');
  await page.getByRole('tab', { name: translations.es.NATIVE_TAB_LABEL_MY_TRIPS }).click();
  await pressButton(page, /^#CAMBIA/);
  await pressButton(page, /^Ver más$/);
  await expect(page.getByText('Detalle del vuelo').first()).toBeVisible();
  await page.route(/purchase-order/, (route) => {
    const body = route.request().postDataJSON() as { paymentInfo: { _collection: object[] } };
    body.paymentInfo._collection = [{ _meta: { class: 'RemotePaymentRequest' } }];
    return route.continue({ postData: JSON.stringify(body) });
  });
  await openBookingStep(page, 'BOOKING_CONFIRMATION', ['one way']);
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Paga en efectivo');
  await expect(page.getByText('Farmacia Norte')).toBeVisible();
  await expect(page.getByText(/^Tienes hasta las? \d\d:\d\d del/).first()).toBeVisible();
  await expect(page.getByText('Cargo por pagar en efectivo')).toBeVisible();
  const code = await readTripCode(page);
  const reference = await page
    .getByText(/^\d{11}$/)
    .first()
    .innerText();
  const download = page.waitForEvent('download');
  await pressButton(page, 'Guardar referencias');
  expect((await download).suggestedFilename()).toBe(`norvane-${code}.png`);
  await expect(page.getByText('Guardamos tus referencias.')).toBeVisible();
  await pressButton(page, 'Ir a Mis viajes');
  await expect(page.getByText(code).first()).toBeVisible();
  // The airline sends the payment references only once. The phone keeps them with the trip,
  // whatever its clock says.
  await expect(page.getByText(reference)).toBeVisible();
  await pause(page);
  await page.clock.setSystemTime(new Date(Date.now() + 30 * 24 * 3_600_000));
  await page.reload();
  for (const tab of ['NATIVE_TAB_LABEL_HOME', 'NATIVE_TAB_LABEL_MY_TRIPS'] as const) {
    await page.getByRole('tab', { name: translations.es[tab] }).click();
    await expect(page.getByText(reference)).toBeVisible();
  }
});

test('a booking that was to be paid in cash can be paid by card from its confirmation, without the cash fee', async ({
  page,
}) => {
  const texts = translations.es;
  await openWelcome(page, 'es');
  await signIn(page, 'es', '100200302');
  await expect(page.getByRole('tab')).toHaveCount(5);
  await openBookingStep(page, 'BOOKING_CONFIRMATION', ['one way', 'in cash']);
  await expect(page.getByText(texts.NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION)).toBeVisible();
  await pressButton(page, texts.NATIVE_MY_TRIPS_ON_HOLD_PAY);
  await acceptTerms(page, 'es');
  await page.getByRole('radio').first().click();
  await page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CVC).fill('123');
  await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
  await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Te vas a Cancún');
  await expect(page.getByText(texts.NATIVE_BOOKING_CONFIRMATION_RECEIPT)).toBeVisible();
  await expect(page.getByText(texts.NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION)).toHaveCount(0);
  await expect(page.getByRole('button', { name: texts.NATIVE_MY_TRIPS_ON_HOLD_PAY })).toHaveCount(
    0,
  );
});

test('a guest who pays by card on the website instead of in a shop reads what the card was charged', async ({
  page,
}) => {
  const texts = translations.es;
  await startAsGuest(page, 'es');
  await openBookingStep(page, 'BOOKING_CONFIRMATION', ['one way', 'in cash']);
  await expect(page.getByText(texts.NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION)).toBeVisible();
  await pressButton(page, texts.NATIVE_MY_TRIPS_ON_HOLD_PAY);
  const site = page.frameLocator('iframe');
  await site.locator('#ccNumber').fill('4111111111111111');
  await site.locator('#expiryDate').fill('01/35');
  await site.locator('#securityCode').fill('123');
  const payButton = site.getByRole('button', { name: /^Pagar/ });
  const [charged] = /\$[\d,]+/.exec(await payButton.innerText())!;
  await payButton.click();
  await expect(site.getByRole('heading', { name: /pagado/ })).toBeVisible();
  await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
  await expect(page.getByText(`${charged}.00 MXN`)).toBeVisible();
  await expect(page.getByText(texts.NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION)).toHaveCount(0);
});
