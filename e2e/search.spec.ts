import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

type Language = keyof typeof translations;

/** "2027-01-15" of the month after this one, which the calendar shows without scrolling far. */
const dayOfNextMonth = (day: number): Date => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth() + 1, day);
};

const openTab = async (page: Page, language: Language) => {
  await startAsGuest(page, language);
  await page.getByRole('tab', { name: translations[language].NATIVE_TAB_LABEL_RESERVE }).click();
  await expect(
    page.getByRole('heading', {
      name: translations[language].NATIVE_BOOKING_HOMEBOOKER_WELCOME_PHRASE,
    }),
  ).toBeVisible();
};

const openField = async (page: Page, label: string) => {
  await pressButton(page, new RegExp(`^${label}:`));
};

const chooseAirport = async (page: Page, label: string, code: string) => {
  await openField(page, label);
  await pressButton(page, new RegExp(`, ${code},`));
};

const pressDay = async (page: Page, language: Language, day: number) => {
  const date = dayOfNextMonth(day);
  const month = date.toLocaleString(language, { month: 'long' });
  const name = language === 'es' ? `${day} de ${month}` : `${month} ${day},`;
  await pressButton(page, new RegExp(` ${name}`, 'i'));
};

const add = (page: Page, language: Language, kind: string) =>
  pressButton(page, `${translations[language].NATIVE_A11Y_ADD}: ${kind}`);

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  test.describe(`the search in ${language}`, () => {
    test.use({ language });

    test('a family finds flights, and nothing that they chose is lost on the way back', async ({
      page,
    }) => {
      await openTab(page, language);
      const search = page.getByRole('button', { name: texts.TRANSACT_APP_SEARCH_FLIGHTS });
      await expect(search).toBeDisabled();
      await chooseAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL, 'MEX');
      await chooseAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL, 'CUN');

      await openField(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING);
      await pressDay(page, language, 15);
      await expect(
        page.getByText(texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_RETURN_SAME_DAY),
      ).toBeVisible();
      await pressDay(page, language, 22);
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);

      await openField(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS);
      await add(page, language, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CHILDREN);
      await add(page, language, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_INFANTS);
      await expectNoAccessibilityViolations(page);
      await add(page, language, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_ADULTS);
      // At once: what the screen shows is what counts.
      await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA);

      const chosen = [
        /MEX/,
        /CUN/,
        / 15|15 /,
        / 22|22 /,
        language === 'es' ? '2 adultos, 1 niño, 1 bebé' : '2 adults, 1 child, 1 infant',
      ];
      const expectAll = async () => {
        for (const text of chosen) await expect(page.getByText(text).first()).toBeVisible();
      };
      await expectAll();
      await expectNoAccessibilityViolations(page);

      await search.dblclick();
      const results = page.getByRole('dialog');
      await expect(results.getByText(/^\d\d?:\d\d/).first()).toBeVisible();
      await expect(results).toHaveCount(1);
      await page.goBack();
      await expectAll();

      // Whoever was booking begins there again.
      await page.reload();
      await expectAll();
      await expect(search).toBeEnabled();
    });
  });
}

const { es: texts } = translations;

/** What the first flight costs now; a higher price before it is crossed out. */
const readPrice = async (page: Page): Promise<number> => {
  const flight = page.getByRole('dialog').getByRole('button', { name: /^\d\d:\d\d.+\$/ });
  const prices = (await flight.first().innerText()).match(/\$[\d,]+/g);
  return Number(prices!.at(-1)!.replace(/\D/g, ''));
};

const searchOneWay = async (page: Page) => {
  await page.getByRole('tab', { name: texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_ONE_WAY }).click();
  await chooseAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL, 'MEX');
  await chooseAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL, 'CUN');
  await openField(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING);
  await pressDay(page, 'es', 15);
  await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
};

