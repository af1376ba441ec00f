import type { Page, Request } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openBookingStep } from './bookingStep';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { addCard, watchCharges } from './payment';
import { pause, pressButton } from './press';
import { translations } from './translations';

const AMOUNT = /\$[\d,]+\.\d\d/;

const formatAmount = (amount: number) =>
  `$${amount.toLocaleString('en-US', { minimumFractionDigits: 2 })}`;

const pay = async (page: Page) => {
  const button = page.getByRole('button', { name: /^(Pagar|Pay)$/ });
  await expect(button).toBeEnabled();
  await button.dblclick();
};

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const readTotal = async (page: Page) => {
    const total = page.getByRole('button', { name: texts.NATIVE_BOOKING_CART_INDICATOR_TITLE });
    return AMOUNT.exec(await total.innerText())![0];
  };

  const paymentMethods = {
    'a card, after another one was declined': async (page: Page) => {
      await addCard(page, language, '4000000000000002');
      const code = page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CVC);
      await expect(code).toBeFocused();
      await expectNoAccessibilityViolations(page);
      await pay(page);
      await expect(page.getByText(texts.NATIVE_PAYMENT_DECLINED_TITLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_PAYMENT_UNDERSTOOD);
      await expect(code).toHaveValue('');
      await expect(code).toBeFocused();
      await page.getByRole('link', { name: texts.NATIVE_BOOKING_PAYMENT_OTHER_CARD }).click();
      await addCard(page, language);
    },
    ...(language === 'es' && {
      'a card in nine installments': async (page: Page) => {
        await addCard(page, language);
        await pressButton(page, new RegExp(texts.NATIVE_BOOKING_PAYMENT_BANK));
        await page.getByRole('radio', { name: 'Banco Alameda' }).click();
        await pressButton(page, /^Pagos/);
        await page.getByRole('radio', { name: /^9 meses/ }).click();
        await expect(
          page.getByText(texts.NATIVE_BOOKING_MSI_DESCRIPTION, { exact: true }),
        ).toBeVisible();
      },
      'cash in a shop': async (page: Page) => {
        await page.getByRole('tab', { name: texts.NATIVE_BOOKING_PAYMENT_CASH }).click();
        await page.getByRole('checkbox').click();
      },
    }),
  };

  test.describe(`A new booking in ${language}`, () => {
    test.use({ language });

    for (const [method, selectMethod] of Object.entries(paymentMethods)) {
      test(`costs the total shown on every screen when paid by ${method}`, async ({ page }) => {
        const charges = watchCharges(page);
        await openBookingStep(page, 'BOOKING_PAYMENT');
        await selectMethod(page);
        const total = await readTotal(page);
        await pressButton(page, new RegExp(texts.NATIVE_BOOKING_CART_INDICATOR_TITLE));
        await expect(page.getByText(texts.NATIVE_BOOKING_CART_PAGE_TITLE)).toBeVisible();
        await expect(page.getByText(total).last()).toBeVisible();
        await page.goBack();

        await pay(page);
        await expect(page.getByText(texts.NATIVE_BOOKING_CONFIRMATION_NUMBER.trim())).toBeVisible();
        await expect.poll(() => charges.map(formatAmount)).toEqual([total]);
        await expect(page.getByText(total).first()).toBeAttached();
      });
    }
  });
}

test('a fare lock that is added on the payment page costs the amount shown there', async ({
  page,
}) => {
  const charges = watchCharges(page);
  await startAsGuest(page, 'es');
  await openBookingStep(page, 'BOOKING_PAYMENT');
  // The trip was to be paid in cash. A fare lock is paid by card.
  await page.getByRole('tab', { name: translations.es.NATIVE_BOOKING_PAYMENT_CASH }).click();
  await pressButton(page, /Total .*MXN/);
  await page.getByRole('switch', { name: 'Apartar tarifa' }).click();
  await expect(page.getByRole('button', { name: /Apartado \$249/ })).toBeVisible();
  await addCard(page, 'es');
  // The connection is lost before the order is sent.
  await page.route(/booking\/cart/, (route) => route.abort());
  await pay(page);
  await expect(page.getByText(translations.es.NATIVE_PAYMENT_UNSENT_TEXT)).toBeVisible();
  await pressButton(page, translations.es.NATIVE_PAYMENT_UNDERSTOOD);
  await page.unrouteAll();
  await pay(page);
  await expect(page.getByRole('heading', { level: 1 })).toContainText('está apartado');
  await expect.poll(() => charges).toEqual([249]);
});

