import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

type Language = keyof typeof translations;

const getDateNextMonth = (day: number): Date => {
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

const selectAirport = async (page: Page, label: string, code: string) => {
  await openField(page, label);
  await pressButton(page, new RegExp(`, ${code},`));
};

const pressDay = async (page: Page, language: Language, day: number) => {
  const date = getDateNextMonth(day);
  const month = date.toLocaleString(language, { month: 'long' });
  const name = language === 'es' ? `${day} de ${month}` : `${month} ${day},`;
  await pressButton(page, new RegExp(` ${name}`, 'i'));
};

const add = (page: Page, language: Language, travelerType: string) =>
  pressButton(page, `${translations[language].NATIVE_A11Y_ADD}: ${travelerType}`);

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  test.describe(`the search in ${language}`, () => {
    test.use({ language });

    test('a family finds flights, and the search is still there after Back', async ({ page }) => {
      await openTab(page, language);
      const search = page.getByRole('button', { name: texts.TRANSACT_APP_SEARCH_FLIGHTS });
      await expect(search).toBeDisabled();
      await selectAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL, 'MEX');
      await selectAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL, 'CUN');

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
      // The app has to use the number on the screen, even if the user continues at once.
      await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA);

      const searchTexts = [
        /MEX/,
        /CUN/,
        / 15|15 /,
        / 22|22 /,
        language === 'es' ? '2 adultos, 1 niño, 1 bebé' : '2 adults, 1 child, 1 infant',
      ];
      const expectSearch = async () => {
        for (const text of searchTexts) await expect(page.getByText(text).first()).toBeVisible();
      };
      await expectSearch();
      await expectNoAccessibilityViolations(page);

      await search.dblclick();
      const results = page.getByRole('dialog');
      await expect(results.getByText(/^\d\d?:\d\d/).first()).toBeVisible();
      await expect(results).toHaveCount(1);
      await page.goBack();
      await expectSearch();

      // After a reload, the search is still there.
      await page.reload();
      await expectSearch();
      await expect(search).toBeEnabled();
    });
  });
}

const { es: texts } = translations;

const readPrice = async (page: Page): Promise<number> => {
  const flight = page.getByRole('dialog').getByRole('button', { name: /^\d\d:\d\d.+\$/ });
  const prices = (await flight.first().innerText()).match(/\$[\d,]+/g);
  return Number(prices!.at(-1)!.replace(/\D/g, ''));
};

const searchOneWay = async (page: Page) => {
  await page.getByRole('tab', { name: texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_ONE_WAY }).click();
  await selectAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL, 'MEX');
  await selectAirport(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL, 'CUN');
  await openField(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING);
  await pressDay(page, 'es', 15);
  await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
};

const enterPromoCode = async (page: Page, code: string) => {
  await openField(page, texts.NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS);
  await page.getByLabel(texts.NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE_LABEL).fill(code);
  await pressButton(page, texts.NATIVE_BOOK_A_FLIGHT_PASSENGERS_CTA);
};

test('a recent search is restored completely, with its promo code', async ({ page }) => {
  await openTab(page, 'es');
  await searchOneWay(page);
  await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);
  const fullPrice = await readPrice(page);
  await page.goBack();

  await enterPromoCode(page, 'NORTE10');
  await pressButton(page, texts.TRANSACT_APP_SEARCH_FLIGHTS);
  await expect.poll(() => readPrice(page)).toBeLessThan(fullPrice);
  await page.goBack();

  await enterPromoCode(page, '');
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

test("a search with points opens the airline's web site with the search, the promo code, and the member", async ({
  page,
  context,
}) => {
  await openWelcome(page, 'es');
  await signIn(page, 'es', '100200302');
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  await expect(page.getByText('Hola, Ana')).toBeVisible();
  await searchOneWay(page);
  await enterPromoCode(page, 'NORTE10');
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
  const siteFrame = site.contentFrame();
  await expect(siteFrame.getByRole('heading').first()).toContainText('Cancún');
  await expect(siteFrame.getByText('Tienes 34,800 puntos')).toBeVisible();

  // A trip that was bought on the web site is in My trips at once, although the web site is still
  // open.
  await siteFrame
    .getByRole('link', { name: /\d\d:\d\d.+ puntos/ })
    .first()
    .click();
  await siteFrame.getByLabel('Nombre').fill('Ana');
  await siteFrame.getByLabel('Apellidos').fill('Rivera');
  await siteFrame.getByLabel('Fecha de nacimiento').fill('1993-07-25');
  await siteFrame.getByLabel('Correo').fill('ana@norvane.example');
  await siteFrame.getByRole('button', { name: /^Pagar/ }).click();
  const code = await siteFrame.locator('code').innerText();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS }).click();
  await expect(page.getByText(code).first()).toBeVisible();
  await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_RESERVE }).click();
  await pressButton(page, texts.NATIVE_A11Y_BACK);
  await expect(page.getByText('NORTE10')).toBeVisible();
  await expect(page.getByText('Tienes 34,800 puntos')).toBeHidden();
});
