import type { Page } from '@playwright/test';

import { allowNotifications } from './allowNotifications';
import { startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];

  const openTab = async (page: Page) => {
    await startAsGuest(page, language);
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_FLIGHTSTATUS }).click();
    await expect(page).toHaveTitle(`${texts.NATIVE_PAGETITLE_FLIGHT_STATUS} · Norvane`);
  };

  const searchNumber = async (page: Page, number: string) => {
    await page.getByLabel(texts.NATIVE_FLIGHTSTATUS_FLIGHT_NUMBER, { exact: true }).fill(number);
    await pressButton(page, texts.NATIVE_FLIGHTSTATUS_SEARCH);
  };

  const close = async (page: Page) => {
    await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };

  test.describe(`flight status in ${language}`, () => {
    test.use({ language });

    test('a user finds a flight by its route, follows it, and unfollows it after a restart', async ({
      page,
      context,
      airline,
    }) => {
      await context.grantPermissions(['geolocation']);
      await context.setGeolocation({ latitude: 20.6, longitude: -103.3 });
      await openTab(page);
      await allowNotifications(page);
      await pressButton(page, toPrefixPattern(texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL));
      await expect(page.getByText(texts.INIT_APP_NEARBY_AIRPORTS)).toBeVisible();
      await pressButton(page, /^Guadalajara/);
      await pressButton(page, toPrefixPattern(texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL));
      await page.getByLabel(texts.NATIVE_AIRPORTS_MODAL_SEARCH_PLACEHOLDER).fill('CANCUN');
      await pressButton(page, /, CUN,/);
      // Flights of tomorrow can be followed at any time of day.
      await page.getByRole('radio', { name: texts.NATIVE_FLIGHTSTATUS_TOMORROW }).click();
      await pressButton(page, new RegExp(`^${texts.NATIVE_FLIGHTSTATUS_SEARCH}$`));
      await expect(page.getByRole('heading', { name: /Guadalajara .+ Canc[uú]n/ })).toBeVisible();
      await expect(
        page.getByText(texts.NATIVE_FLIGHT_STATUS_GATE.replace('{gate}', '')).first(),
      ).toBeVisible();
      const flight = await page
        .getByText(/^QV \d+$/)
        .first()
        .innerText();
      await page.getByRole('switch').first().click();
      await expect(page.getByRole('switch').first()).toBeEnabled();
      await close(page);
      await expect(page.getByText(flight)).toBeVisible();

      // After a restart without the airline, the app shows the last known status.
      const requests = `http://localhost:${airline.port}/**`;
      await context.route(requests, (route) => route.abort());
      await page.reload();
      await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_FLIGHTSTATUS }).click();
      await expect(page.getByText(flight)).toBeVisible();
      // The phone no longer allows notifications, but the flight is still followed.
      const followed = page.getByRole('switch', {
        name: toPrefixPattern(texts.NATIVE_FLIGHT_STATUS_FOLLOWED),
      });
      await expect(followed).toBeChecked();
      await context.setOffline(true);
      await expect(page.getByText(texts.NATIVE_COMP_CONNECTIVITY_STATUS)).toBeVisible();
      await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_UNAVAILABLE)).toBeVisible();
      const lastKnown = texts.NATIVE_FLIGHT_STATUS_LAST_KNOWN.split('{')[0]!;
      await expect(page.getByText(lastKnown)).toBeVisible();

      // If the request fails, the flight stays in the list, and the user sees an error.
      await page.getByRole('switch').click();
      await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED)).toBeVisible();
      await expect(page.getByText(flight)).toBeVisible();

      await context.setOffline(false);
      await context.unroute(requests);
      await page.getByRole('link', { name: texts.NATIVE_FLIGHT_STATUS_REFRESH }).click();
      await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_UNAVAILABLE)).toHaveCount(0);
      await page.getByRole('switch').click();
      await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_ROUTE)).toBeVisible();
    });

    test('a failed search shows the reason, and an outdated response is never shown', async ({
      page,
      context,
    }) => {
      await openTab(page);
      await page.getByRole('tab', { name: texts.NATIVE_FLIGHT_STATUS_FLIGHT_NUMBER }).click();
      await searchNumber(page, '9999');
      await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_NOT_FOUND)).toBeVisible();
      await pressButton(page, texts.NATIVE_FLIGHT_STATUS_CHANGE_SEARCH);

      // The first response arrives while the second search is still waiting.
      const sendFirstResponse = await delayRequests(context, /flightNumber=110/);
      const failSecond = await delayRequests(context, /flightNumber=108/, {
        end: (route) => route.abort(),
      });
      await searchNumber(page, '110');
      await expect(page.getByRole('progressbar')).toBeVisible();
      await page.goBack();
      await searchNumber(page, '108');
      const firstResponse = page.waitForResponse(/flightNumber=110/);
      sendFirstResponse();
      await (await firstResponse).finished();
      await expect(page.getByRole('progressbar')).toBeVisible();
      failSecond();
      await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_FAILED)).toBeVisible();

      await context.unrouteAll();
      await pressButton(page, texts.NATIVE_A11Y_TRY_AGAIN);
      await expect(page.getByText('QV 108')).toBeVisible();

      // The flight is canceled while the user looks at it.
      await context.route(/flightNumber=108/, async (route) => {
        const response = await route.fetch();
        const body = (await response.text()).replace(/"status":"\w+"/, '"status":"CANCELLED"');
        await route.fulfill({ response, body });
      });
      await context.setOffline(true);
      await context.setOffline(false);
      await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_CANCELLED)).toBeVisible();
    });

    test('works by keyboard alone', async ({ page }) => {
      await openTab(page);
      const pressKeys = async (...keys: string[]) => {
        for (const key of keys) await page.keyboard.press(key);
      };
      const selectAirport = async (query: string, city: RegExp) => {
        await pressKeys('Enter');
        const search = page.getByLabel(texts.NATIVE_AIRPORTS_MODAL_SEARCH_PLACEHOLDER);
        await expect(search).toBeVisible();
        while (!(await search.evaluate((field) => field === document.activeElement))) {
          await pressKeys('Tab');
        }
        await page.keyboard.type(query);
        await expect(page.getByText(texts.NATIVE_AIRPORTS_MODAL_SEARCH)).toBeVisible();
        await pressKeys('Tab', 'Enter');
        await expect(search).toHaveCount(0);
        await expect(page.getByRole('button', { name: city })).toBeFocused();
      };
      await page.getByRole('tab', { name: texts.NATIVE_FLIGHT_STATUS_FLIGHT_NUMBER }).focus();
      await pressKeys('Tab');
      await selectAirport('mty', /Monterrey/);
      await pressKeys('Tab');
      await selectAirport('gdl', /Guadalajara/);
      await page
        .getByRole('button', { name: texts.NATIVE_FLIGHTSTATUS_SEARCH, exact: true })
        .focus();
      await pressKeys('Enter');
      await expect(page.getByRole('heading', { name: /Monterrey/ })).toBeVisible();
    });
  });
}