test('a user whose seat was just bought on another phone is told so, and selects another one', async ({
  page,
  anotherPhone,
}) => {
  const texts = translations.es;
  const seat = (phone: Page) => phone.getByRole('button', { name: /^9A, / });
  const goToPayment = async (phone: Page) => {
    await openBookingStep(phone, 'BOOKING_SEAT_SELECTION', ['1 adult', 'one way']);
    await seat(phone).click();
    await pressButton(phone, texts.NATIVE_BOOKING_SELECT_SEAT);
    await pressButton(phone, texts.NATIVE_BUTTON_CONTINUE);
    await expect(phone.getByText(texts.NATIVE_BOOKING_ANCILLARIES_HEADER_TITLE)).toBeVisible();
    await pressButton(phone, texts.NATIVE_BUTTON_CONTINUE);
    await phone.getByRole('radio', { name: /^No, / }).click();
    await pressButton(phone, texts.NATIVE_BUTTON_CONTINUE);
    await phone.getByRole('tab', { name: texts.NATIVE_BOOKING_PAYMENT_CASH }).click();
    await phone.getByRole('checkbox').click();
  };
  await goToPayment(page);
  await goToPayment(anotherPhone);
  await pay(anotherPhone);
  await expect(
    anotherPhone.getByText(texts.NATIVE_BOOKING_CONFIRMATION_NUMBER.trim()),
  ).toBeVisible();

  await pay(page);
  await expect(page.getByText(texts.NATIVE_SEATS_WARNING_NOT_AVAILABLE)).toBeVisible();
  await pressButton(page, texts.TRANSACT_SEATMAP_CHOOSE_NEW);
  await expect(page.getByTestId('cabin')).toBeVisible();
  await expect(page.getByRole('button', { name: /^11A, / })).toBeVisible();
  await expect(seat(page)).toHaveCount(0);
});

test('a booking that is paid during a reload is confirmed on Home until the user closes the notice', async ({
  page,
}) => {
  const notice = page.getByText(translations.es.NATIVE_HOME_ORDER_PAID_TITLE);
  await startAsGuest(page, 'es');
  await openBookingStep(page, 'BOOKING_PAYMENT');
  await addCard(page, 'es');
  const order = page.waitForRequest(
    (request) => request.method() === 'POST' && /purchase-order/.test(request.url()),
  );
  await pay(page);
  await order;
  await page.reload();
  await page.getByRole('tab', { name: translations.es.NATIVE_TAB_LABEL_HOME }).click();
  await expect(notice).toBeVisible();
  await pressButton(page, new RegExp(`^${translations.es.NATIVE_BUTTON_CLOSE}`));
  await expect(notice).toHaveCount(0);
  await pause(page);
  await page.reload();
  await expect(page.getByRole('tab')).toHaveCount(5);
  expect(await page.evaluate('store.getState().orders')).toEqual([]);
});

test('a user who books the same flights again while the payment is uncertain does not pay twice', async ({
  page,
}) => {
  const isOrder = (request: Request) =>
    request.method() === 'POST' && /purchase-order/.test(request.url());
  let payments = 0;
  page.on('request', (request) => {
    if (isOrder(request) && request.postData()?.includes('ccNumber')) payments += 1;
  });
  await startAsGuest(page, 'es');
  await openBookingStep(page, 'BOOKING_PAYMENT');
  await addCard(page, 'es');
  // The airline has the order, but its status cannot be loaded for a while. Meanwhile the app
  // restarts.
  let releaseStatus = () => {};
  const statusReleased = new Promise<void>((resolve) => (releaseStatus = resolve));
  const orderSent = new Promise<void>((resolve) => {
    void page.route(/purchase-order/, async (route) => {
      if (isOrder(route.request())) await route.fetch();
      resolve();
      await statusReleased;
      // The page that sent this request has been closed.
      await route.continue().catch(() => undefined);
    });
  });
  await pay(page);
  await orderSent;
  await page.reload();
  await expect(page.getByText(translations.es.NATIVE_HOME_ORDER_OPEN_TEXT)).toBeVisible();
  await openBookingStep(page, 'BOOKING_PAYMENT');

  // The form still has the entered values, except the card number and the security code.
  const texts = translations.es;
  await pressButton(page, texts.NATIVE_BOOKING_PAYMENT_ADD_CARD_CTA);
  const field = (label: string) => page.getByLabel(label, { exact: true }).last();
  await expect(field(texts.NATIVE_ADD_CARD_FULL_NAME_LABEL)).toHaveValue('Ana Rivera');
  await expect(field(texts.NATIVE_ADD_CARD_CITY_LABEL)).toHaveValue('Ciudad de México');
  await expect(field(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER)).toHaveValue('');
  await expect(field(texts.NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC)).toHaveValue('');
  await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
  await addCard(page, 'es');
  releaseStatus();
  await pay(page);
  await expect(page.getByText(texts.NATIVE_PAYMENT_ALREADY_BOOKED_TITLE)).toBeVisible();
  expect(payments).toBe(1);
});
