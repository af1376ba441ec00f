import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { scanBoardingCode } from './boardingCode';
import { checkInSteps } from './checkInSteps';
import { continueAsGuest, completeFirstStart } from './firstStart';
import { expect, test } from './journey';
import { acceptTerms, fillInCard } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const HOUR = 3_600_000;
const SITE_LABELS = {
  es: { link: 'in Spanish', from: 'De', to: 'A', adults: 'Adultos', date: 'Fecha' },
  en: { link: 'in English', from: 'From', to: 'To', adults: 'Adults', date: 'Date' },
};
const TRAVELERS = [
  { first: 'Eva', last: 'Sol', born: '1990-05-05', gender: 'TRANSACT_PAX_FEMALE' },
  { first: 'Hugo', last: 'Paz', born: '1988-02-03', gender: 'TRANSACT_PAX_MALE' },
] as const;
const FIELDS = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

interface Trip {
  code: string;
  flight: string;
  segment: string;
  departsAt: Date;
  /** Announced on the day of travel: the new departure time, as the app shows it, and the gate. */
  newTime?: string;
  gate?: string;
}

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, passHazards, goToMissing } = checkInSteps(language);

  const fill = (page: Page, key: keyof typeof texts, text: string) =>
    page.getByLabel(texts[key], { exact: true }).fill(text);

  /** Books the last flight of tomorrow on the airline's web site. */
  const book = async (page: Page, airline: string): Promise<Trip> => {
    const site = SITE_LABELS[language];
    // The airport's time is six hours behind UTC.
    const tomorrow = new Date(Date.now() + 18 * HOUR).toISOString().slice(0, 10);
    await page.goto(airline);
    await page.getByRole('link', { name: site.link }).click();
    await page.getByRole('combobox', { name: site.from, exact: true }).selectOption('MEX');
    await page.getByRole('combobox', { name: site.to, exact: true }).selectOption('CUN');
    await page.getByRole('combobox', { name: site.adults }).selectOption('2');
    await page.getByLabel(site.date).fill(tomorrow);
    await page.getByRole('button').click();
    await page.getByRole('link').last().click();
    for (const [index, { first, last, born }] of TRAVELERS.entries()) {
      await page.locator(`#firstName${index + 1}`).fill(first);
      await page.locator(`#lastName${index + 1}`).fill(last);
      await page.locator(`#dateOfBirth${index + 1}`).fill(born);
    }
    await page.locator('#email').fill('eva@example.com');
    await page.locator('#ccNumber').fill('4111111111111111');
    await page.locator('#expiryDate').fill('01/35');
    await page.locator('#securityCode').fill('123');
    await page.getByRole('button').click();

    const code = await page.locator('code').innerText();
    const confirmation = await page.locator('main').innerText();
    // The time is "20:00" or "8:00 pm".
    const [, hour, minute, half] = /(\d+):(\d\d)(?: ([ap]m))? – /.exec(confirmation)!;
    const hours = half ? (Number(hour) % 12) + (half === 'pm' ? 12 : 0) : Number(hour);
    const time = `${String(hours).padStart(2, '0')}:${minute}`;
    return {
      code,
      segment: `MEX_CUN_QV_${tomorrow}_${time.replace(':', '')}`,
      flight: /QV \d+/.exec(confirmation)![0],
      departsAt: new Date(`${tomorrow}T${time}:00-06:00`),
    };
  };

  const openTab = (page: Page, key: 'HOME' | 'MY_TRIPS' | 'FLIGHTSTATUS') =>
    page.getByRole('tab', { name: texts[`NATIVE_TAB_LABEL_${key}`] }).click();

  const formatDeparture = ({ departsAt, newTime }: Trip) =>
    newTime ??
    departsAt
      .toLocaleTimeString(language === 'en' ? 'en-US' : 'es-MX', {
        timeZone: 'America/Mexico_City',
        hour: 'numeric',
        minute: '2-digit',
        hour12: language === 'en',
      })
      .toLowerCase()
      .replace(/\s/g, ' ');

  const expectTrip = async (page: Page, trip: Trip, seats: string[]) => {
    const route = page.getByRole('img', { name: formatDeparture(trip) });
    await expect(route.filter({ hasText: 'MEX' }).filter({ hasText: 'CUN' }).first()).toBeVisible();
    for (const text of [trip.code, seats.join(', '), trip.gate]) {
      if (text) await expect(page.getByText(text).first()).toBeVisible();
    }
  };

  const expectTripEverywhere = async (page: Page, trip: Trip, seats: string[]) => {
    await openTab(page, 'HOME');
    await expectTrip(page, trip, seats);
    await expect(page.getByText(trip.flight).first()).toBeVisible();
    await openTab(page, 'MY_TRIPS');
    const card = page.getByTestId(`TRIP_${trip.code}`);
    const more = page.getByRole('button', { name: texts.NATIVE_ACTIONS_LIST_VIEW, exact: true });
    const travelerName = page.getByText('Eva S.');
    // The tab opens in its last state: the list, an open trip, or its flight.
    await expect(card.or(travelerName).first()).toBeVisible();
    if (await travelerName.isHidden()) {
      if (await more.isHidden()) await card.click();
      await expectTrip(page, trip, seats);
      await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
    }
    await expect(travelerName).toBeVisible();
    await expectTrip(page, trip, seats);
  };

  const readStatus = async (page: Page, trip: Trip): Promise<Trip> => {
    await openTab(page, 'FLIGHTSTATUS');
    // The tab first lists the flights that the user follows.
    await expect(page.getByRole('img', { name: trip.flight })).toBeVisible();
    await pressButton(page, texts.NATIVE_FLIGHT_STATUS_FIND_NEW_FLIGHT);
    await page.getByRole('tab', { name: texts.NATIVE_FLIGHT_STATUS_FLIGHT_NUMBER }).click();
    await page
      .getByLabel(texts.NATIVE_FLIGHTSTATUS_FLIGHT_NUMBER, { exact: true })
      .fill(trip.flight.slice(3));
    await pressButton(page, texts.NATIVE_FLIGHTSTATUS_SEARCH);
    const label = await page.getByRole('img', { name: trip.flight }).getAttribute('aria-label');
    await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
    const [, gate] = new RegExp(texts.NATIVE_FLIGHT_STATUS_GATE.replace('{gate}', '(\\w+)')).exec(
      label!,
    )!;
    return { ...trip, gate, newTime: /\d+:\d\d( [ap]m)?/.exec(label!)![0] };
  };

  const fillInTraveler = async (
    page: Page,
    { first, last, gender }: (typeof TRAVELERS)[number],
  ) => {
    await expect(page.getByRole('heading', { name: `${first} ${last}` })).toBeVisible();
    await goToMissing(page);
    await page.getByRole('radio', { name: texts[gender], exact: true }).click();
    await fill(page, `${FIELDS}CONTACT_NUMBER`, '5512345678');
    if (language === 'en') {
      // The United States market asks whether the traveler lives there.
      await goToMissing(page);
      await page
        .getByRole('radio', { name: texts.NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA })
        .click();
    }
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  };

  const selectSeat = async (page: Page, code: string): Promise<number> => {
    const seat = page.getByRole('button', { name: new RegExp(`^${code}, `) });
    const label = (await seat.getAttribute('aria-label')) ?? '';
    const selectButton = page.getByRole('button', {
      name: toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT),
    });
    // While the map scrolls, a press only stops it.
    await expect(async () => {
      if (!(await selectButton.isVisible())) await seat.click();
      await expect(selectButton).toBeVisible({ timeout: 3000 });
    }).toPass();
    await selectButton.click();
    return parsePrice(label);
  };

  const parsePrice = (text: string): number =>
    Number(/\$([\d,.]+)/.exec(text)?.[1]?.replace(',', '') ?? 0);

  test.describe(`The day of travel in ${language}`, () => {
    test.use({ language });

    test('shows the same flight data on all screens, from the booking to the gate', async ({
      page,
      context,
      airline,
    }) => {
      const trip = await book(page, `http://localhost:${airline.port}`);
      // Flights are delayed at random, unless the plan says otherwise.
      airline.changeFlight(trip.segment, { plan: 'as-planned' });
      await completeFirstStart(page, language);
      await continueAsGuest(page, language);
      await openTab(page, 'MY_TRIPS');
      await pressButton(page, texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
      await fill(page, 'NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE', trip.code);
      await fill(page, 'NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME', 'Sol');
      await pressButton(page, texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
      await expect(page.getByTestId(`TRIP_${trip.code}`)).toBeVisible();
      await expectTripEverywhere(page, trip, []);

      await openTab(page, 'HOME');
      await pressButton(page, new RegExp(texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN));
      await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
      await accept(page);
      await passHazards(page);
      for (const traveler of TRAVELERS) await fillInTraveler(page, traveler);

      // From here on, each step and the receipt show the same total.
      await expect(page.getByText(texts.NATIVE_SECURE_YOUR_SEAT)).toBeVisible();
      await pressButton(page, texts.NATIVE_BOOKING_SELECT_SEAT);
      let total = await selectSeat(page, '9A');
      total += await selectSeat(page, '16A');
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      const bag = page.getByRole('checkbox').first();
      total += parsePrice(await bag.innerText());
      await bag.click();
      const expectSum = () =>
        expect(page.getByText(`$${total.toLocaleString('en-US')}`).last()).toBeVisible();
      await expectSum();
      const extras = page.getByRole('heading', {
        name: texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS,
        exact: true,
      });
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await expect(extras).toBeVisible();
      await expectSum();

      // The bag stays in the cart when the user goes back and selects another seat.
      await page.goBack();
      await expect(bag).toBeChecked();
      await page.goBack();
      await page.getByRole('tab', { name: /^Hugo/ }).click();
      await selectSeat(page, '25A');
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      await expect(bag).toBeChecked();
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await expect(extras).toBeVisible();
      await expectSum();
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);

      await fillInCard(page, language);
      await acceptTerms(page, language);
      await expectSum();
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_READY)).toBeVisible();
      await expectTrip(page, trip, ['9A', '25A']);
      await page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_DETAILS).click();
      await expectSum();
      await page.goBack();

      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      const scanned = await scanBoardingCode(page);
      expect(scanned).toMatchObject({ pnr: trip.code, name: 'SOL/EVA', seat: '009A' });
      await pressButton(page, 'Hugo');
      await expect(page.getByText('25A', { exact: true })).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);

      // A free seat belongs to the traveler, too, after it was changed.
      await expectTripEverywhere(page, trip, ['9A', '25A']);
      await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
      await page.getByRole('tab', { name: /^Hugo/ }).click();
      await selectSeat(page, '23A');
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      await expect(
        page.getByRole('heading', {
          name: texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS,
          exact: true,
        }),
      ).toBeVisible();
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await expectTrip(page, trip, ['9A', '23A']);
      await pressButton(page, texts.NATIVE_CHECKIN_CONFIRMATION_DONE);
      await expectTripEverywhere(page, trip, ['9A', '23A']);

      // On the day of travel, the flight is delayed, and its gate changes.
      const fourHoursBefore = new Date(trip.departsAt.getTime() - 4 * HOUR);
      airline.setTime(fourHoursBefore);
      await page.clock.setSystemTime(fourHoursBefore);
      const planned = await readStatus(page, trip);
      await openTab(page, 'HOME');
      await expectTrip(page, planned, ['9A', '23A']);
      airline.changeFlight(trip.segment, { gate: 'Z99', plan: 'delayed' });
      await page.clock.setSystemTime(new Date(fourHoursBefore.getTime() + HOUR / 4));
      const lateTrip = await readStatus(page, trip);
      expect(lateTrip.gate).toBe('Z99');
      expect(lateTrip.newTime).not.toBe(planned.newTime);
      await expectTripEverywhere(page, lateTrip, ['9A', '23A']);
      await openTab(page, 'HOME');
      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      for (const text of [lateTrip.newTime!, 'Z99', '9A'])
        await expect(page.getByText(text, { exact: true }).first()).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);

      // Three hours before the departure, the phone is offline.
      await context.setOffline(true);
      await page.clock.setSystemTime(new Date(trip.departsAt.getTime() - 3 * HOUR));
      await openTab(page, 'HOME');
      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      await pressButton(page, 'Hugo');
      await expect(async () => {
        expect(await scanBoardingCode(page)).toMatchObject({ name: 'PAZ/HUGO', seat: '023A' });
      }).toPass();
    });
  });
}
