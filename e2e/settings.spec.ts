import type { Page } from '@playwright/test';

import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { translations } from './translations';

type Language = keyof typeof translations;

const markets = { es: 'México - Español', en: 'United States - English' };
const currencies = { es: 'MXN', en: 'USD' };
const dates = { es: /^\d+ [a-z]{3}$/, en: /^[A-Z][a-z]{2} \d+$/ };

const openMenu = (page: Page, language: Language) =>
  pressButton(page, translations[language].NATIVE_SCREEN_MENU);

const openMarkets = async (page: Page, language: Language) => {
  const texts = translations[language];
  await openMenu(page, language);
  await pressButton(page, texts.NATIVE_MENU_ITEM_SETTINGS);
  await pressButton(page, texts.NATIVE_MENU_ITEM_ALL_SETTINGS);
  await pressButton(page, texts.NATIVE_PAGETITLE_SETTINGS_STOREFRONT);
  await expect(page.getByRole('radio', { name: markets[language] })).toBeChecked();
};

for (const [language, other] of [
  ['es', 'en'],
  ['en', 'es'],
] as const) {
  test.describe(`settings in ${language}`, () => {
    test.use({ language });
    const texts = translations[language];
    const otherTexts = translations[other];

    test('another country and language apply to all screens, also after a restart', async ({
      page,
    }) => {
      await startAsGuest(page, language);
      // This screen is already open when the language changes.
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_FLIGHTSTATUS }).click();
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
      await openMarkets(page, language);
      await page.getByRole('radio', { name: markets[other] }).press('Enter');

      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(page.locator('html')).toHaveAttribute('lang', other);
      await openMenu(page, other);
      await pressButton(page, otherTexts.NATIVE_MENU_ITEM_PROMO);
      await expect(page.getByText(new RegExp(`${currencies[other]}$`)).first()).toBeVisible();
      await page.goBack();

      await page.getByRole('tab', { name: otherTexts.NATIVE_TAB_LABEL_FLIGHTSTATUS }).click();
      await page.getByRole('tab', { name: otherTexts.NATIVE_FLIGHT_STATUS_FLIGHT_NUMBER }).click();
      await page
        .getByLabel(otherTexts.NATIVE_FLIGHTSTATUS_FLIGHT_NUMBER, { exact: true })
        .fill('110');
      await pressButton(page, otherTexts.NATIVE_FLIGHTSTATUS_SEARCH);
      await expect(page.getByText(dates[other]).first()).toBeVisible();

      await page.reload();
      await expect(
        page.getByRole('tab', { name: otherTexts.NATIVE_TAB_LABEL_MY_TRIPS }),
      ).toBeVisible();
    });
  });
}

test('the market cannot change offline, and built-in texts are used when the airline cannot be reached', async ({
  page,
  context,
  airline,
}) => {
  const { es: texts, en: englishTexts } = translations;
  await startAsGuest(page, 'es');
  await openMarkets(page, 'es');
  await context.setOffline(true);
  await page.getByRole('radio', { name: markets.en }).click();
  await expect(
    page.getByRole('heading', { name: texts.NATIVE_ALERT_NO_INTERNET_TITLE }),
  ).toBeVisible();
  await pressButton(page, texts.NATIVE_ALERT_NO_INTERNET_CONFIRM);
  await expect(page.getByRole('radio', { name: markets.es })).toBeChecked();

  await context.setOffline(false);
  await context.route(`http://localhost:${airline.port}/**`, (route) => route.abort());
  await page.getByRole('radio', { name: markets.en }).click();
  await expect(
    page.getByRole('tab', { name: englishTexts.NATIVE_TAB_LABEL_MY_TRIPS }),
  ).toBeVisible();
});

test('saving travel details scrolls to an invalid date', async ({ page, airline }) => {
  const { es: texts } = translations;
  // In June, the first date that can be selected is in the past.
  airline.setTime(new Date(new Date().getFullYear(), 5, 1));
  await startAsGuest(page, 'es');
  await openMenu(page, 'es');
  await pressButton(page, texts.NATIVE_MENU_ITEM_SETTINGS);
  await pressButton(page, texts.NATIVE_MENU_ITEM_ALL_SETTINGS);
  await pressButton(page, texts.NATIVE_PAGETITLE_SETTINGS_PASSENGER_DETAILS);

  // The passport has expired.
  const dateParts = page.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_EXPIRY);
  await expect(dateParts).toHaveCount(3);
  for (const part of await dateParts.all()) await part.selectOption({ index: 1 });
  const day = dateParts.first();
  await page
    .getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_PHONE)
    .click();
  await expect(day).not.toBeInViewport();
  await pressButton(page, texts.NATIVE_BUTTON_SAVE);
  await expect(day).toBeInViewport();
  await expect(day).toBeFocused();
});

test('a web page opens in the app after a retry, and in the browser', async ({ page, context }) => {
  const { es: texts } = translations;
  await startAsGuest(page, 'es');
  await openMenu(page, 'es');
  const SITE_URL = /localhost:\d+\/es-mx\//;
  await page.route(SITE_URL, (route) => route.abort());
  await pressButton(page, texts.NATIVE_MENU_ITEM_FLEXIBILITY);
  await expect(page.getByText(texts.NATIVE_SCREEN_FAILURE_TITLE)).toBeVisible();
  await page.unroute(SITE_URL);
  let isCheckLost = false;
  await page.route(SITE_URL, (route) => {
    if (isCheckLost || route.request().method() !== 'HEAD') return route.continue();
    isCheckLost = true;
    return route.abort();
  });
  const check = page.waitForResponse((response) => response.request().method() === 'HEAD');
  await pressButton(page, texts.NATIVE_SCREEN_FAILURE_RETRY);
  await check;
  await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();

  const browserTab = context.waitForEvent('page');
  await page.getByRole('link', { name: texts.NATIVE_WEB_PAGE_OPEN }).click();
  await expect((await browserTab).getByRole('heading').first()).toBeVisible();
});
