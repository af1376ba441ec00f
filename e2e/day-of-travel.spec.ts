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
const SITE = {
  es: { link: 'in Spanish', from: 'De', to: 'A', adults: 'Adultos', date: 'Fecha' },
  en: { link: 'in English', from: 'From', to: 'To', adults: 'Adults', date: 'Date' },
};
const PEOPLE = [
  { first: 'Eva', last: 'Sol', born: '1990-05-05', gender: 'TRANSACT_PAX_FEMALE' },
  { first: 'Hugo', last: 'Paz', born: '1988-02-03', gender: 'TRANSACT_PAX_MALE' },
] as const;
const FIELDS = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

interface Trip {
  code: string;
  flight: string;
  segment: string;
  departsAt: Date;
  /** What the airline tells on the day: the new time, as the app writes it, and the gate. */
  newTime?: string;
  gate?: string;
}

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, passHazards, goToMissing } = checkInSteps(language);

  const fill = (page: Page, key: keyof typeof texts, text: string) =>
    page.getByLabel(texts[key], { exact: true }).fill(text);

  /** The last flight of tomorrow, on the web site to which the page of the airline leads. */
  const book = async (page: Page, airline: string): Promise<Trip> => {
    const site = SITE[language];
    // At the airport it is six hours earlier than in Greenwich.
    const tomorrow = new Date(Date.now() + 18 * HOUR).toISOString().slice(0, 10);
    await page.goto(airline);
    await page.getByRole('link', { name: site.link }).click();
    await page.getByRole('combobox', { name: site.from, exact: true }).selectOption('MEX');
    await page.getByRole('combobox', { name: site.to, exact: true }).selectOption('CUN');
    await page.getByRole('combobox', { name: site.adults }).selectOption('2');
    await page.getByLabel(site.date).fill(tomorrow);
    await page.getByRole('button').click();
    await page.getByRole('link').last().click();
    for (const [index, { first, last, born }] of PEOPLE.entries()) {
      await page.locator(`#firstName${index + 1}`).fill(first);
      await page.locator(`#lastName${index + 1}`).fill(last);
      await page.locator(`#dateOfBirth${index + 1}`).fill(born);
    }
    await page.locator('#email').fill('eva@example.com');
    await page.locator('#ccNumber').fill('4111111111111111');
    await page.locator('#expiryDate').fill('2035-01');
    await page.locator('#securityCode').fill('123');
    await page.getByRole('button').click();

    const code = await page.locator('code').innerText();
    const told = await page.locator('main').innerText();
    // "20:00", or "8:00 pm".
    const [, hour, minute, half] = /(\d+):(\d\d)(?: ([ap]m))? – /.exec(told)!;
    const hours = half ? (Number(hour) % 12) + (half === 'pm' ? 12 : 0) : Number(hour);
    const time = `${String(hours).padStart(2, '0')}:${minute}`;
    return {
      code,
      segment: `MEX_CUN_QV_${tomorrow}_${time.replace(':', '')}`,
      flight: /QV \d+/.exec(told)![0],
      departsAt: new Date(`${tomorrow}T${time}:00-06:00`),
    };
  };

  const openTab = (page: Page, key: 'HOME' | 'MY_TRIPS' | 'FLIGHTSTATUS') =>
    page.getByRole('tab', { name: texts[`NATIVE_TAB_LABEL_${key}`] }).click();

  /** As the app writes it: "20:00", or "8:00 pm". */
  const writeTime = ({ departsAt, newTime }: Trip) =>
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

  /** The screen in view tells when which flight leaves, and who sits where. */
  const expectTrip = async (page: Page, trip: Trip, seats: string[]) => {
    const way = page.getByRole('img', { name: writeTime(trip) });
    await expect(way.filter({ hasText: 'MEX' }).filter({ hasText: 'CUN' }).first()).toBeVisible();
    for (const fact of [trip.code, seats.join(', '), trip.gate]) {
      if (fact) await expect(page.getByText(fact).first()).toBeVisible();
    }
  };

  const expectTripEverywhere = async (page: Page, trip: Trip, seats: string[]) => {
    await openTab(page, 'HOME');
    await expectTrip(page, trip, seats);
    await expect(page.getByText(trip.flight).first()).toBeVisible();
    await openTab(page, 'MY_TRIPS');
    const card = page.getByTestId(`TRIP_${trip.code}`);
    const more = page.getByRole('button', { name: texts.NATIVE_ACTIONS_LIST_VIEW, exact: true });
    const people = page.getByText('Eva S.');
    // The tab opens as it was left: with the list, an open trip or its flight.
    await expect(card.or(people).first()).toBeVisible();
    if (await people.isHidden()) {
      if (await more.isHidden()) await card.click();
      await expectTrip(page, trip, seats);
      await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
    }
    await expect(people).toBeVisible();
    await expectTrip(page, trip, seats);
  };

  /** The new time and the gate, as the search for a flight tells them. */
  const readStatus = async (page: Page, trip: Trip): Promise<Trip> => {
    await openTab(page, 'FLIGHTSTATUS');
    // The tab shows the flights that one follows, this one among them.
    await expect(page.getByRole('img', { name: trip.flight })).toBeVisible();
    await pressButton(page, texts.NATIVE_FLIGHT_STATUS_FIND_NEW_FLIGHT);
    await page.getByRole('tab', { name: texts.NATIVE_FLIGHT_STATUS_FLIGHT_NUMBER }).click();
    await page
      .getByLabel(texts.NATIVE_FLIGHTSTATUS_FLIGHT_NUMBER, { exact: true })
      .fill(trip.flight.slice(3));
    await pressButton(page, texts.NATIVE_FLIGHTSTATUS_SEARCH);
    const told = await page.getByRole('img', { name: trip.flight }).getAttribute('aria-label');
    await pressButton(page, texts.NATIVE_BUTTON_CLOSE);
    const [, gate] = new RegExp(texts.NATIVE_FLIGHT_STATUS_GATE.replace('{gate}', '(\\w+)')).exec(
      told!,
    )!;
    return { ...trip, gate, newTime: /\d+:\d\d( [ap]m)?/.exec(told!)![0] };
  };

  const introduce = async (page: Page, { first, last, gender }: (typeof PEOPLE)[number]) => {
    await expect(page.getByRole('heading', { name: `${first} ${last}` })).toBeVisible();
    await goToMissing(page);
    await page.getByRole('radio', { name: texts[gender], exact: true }).click();
    await fill(page, `${FIELDS}CONTACT_NUMBER`, '5512345678');
    if (language === 'en' && first === PEOPLE[0]!.first) {
      // The market of the United States asks once for a family who lives there.
      await goToMissing(page);
      await page
        .getByRole('radio', { name: texts.NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA })
        .click();
    }
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  };

  /** Answers what the seat costs. */
  const takeSeat = async (page: Page, code: string): Promise<number> => {
    const seat = page.getByRole('button', { name: new RegExp(`^${code}, `) });
    const told = (await seat.getAttribute('aria-label')) ?? '';
    const take = page.getByRole('button', {
      name: toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT),
    });
    // A press while the map still scrolls stops it, and opens nothing.
    await expect(async () => {
      if (!(await take.isVisible())) await seat.click();
      await expect(take).toBeVisible({ timeout: 3000 });
    }).toPass();
    await take.click();
    return priceIn(told);
  };

  const priceIn = (text: string): number =>
    Number(/\$([\d,.]+)/.exec(text)?.[1]?.replace(',', '') ?? 0);

  test.describe(`The day of travel in ${language}`, () => {
    test.use({ language });

    test('leads from the booking to the gate, and is told the same way everywhere', async ({
      page,
      context,
      airline,
    }) => {
      const trip = await book(page, `http://localhost:${airline.port}`);
      // Some flights are late by chance.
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
      for (const person of PEOPLE) await introduce(page, person);

      // Every step from here on asks for the same sum, and so does the receipt.
      await expect(page.getByText(texts.NATIVE_SECURE_YOUR_SEAT)).toBeVisible();
      await pressButton(page, texts.NATIVE_BOOKING_SELECT_SEAT);
      let sum = await takeSeat(page, '9A');
      sum += await takeSeat(page, '16A');
      await expectNoAccessibilityViolations(page);
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      const bag = page.getByRole('checkbox').first();
      sum += priceIn(await bag.innerText());
      await bag.click();
      const expectSum = () =>
        expect(page.getByText(`$${sum.toLocaleString('en-US')}`).last()).toBeVisible();
      await expectSum();
      const extras = page.getByRole('heading', {
        name: texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS,
        exact: true,
      });
      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await expect(extras).toBeVisible();
      await expectSum();

      // Who goes back for another seat keeps the bag.
      await page.goBack();
      await expect(bag).toBeChecked();
      await page.goBack();
      await page.getByRole('tab', { name: /^Hugo/ }).click();
      await takeSeat(page, '25A');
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

      await pressButton(page, texts.NATIVE_TIMATIC_VIEW_BOARDING_PASS);
      const scanned = await scanBoardingCode(page);
      expect(scanned).toMatchObject({ pnr: trip.code, name: 'SOL/EVA', seat: '009A' });
      await pressButton(page, 'Hugo');
      await expect(page.getByText('25A', { exact: true })).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);

      // A seat that costs nothing is the traveller's own too, once it was changed.
      await expectTripEverywhere(page, trip, ['9A', '25A']);
      await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
      await page.getByRole('tab', { name: /^Hugo/ }).click();
      await takeSeat(page, '23A');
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

      // On the day the flight is late, and leaves from another gate.
      const fourHoursBefore = new Date(trip.departsAt.getTime() - 4 * HOUR);
      airline.setTime(fourHoursBefore);
      await page.clock.setSystemTime(fourHoursBefore);
      const planned = await readStatus(page, trip);
      await openTab(page, 'HOME');
      await expectTrip(page, planned, ['9A', '23A']);
      airline.changeFlight(trip.segment, { gate: 'Z99', plan: 'delayed' });
      await page.clock.setSystemTime(new Date(fourHoursBefore.getTime() + HOUR / 4));
      const late = await readStatus(page, trip);
      expect(late.gate).toBe('Z99');
      expect(late.newTime).not.toBe(planned.newTime);
      await expectTripEverywhere(page, late, ['9A', '23A']);
      await openTab(page, 'HOME');
      await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
      for (const fact of [late.newTime!, 'Z99', '9A'])
        await expect(page.getByText(fact, { exact: true }).first()).toBeVisible();
      await pressButton(page, texts.NATIVE_BUTTON_CLOSE);

      // Three hours before it leaves, in the queue for security, without a network.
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
