import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { allowNotifications } from './allowNotifications';
import { checkInSteps } from './checkInSteps';
import { signIn, startAsGuest } from './firstStart';
import { delayRequests } from './delayRequests';
import { type Airline, expect, test } from './journey';
import { readBrowserStorage } from './browserStorage';
import { pause, pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const MEMBER = '100200302';

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, goToMissing } = checkInSteps(language);

  const openMyTrips = (page: Page) =>
    page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_MY_TRIPS }).click();

  const expectTrips = (page: Page, count: number) => {
    const name = `${texts.NATIVE_PAGETITLE_MY_TRIPS} (${count})`;
    return expect(page.getByRole('heading', { name })).toBeVisible();
  };

  /** A list with several trips has this button at its start and at its end. */
  const openForm = async (page: Page) => {
    const name = texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE;
    await page.getByRole('button', { name, exact: true }).last().click();
  };

  const searchTrip = async (page: Page, code: string) => {
    await page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE).fill(code);
    // Phone keyboards add a space after a word.
    await page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME).fill('Rivera ');
    await pressButton(page, texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  };

  const addTrip = async (page: Page, code: string) => {
    await openForm(page);
    await searchTrip(page, code);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };

  test.describe(`My trips in ${language}`, () => {
    test.use({ language });

    test('finds a trip, shows its details, and removes it', async ({ page }) => {
      await startAsGuest(page, language);
      await openMyTrips(page);
      await expectTrips(page, 0);

      await pressButton(page, texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
      await searchTrip(page, 'nadie-1');
      await expect(page.getByRole('alert')).toBeVisible();
      const code = page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE);
      await expect(code).toHaveValue('NADIE1');
      await searchTrip(page, 'CONEXI');
      await expectTrips(page, 1);

      // A double click opens the trip once, and selects no text.
      await page.getByTestId('TRIP_CONEXI').dblclick();
      expect(await page.evaluate('getSelection().toString()')).toBe('');
      await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
      await expect(page.getByText(texts.NATIVE_TERMINAL_CHANGE_DETAIL_TITLE)).toBeVisible();
      await expect(page.getByText('Ana R.')).toBeVisible();
      await expect(page.getByText(texts.NATIVE_FLIGHT_DETAIL_FARE_CLASSIC)).toBeVisible();
      await expectNoAccessibilityViolations(page);
      // A refresh that fails shows an error, and the trip stays.
      await page.route(/checkin\/pnr/, (route) => route.abort());
      await pressButton(page, texts.NATIVE_FLIGHT_STATUS_REFRESH);
      await expect(page.getByText(texts.NATIVE_UNABLE_TO_REFRESH)).toBeVisible();
      await pressButton(page, texts.NATIVE_ALERT_NO_INTERNET_CONFIRM);
      await page.getByRole('link', { name: texts.NATIVE_MY_TRIPS_REMOVE_TRIP }).click();
      await pressButton(page, texts.NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE);
      await expectTrips(page, 0);
    });
  });

  // The other tests are the same in both languages.
  if (language === 'en') continue;

  test('a link opens a trip, and its waiting lists are updated', async ({ page, context }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'LISTAS');
    await page.evaluate("location.hash = 'norvane://my_trips/LISTAS'");
    await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
    await pressButton(page, texts.NATIVE_HOME_WAITINGLIST);
    await expect(page.getByText('RIVERA/ANA')).toBeVisible();
    await pressButton(page, toPrefixPattern(texts.NATIVE_WAITINGLIST_UPGRADE));
    await expect(page.getByText('2A')).toBeVisible();
    await expectNoAccessibilityViolations(page);

    await page.route(/upgrade-list/, async (route) => {
      const response = await route.fetch();
      await route.fulfill({
        response: response,
        body: (await response.text()).replace('2A', '3C'),
      });
    });
    await context.setOffline(true);
    await context.setOffline(false);
    await expect(page.getByText('3C')).toBeVisible();
  });

  test("a traveler accepts the new time of a flight once, on the airline's web site", async ({
    page,
  }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'NUEVOH');
    await page.getByTestId('TRIP_NUEVOH').click();
    await expect(page.getByText('QV 7051')).toBeVisible();
    await expect(page.getByText(texts.NATIVE_SCHEDULE_CHANGE_DISCLAIMER_TITLE)).toHaveCount(0);
    const notice = page.getByRole('alert').filter({ hasText: texts.NATIVE_TOAST_TITLE_FOUR });
    await notice.getByRole('button', { name: texts.NATIVE_TOAST_TITLE_BUTTON }).click();
    const site = page.frameLocator('iframe');
    await site.getByRole('button', { name: 'Aceptar el nuevo horario' }).click();
    await expect(site.getByRole('heading', { name: /confirmado/ })).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
    await expect(notice).toHaveCount(0);
  });

  test('a link that starts the app scrolls to its trip at the end of the list', async ({
    page,
  }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    const codes = ['VISADO', 'PRONTO', 'SEMANA', 'ENLACE', 'CAMBIA'];
    for (const code of codes) await addTrip(page, code);
    await expect.poll(() => readBrowserStorage(page)).toContain('CAMBIA');
    await page.goto('about:blank');
    await page.goto('/#norvane://my_trips/CAMBIA');
    const trip = page.getByTestId('TRIP_CAMBIA');
    await expect(trip).toHaveAttribute('aria-expanded', 'true');
    await expect(trip).toBeInViewport({ ratio: 1 });

    // Trips close when the user opens another tab.
    const followLink = async (link: string) => {
      await page.evaluate(`location.hash = 'norvane://${link}'`);
      await pause(page);
    };
    await followLink('my_trips/VISADO');
    await followLink('my_trips/PRONTO');
    await followLink('home');
    await followLink('my_trips/PRONTO');
    const nextTrip = page.getByTestId('TRIP_PRONTO');
    await expect(nextTrip).toHaveAttribute('aria-expanded', 'true');
    await expect(nextTrip).toBeInViewport({ ratio: 1 });
  });

  test("the switch for notifications is the same in the flight's details and in Flight status", async ({
    page,
  }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'PARADA');
    const sendBagResponse = await delayRequests(page, /availableStations|statusBagNotify/);
    await page.getByTestId('TRIP_PARADA').click();
    await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
    const name = toPrefixPattern(texts.NATIVE_FLIGHT_DETAIL_NOTIFICATION_TITLE);
    const alerts = page.getByRole('switch', { name });
    const openFlightStatus = () =>
      page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_FLIGHTSTATUS }).click();
    // The phone denies notifications until the user allows them.
    await expect(page.getByText(texts.NATIVE_NOTIFICATIONS_OFF)).toBeVisible();
    await expect(alerts).not.toBeChecked({ timeout: 2000 });
    sendBagResponse();
    await alerts.click();
    await expect(page.getByText(texts.NATIVE_NOTIFICATIONS_REFUSED_TITLE)).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_OK);
    await expect(alerts).not.toBeChecked();
    await allowNotifications(page);
    await alerts.click();
    await expect(alerts).toBeChecked();
    await openFlightStatus();
    await expect(page.getByText(texts.NATIVE_FLIGHT_DETAIL_NOTIFICATION_OFF)).toBeVisible();
    await alerts.click();
    await expect(page.getByText(texts.NATIVE_FLIGHT_STATUS_ROUTE)).toBeVisible();
    await openMyTrips(page);
    await expect(alerts).not.toBeChecked();
    await alerts.click();
    await openFlightStatus();
    await expect(alerts).toBeChecked();

    // A trip whose notifications cannot be ended is not removed.
    await openMyTrips(page);
    await page.route(/notifications\/remove/, (route) => route.abort());
    await page.getByRole('link', { name: texts.NATIVE_MY_TRIPS_REMOVE_TRIP }).click();
    await pressButton(page, texts.NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE);
    await expect(page.getByText(texts.NATIVE_MY_TRIPS_REMOVE_TRIP_FAILED)).toBeVisible();
  });

  test('a member gets emails about a trip if the phone denies notifications', async ({ page }) => {
    await startAsGuest(page, language);
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
    await signIn(page, language, MEMBER);
    await openMyTrips(page);
    await page.getByTestId('TRIP_ABIERT').click();
    await page.getByRole('button', { name: texts.NATIVE_ACTIONS_LIST_VIEW }).first().click();
    const alerts = page.getByRole('switch', {
      name: toPrefixPattern(texts.NATIVE_FLIGHT_DETAIL_NOTIFICATION_TITLE),
    });
    await expect(alerts).not.toBeChecked();
    await alerts.click();
    await pressButton(page, texts.NATIVE_BUTTON_OK);
    await expect(alerts).toBeChecked();
    await expect(page.getByText(texts.NATIVE_FLIGHT_DETAIL_NOTIFICATION_EMAIL)).toBeVisible();
  });

  test('a link closes the dialog above its trip, and asks first if it has unsaved input', async ({
    page,
  }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'LISTAS');
    await openForm(page);
    const code = page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE);
    await code.fill('ESCALA');
    const link = "location.hash = 'norvane://my_trips/LISTAS'";
    await page.evaluate(link);
    await pressButton(page, texts.NATIVE_CHECK_IN_CLOSE_ALERT_CLOSE);
    await expect(code).toHaveValue('ESCALA');
    await page.evaluate(link);
    await pressButton(page, texts.NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT);
    await expect(page.getByRole('button', { name: texts.NATIVE_ACTIONS_LIST_VIEW })).toBeVisible();

    // A screen without input closes without a question.
    await page.evaluate("void NavigationService.showModal({ screen: 'PROMOTIONS' })");
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.evaluate("location.hash = 'norvane://status'");
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });

  test('standby travelers join the waiting list by checking in, one after the other', async ({
    page,
  }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'ESPERA');
    await page.getByTestId('TRIP_ESPERA').click();
    const join = async (name: string) => {
      await pressButton(page, texts.NATIVE_HOME_CHECKIN);
      await pressButton(page, texts.NATIVE_WAITINGLIST_CONTINUE_BUTTON);
      const luis = page.getByRole('checkbox', { name: 'Luis Rivera' });
      if (name === 'Ana') await luis.click();
      await accept(page);
      await expect(page.getByText(texts.NATIVE_STANDBY_RESERVATION_DISCLAIMER_TITLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_ACCEPT);
      // Check-in fills in these values for the second traveler.
      if (name === 'Ana') {
        await goToMissing(page);
        await page
          .getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER)
          .fill('5512345678');
        await page
          .getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL)
          .fill('ana@example.com');
      }
      await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
      const list = page.getByRole('link', { name: texts.NATIVE_HOME_VIEW_VIEW_STANDBY_LIST });
      await expect(list).toBeVisible();
      return list;
    };
    await join('Ana');
    await page.evaluate('NavigationService.dismissAllModals()');
    await openMyTrips(page);
    await (await join('Luis')).click();
    await expect(page.getByText('RIVERA/ANA')).toBeVisible();
    await expect(page.getByText('RIVERA/LUIS')).toBeVisible();
  });

  test("a traveler who changes flights after check-in pays on the airline's web site, and checks in again", async ({
    page,
  }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'ESCALA');
    await page.getByTestId('TRIP_ESCALA').click();
    await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
    await pressButton(page, texts.NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT);
    await expect(page.getByText(texts.NATIVE_CKN_MODAL_CC_TITLE)).toBeVisible();
    await page.getByRole('button', { name: texts.NATIVE_CKN_MODAL_CC_BUTTON }).last().click();
    const site = page.frameLocator('iframe');
    await site.getByRole('link', { name: /^Cambiar este vuelo/ }).click();
    await site.locator('a.card').last().click();
    await site.locator('#ccNumber').fill('4111111111111111');
    await site.locator('#expiryDate').fill('01/35');
    await site.locator('#securityCode').fill('123');
    await site.getByRole('button', { name: /^Confirmar el cambio/ }).click();
    await expect(site.getByRole('heading', { name: /cambiamos/ })).toBeVisible();
    await pressButton(page, texts.NATIVE_A11Y_BACK);
    // The page of the old flight is closed.
    await expect(page.getByTestId('TRIP_ESCALA')).toBeVisible();
    await expect(page.getByRole('button', { name: texts.NATIVE_HOME_CHECKIN })).toBeEnabled();
  });

  const changeFlightOnSite = async (site: Page, airline: Airline) => {
    const query = 'last-name=Rivera&pnr=ABIERT';
    await site.goto(`http://localhost:${airline.port}/es-mx/administra-tu-viaje/cambios?${query}`);
    const changeLink = site.getByRole('link', { name: 'Cambiar este vuelo' }).first();
    const { searchParams } = new URL((await changeLink.getAttribute('href'))!, site.url());
    airline.changeFlight(searchParams.get('from')!, { plan: 'cancelled' });
    await changeLink.click();
    await site.locator('a.card').last().click();
    await site.getByRole('button', { name: 'Confirmar el cambio' }).click();
    await expect(site.getByRole('heading', { name: /cambiamos/ })).toBeVisible();
  };

  test('a traveler who opens check-in is told that the flight was changed on another phone', async ({
    page,
    anotherPhone: site,
    airline,
  }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'ABIERT');
    await page.getByTestId('TRIP_ABIERT').click();
    const checkIn = page.getByRole('button', { name: texts.NATIVE_HOME_CHECKIN });
    await expect(checkIn).toBeEnabled();

    await changeFlightOnSite(site, airline);
    await checkIn.click();
    await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
    await expect(page.getByText(texts.NATIVE_STEP_GONE_LEG_TITLE)).toBeVisible();
    await pressButton(page, texts.NATIVE_STEP_GONE_LEG_CTA);
    await expect(page.getByTestId('TRIP_ABIERT')).toBeVisible();
  });

  test('a traveler is told during check-in that the flight was changed on another phone', async ({
    page,
    anotherPhone: site,
    airline,
  }) => {
    const { openCheckIn, passHazards } = checkInSteps(language);
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'ABIERT');
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_HOME }).click();
    await openCheckIn(page);
    await accept(page);
    await passHazards(page);
    const phone = page.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER);
    await goToMissing(page);
    await phone.fill('5512345678');
    await page
      .getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL)
      .fill('ana@example.com');
    await changeFlightOnSite(site, airline);
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
    await expect(page.getByText(texts.NATIVE_STEP_GONE_LEG_TITLE)).toBeVisible();
  });

  test('the focus moves to an added trip, and next to a removed one', async ({ page }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    for (const code of ['SEMANA', 'CONEXI', 'VAYVEN', 'MUNDOS']) await addTrip(page, code);
    const addedTrip = page.getByTestId('TRIP_MUNDOS');
    await expect(addedTrip).toBeFocused();

    // When two trips are open, the page scrolls to the one that was opened last.
    await page.getByTestId('TRIP_VAYVEN').press('Enter');
    await addedTrip.press('Enter');
    await expect.poll(async () => (await addedTrip.boundingBox())?.y).toBeCloseTo(100, -1);

    await page.getByRole('link', { name: texts.NATIVE_MY_TRIPS_REMOVE_TRIP }).last().press('Enter');
    await pressButton(page, texts.NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE);
    await expectTrips(page, 3);
    await expect(page.getByTestId('TRIP_CONEXI')).toBeFocused();
  });

  test('a cached image is visible although it loads before its tab opens', async ({ page }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await addTrip(page, 'VISADO');
    await expect.poll(() => readBrowserStorage(page)).toContain('VISADO');
    await page.reload();
    const image = page.locator('[data-testid=TRIP_VISADO] div:has(> div > img)');
    await image.waitFor({ state: 'attached' });
    await openMyTrips(page);
    await expect(image).toHaveCSS('opacity', '1');
  });

  test('past trips are in a list of their own, and can be removed', async ({ page }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await openForm(page);
    await searchTrip(page, 'LLEGAD');
    await expect(page.getByText('#LLEGAD')).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
    await expectTrips(page, 0);
    await pressButton(page, `${texts.NATIVE_VIEW_PREVIOUS_TRIPS} (1)`);
    await expect(page.getByText('#LLEGAD')).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
    await page.evaluate("location.hash = 'norvane://my_trips/LLEGAD'");
    await expect(page.getByText('#LLEGAD')).toBeVisible();
    await expectNoAccessibilityViolations(page);
    await pressButton(page, `${texts.NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE} LLEGAD`);
    await pressButton(page, texts.NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE);
    await expectTrips(page, 0);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });

  test('a trip that a member adds is on all of their devices, and opens offline', async ({
    page,
    context,
    anotherPhone,
  }) => {
    await startAsGuest(page, language);
    await page.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
    await signIn(page, language, MEMBER);
    await openMyTrips(page);
    await expect(page.getByTestId('TRIP_ABIERT')).toBeVisible();
    await addTrip(page, 'SEXTET');
    const memberTrips = 'store.getState().profile.myTrips.map((trip) => trip.pnrCode)';
    expect(await page.evaluate(memberTrips)).toContain('SEXTET');

    await startAsGuest(anotherPhone, language);
    await anotherPhone.getByRole('tab', { name: texts.NATIVE_TAB_LABEL_PROFILE }).click();
    await signIn(anotherPhone, language, MEMBER);
    await openMyTrips(anotherPhone);
    await expect(anotherPhone.getByTestId('TRIP_SEXTET')).toBeVisible();
    // The link loads the list again, because the trip was added after the last time.
    await addTrip(page, 'VAYVEN');
    await anotherPhone.evaluate("location.hash = 'norvane://my_trips/VAYVEN'");
    await expect(anotherPhone.getByTestId('TRIP_VAYVEN')).toHaveAttribute('aria-expanded', 'true');

    await context.setOffline(true);
    await page.getByTestId('TRIP_ABIERT').click();
    await pressButton(page, texts.NATIVE_HOME_CHECKIN);
    const notice = page.getByRole('heading', { name: texts.NATIVE_ALERT_NO_INTERNET_TITLE });
    await expect(notice).toBeVisible();

    // The second tap of a double tap must reach neither the button that appears under the finger
    // nor the one below the dialog.
    const checkIn = page.getByRole('button', { name: texts.NATIVE_HOME_CHECKIN, exact: true });
    const confirm = page.getByRole('button', { name: texts.NATIVE_ALERT_NO_INTERNET_CONFIRM });
    const [checkInBox, confirmBox] = [
      (await checkIn.boundingBox())!,
      (await confirm.boundingBox())!,
    ];
    await confirm.click();
    const { width, height } = page.viewportSize()!;
    await page.setViewportSize({
      width,
      height: Math.round(height + 2 * (checkInBox.y - confirmBox.y)),
    });
    await checkIn.dblclick();
    await expect(notice).toBeVisible();
    await confirm.dblclick();
    await expect(notice).toBeHidden();
  });

  test('a member number or a ticket number finds trips, too', async ({ page }) => {
    await startAsGuest(page, language);
    await openMyTrips(page);
    await pressButton(page, texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
    await page.getByRole('tab', { name: texts.NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_ALTIVA }).click();
    await page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_TICKET_NUMBER).fill(MEMBER);
    const lastName = page.getByLabel(texts.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME);
    await lastName.fill('Rivera');
    await lastName.press('Enter');
    await expect(page.getByTestId('TRIP_ABIERT')).toBeVisible();

    const ticket = await page.evaluate<string>(
      `store.getState().tripsCollection[0].getPNRByIndex(0).carts.getAllCarts()[0]
        .getAllTravelers().first().ticketNumber`,
    );
    await addTrip(page, ticket);
  });
}