const typeCoupon = async (page: Page, code: string) => {
  await openField(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS);
  await page.getByLabel(texts.NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE_LABEL).fill(code);
  await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA);
};

test('a recent search comes back whole, with the coupon that lowers the price', async ({
  page,
}) => {
  await openTab(page, 'es');
  await searchOneWay(page);
  await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);
  const fullPrice = await readPrice(page);
  await page.goBack();

  await typeCoupon(page, 'NORTE10');
  await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);
  await expect.poll(() => readPrice(page)).toBeLessThan(fullPrice);
  await page.goBack();

  await typeCoupon(page, '');
  await expect(page.getByText('NORTE10')).toBeHidden();
  await pressButton(page, texts.NATIVE_FLIGHT_STATUS_SWAP);
  await expect(page.getByRole('button', { name: /^Desde: CUN/ })).toBeVisible();
  await openField(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL);
  await pressButton(page, /^MEX CUN, 1 adulto, 15/);
  await expect(page.getByRole('button', { name: /^Desde: MEX/ })).toBeVisible();
  await expect(page.getByText('NORTE10')).toBeVisible();
  await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);
  await expect.poll(() => readPrice(page)).toBeLessThan(fullPrice);
});

test("points lead to the airline's site, which knows the search, the coupon and the member", async ({
  page,
  context,
}) => {
  await openWelcome(page, 'es');
  await signIn(page, 'es', '100200302');
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  await expect(page.getByText('Hola, Ana')).toBeVisible();
  await searchOneWay(page);
  await typeCoupon(page, 'NORTE10');
  const voucher = page.getByRole('checkbox', { name: texts.NATIVE_BOOK_A_FLIGHT_FORM_VOUCHER });
  await voucher.click();
  await page.getByRole('switch', { name: texts.NATIVE_BOOK_A_FLIGHT_FORM_POINTS }).click();
  await expect(voucher).toBeChecked();

  await context.setOffline(true);
  await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);
  await expect(page.getByText(texts.NATIVE_COMP_CONNECTIVITY_STATUS_DESCRIPTION)).toBeVisible();
  await pressButton(page, texts.NATIVE_BUTTON_OK);
  await context.setOffline(false);

  await page.getByRole('button', { name: texts.TRANSACT_APP_SEARCH_FLIGHTS }).dblclick();
  const site = page.locator('iframe');
  await expect(site).toHaveCount(1);
  const query = new URL((await site.getAttribute('src'))!).searchParams;
  expect(Object.fromEntries(query)).toMatchObject({
    itinerary: expect.stringMatching(/^MEX_CUN_\d{4}-\d\d-15$/),
    travelers: 'A1_C0_I0_PH0_PC0',
    couponCode: 'NORTE10',
    payWithAltivaPoints: 'true',
    cuba: 'false',
    userToken: expect.stringMatching(/./),
    utm_medium: 'book_a_flight',
  });
  const shop = site.contentFrame();
  await expect(shop.getByRole('heading').first()).toContainText('Cancún');
  await expect(shop.getByText('Tienes 34,800 puntos')).toBeVisible();

  // What is bought there is in the app as soon as somebody looks, though its page stands open.
  await shop
    .getByRole('link', { name: /\d\d:\d\d.+ puntos/ })
    .first()
    .click();
  await shop.getByLabel('Nombre').fill('Ana');
  await shop.getByLabel('Apellidos').fill('Rivera');
  await shop.getByLabel('Fecha de nacimiento').fill('1993-07-25');
  await shop.getByLabel('Correo').fill('ana@norvane.example');
  await shop.getByRole('button', { name: /^Pagar/ }).click();
  const code = await shop.locator('code').innerText();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS }).click();
  await expect(page.getByText(code).first()).toBeVisible();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  await pressButton(page, texts.NATIVE_A11Y_BACK);
  await expect(page.getByText('NORTE10')).toBeVisible();
  await expect(page.getByText('Tienes 34,800 puntos')).toBeHidden();
});
