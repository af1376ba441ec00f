import type { Page } from '@playwright/test';

import { errorMessages } from '../backend/content/errorMessages';
import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { scanBoardingCode } from './boardingCode';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { checkInSteps } from './checkInSteps';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { readBrowserStorage } from './browserStorage';
import { acceptTerms, fillInCard, selectCardPayment } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const MEMBER = '100200302';
/** Below a name, without the code of a seat. */
const NO_SEAT = /\.\$0/;

/** What the airline answers when the points were spent elsewhere meanwhile. */
const TOO_FEW_POINTS = {
  _meta: { class: 'Error' },
  code: '22111311',
  msg: 'The member does not have enough points.',
  actionable: 'FIX',
  isFatal: false,
};

/** Adds a trip that leaves after all others of the phone, and opens its first flight. */
const openLastTrip = async (page: Page, language: keyof typeof translations, code: string) => {
  await addTrip(page, language, code);
  await page.evaluate(`location.hash = 'norvane://my_trips/${code}'`);
  // The others are open already.
  await expect(page.getByTestId(`TRIP_${code}`)).toHaveAttribute('aria-expanded', 'true');
  const more = translations[language].NATIVE_ACTIONS_LIST_VIEW;
  await page.getByRole('button', { name: more }).last().click();
};

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, passHazards, goToMissing } = checkInSteps(language);

  /** From the trip to the map, past the offer of a better cabin. */
  const openSeats = async (page: Page, code: string) => {
    await page.evaluate(`location.hash = 'norvane://my_trips/${code}'`);
    await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
    await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
    await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
  };

  const take = async (page: Page, seat: string, withPoints = false) => {
    await pressButton(page, new RegExp(`^${seat}, `));
    if (withPoints) await page.getByRole('radio').last().click();
    await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  };

  const expectSeats = async (page: Page, seats: Record<string, string | RegExp>) => {
    for (const [name, text] of Object.entries(seats)) {
      await expect(page.getByRole('tab', { name: toPrefixPattern(name) })).toContainText(text);
    }
  };

  /** From the question who checks in to the pass, past a map on which only the front has seats. */
  const boardUpFront = async (page: Page) => {
    await page.getByRole('checkbox', { name: 'Luis Rivera' }).click();
    await accept(page);
    await passHazards(page);
    const phone = texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER;
    await goToMissing(page);
    await page.getByLabel(phone).fill('5512345678');
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
    await take(page, '2A');
    await expect(page.getByRole('button', { name: /^16A, / })).toHaveCount(0);
    await expectSeats(page, { Ana: '2A $0' });
    await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
    await expect(page.getByRole('heading', { name: 'Ana Rivera' })).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
    await pressButton(page, texts.NATIVE_HOME_VIEW_BOARDING_PASS);
    expect(await scanBoardingCode(page)).toMatchObject({ pnr: 'LIGERA', seat: '002A', cabin: 'F' });
  };

  /** Days before check-in opens a seat in front leads to the same offer, and the map to the seats there. */
  const buyFromTheMap = async (page: Page) => {
    await openLastTrip(page, language, 'SEMANA');
    await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
    await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
    await take(page, '16A');
    await pressButton(page, /^2A, /);
    await page.getByRole('checkbox').last().click();
    await pressButton(
      page,
      texts.NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION_CONTINUE_CTA,
    );
    await fillInCard(page, language);
    await page.getByLabel(texts.NATIVE_ADD_CARD_STREET_LABEL).fill('1 Ocean Drive');
    await page.getByLabel(texts.NATIVE_ADD_CARD_STREET_NUMBER_LABEL, { exact: true }).fill('S/N');
    await page.getByLabel(texts.NATIVE_ADD_CARD_CITY_LABEL).fill('Miami');
    await page.getByLabel(texts.NATIVE_ADD_CARD_ZIP_CODE_LABEL).fill('33139');
    await page
      .getByRole('button', { name: toPrefixPattern(texts.NATIVE_ADD_CARD_STATE_LABEL) })
      .click();
    await page.getByRole('radio', { name: 'Florida' }).click();
    await page.getByLabel(texts.NATIVE_ADD_CARD_EMAIL_LABEL).fill('ana@example.com');
    await page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER).fill('3055550123');
    await acceptTerms(page, language);
    await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
    await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
    await pressButton(page, texts.NATIVE_UPGRADE_CONFIRMATION_DONE);
    await take(page, '2A');
    await expect(page.getByRole('button', { name: /^16A, / })).toHaveCount(0);
    await expectSeats(page, { Ana: '2A $0' });
  };

  /** On a Basic fare a seat in front brings everybody a better one: declined, taken, and given back. */
  const changeFare = async (page: Page) => {
    await openLastTrip(page, language, 'MEJORA');
    await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
    await take(page, '16A');
    const front = page.getByRole('button', { name: /^2A, / });
    await front.click();
    await page.getByText(texts.TRANSACT_SEATMAP_CHOOSE_NEW).click();
    await expectSeats(page, { Ana: '16A' });
    await front.click();
    const total = await page.getByRole('alertdialog').getByText(/^\$/).last().textContent();
    await pressButton(page, texts.TRANSACT_CONFIRM);
    await expectSeats(page, { Ana: NO_SEAT, Luis: '2A $0' });
    await expect(page.getByText(total!).first()).toBeVisible();
    // Ana's turn has come: a seat of Luis opens by his name.
    await page.getByRole('tab', { name: /^Luis/ }).click();
    await pressButton(page, texts.NATIVE_OVERLAY_SEATINFO_COMP_REMOVE);
    await page.getByRole('alertdialog').getByRole('button').first().click();
    await expect(page.getByRole('button', { name: /^16A, / })).toBeVisible();
  };

  test.describe(`seats of a booked trip in ${language}`, () => {
    test.use({ language });

    test('three on a connection pay with points, with money and not at all', async ({ page }) => {
      await openWelcome(page, language);
      const signedIn = page.waitForResponse(/profile\/sign-in/);
      await signIn(page, language, MEMBER);
      const session = await signedIn;
      const { balance } = (await session.json()).userProfile.account;
      await expect(page.getByRole('tab')).toHaveCount(5);
      await addTrip(page, language, 'ENLACE');
      await openSeats(page, 'ENLACE');

      // Ana's level gives her the seat, though the trip was booked without her number.
      await take(page, '9A');
      await take(page, '11A', true);
      await take(page, '11B');
      const onFirst = { Ana: '9A $0', Luis: '11A', Rosa: '11B $' };
      await expectSeats(page, onFirst);
      await expectNoAccessibilityViolations(page);
      const total = page.getByText(/^\$[\d,.]+\s\w{3}\s\+\s[\d,]+\s/).first();
      const due = (await total.textContent()) ?? '';
      const [money, points] = due.split('+').map((part) => Number(part.replace(/[^\d.]/g, '')));
      expect(money).toBeGreaterThan(0);
      expect(points).toBeGreaterThan(0);
      await pressButton(page, texts.NATIVE_A11Y_CART);
      const summary = page.getByRole('dialog', { name: texts.NATIVE_SHOPPING_CART_TITLE });
      await expect(summary).toContainText(points!.toLocaleString('en'));
      await page.keyboard.press('Escape');

      // Back from the second flight, and on again: everybody still sits where they were.
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_NEXT_FLIGHT);
      await take(page, '16A');
      await page.goBack();
      await expectSeats(page, onFirst);
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_NEXT_FLIGHT);
      await expectSeats(page, { Ana: '16A' });

      // Somebody else is faster than Rosa.
      await take(page, '23A');
      await take(page, '20D');
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      await expect(page.getByText(texts.NATIVE_SEATS_WARNING_NOT_AVAILABLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA);
      await expectSeats(page, { Luis: '23A', Rosa: NO_SEAT });
      await expect(page.getByRole('button', { name: /^20D, / })).toHaveCount(0);
      await take(page, '25A');

      // A save that the airline refuses says so, and loses nothing.
      await page.route(
        /manage\/carts/,
        (route) => route.fulfill({ status: 409, json: TOO_FEW_POINTS }),
        {
          times: 1,
        },
      );
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      const reason = errorMessages('22111311', language)[0]!.errorMessage.copy;
      await expect(page.getByText(reason)).toBeVisible();
      await page.keyboard.press('Escape');
      await expect(page.getByText(reason)).toHaveCount(0);
      await expectSeats(page, { Ana: '16A', Luis: '23A', Rosa: '25A' });
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);

      await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
      await selectCardPayment(page, language);
      await page.getByRole('radio').first().click();
      await page.getByLabel(texts.NATIVE_PAYMENT_FORM_INPUT_CVC).last().fill('123');
      await acceptTerms(page, language);
      // The checkout writes cents, whether there are some or not.
      const price = page.getByText(due.replace(/^\$[\d,]+(?=\s)/, '$&.00'));
      await expect(price).toBeVisible();
      const charged = page.waitForResponse(/purchase-order/);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      const { cartConfirmation } = await (await charged).json();
      expect(cartConfirmation._meta.total.currency.total).toBe(money);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
      const { userProfile } = await (await page.request.fetch(session.request())).json();
      expect(userProfile.account.balance).toBe(balance - points!);
      await page.getByRole('link', { name: texts.NATIVE_CHECKIN_CONFIRMATION_DETAILS }).click();
      // Above the receipt, and below it.
      await expect(price.filter({ visible: true })).toHaveCount(2);
    });

    test('a better cabin is offered, chosen and paid, and seats its travellers there', async ({
      page,
    }) => {
      await startAsGuest(page, language);
      await addTrip(page, language, 'LIGERA');
      await page.evaluate(`location.hash = 'norvane://my_trips/LIGERA'`);
      await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
      await pressButton(page, texts.NATIVE_HOME_CHECKIN);
      await pressButton(page, texts.NATIVE_UPGRADE_BUTTON_ADD);
      await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_BUTTON);

      await fillInCard(page, language);
      await acceptTerms(page, language);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();

      // Check-in goes on without another offer.
      await pressButton(page, texts.NATIVE_UPGRADE_CONFIRMATION_CONTINUE);
      await expect(
        page.getByRole('checkbox', { name: texts.NATIVE_CHECKIN_REQUIRED_DOCS }),
      ).toBeVisible();

      // One language goes on to the gate, the other buys it on another trip.
      if (language === 'es') {
        await boardUpFront(page);
        return;
      }
      await page.evaluate('NavigationService.dismissAllModals()');
      await page.goBack();
      await changeFare(page);
      await page.evaluate('NavigationService.dismissAllModals()');
      await page.goBack();
      await buyFromTheMap(page);
    });
  });
}

test('a better cabin bought over the paid seats of a check-in is asked about, and leads back to them', async ({
  page,
}) => {
  const texts = translations.es;
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', 'PAGADO');
  await page.evaluate(`location.hash = 'norvane://my_trips/PAGADO'`);
  await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
  await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
  await pressButton(page, /^2A, /);
  await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_BUTTON);
  await pressButton(page, texts.NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_YES);
  await fillInCard(page, 'es');
  await acceptTerms(page, 'es');
  await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
  await pressButton(page, texts.NATIVE_UPGRADE_CONFIRMATION_CONTINUE);
  // The airline has seated them in the first rows that are free.
  await expect(page.getByRole('tab', { name: /^Ana/ })).toContainText(/[1-3][A-F] \$0/);
});

test('a better cabin that another phone has just paid is not paid again', async ({
  page,
  anotherPhone,
}) => {
  const texts = translations.es;
  for (const phone of [page, anotherPhone]) {
    await startAsGuest(phone, 'es');
    await addTrip(phone, 'es', 'LIGERA');
    await phone.evaluate(`location.hash = 'norvane://my_trips/LIGERA'`);
    await pressButton(phone, texts.NATIVE_ACTIONS_LIST_VIEW);
    await pressButton(phone, texts.NATIVE_HOME_CHECKIN);
    await pressButton(phone, texts.NATIVE_UPGRADE_BUTTON_ADD);
    await expect(phone.getByText(texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SELECT)).toBeVisible();
  }
  await pressButton(anotherPhone, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_BUTTON);
  await fillInCard(anotherPhone, 'es');
  await acceptTerms(anotherPhone, 'es');
  await pressButton(anotherPhone, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
  await expect(anotherPhone.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();

  await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_BUTTON);
  await expect(
    page.getByText(texts.NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION_SEGMENT_BOUGHT),
  ).toBeVisible();
});

test('two of a party check in: their seats stay with them, each has a pass, and one changes the seat', async ({
  page,
}) => {
  const texts = translations.es;
  const { openCheckIn, accept, passHazards, goToMissing } = checkInSteps('es');
  const seatOf = (name: string) => page.getByRole('tab', { name: toPrefixPattern(name) });
  /** One that costs nothing, in the main cabin. */
  const takeSeat = async (): Promise<string> => {
    const seat = page.getByRole('button', { name: /^(1[5-9]|2\d)[A-F], [^,]+$/ }).first();
    const [code] = (await seat.getAttribute('aria-label'))!.split(',');
    await seat.click();
    await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
    return code!;
  };
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', 'SEXTET');
  await openCheckIn(page);
  for (const name of ['Rosa', 'Iván', 'Nora', 'Saúl']) {
    await page.getByRole('checkbox', { name: `${name} Rivera` }).click();
  }
  await accept(page);
  await passHazards(page);
  const phone = page.getByLabel(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER);
  await goToMissing(page);
  await phone.fill('5512345678');
  await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  await expect(page.getByRole('heading', { name: 'Luis Rivera' })).toBeVisible();
  await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  // Who only looks at a better cabin is not told of the seats again.
  await pressButton(page, /^2A, /);
  await expect(page.getByText(texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SELECT)).toBeVisible();
  await page.goBack();
  const first = await takeSeat();

  // Back before the seats are saved, and again while they are.
  await page.goBack();
  await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  await expect(seatOf('Ana')).toContainText(first);
  // Somebody else is faster; the seat that is chosen then is there again after Back.
  await pressButton(page, /^20D, /);
  await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
  await pressButton(page, texts.NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA);
  await expect(seatOf('Luis')).toContainText(NO_SEAT);
  const other = await takeSeat();
  await page.goBack();
  await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  await expect(seatOf('Luis')).toContainText(other);
  await seatOf('Luis').click();
  const second = await takeSeat();
  const save = await delayRequests(page, /checkin\/carts/);
  await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
  await page.goBack();
  const goOn = page.getByRole('button', { name: texts.NATIVE_CHECKIN_CONTINUE });
  await expect(goOn).toHaveAttribute('aria-busy', 'true');
  save();
  await expect(goOn).not.toHaveAttribute('aria-busy', 'true');
  await goOn.click();
  await expect(seatOf('Luis')).toContainText(second);
  await page.unroute(/checkin\/carts/);

  await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
  await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
  await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
  await expect(page.getByText(texts.NATIVE_HOME_VIEW_BOARDING_PASS)).toBeVisible();
  await page.evaluate('NavigationService.dismissAllModals()');

  await openCheckIn(page);
  await page
    .getByRole('button', { name: texts.NATIVE_PASSENGER_DETAILS_BUTTON_BOARDING_PASS })
    .nth(1)
    .click();
  expect(await scanBoardingCode(page)).toMatchObject({
    pnr: 'SEXTET',
    seat: second.padStart(4, '0'),
  });
  await page.evaluate('NavigationService.dismissAllModals()');

  await page.evaluate("location.hash = 'norvane://my_trips/SEXTET'");
  await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
  await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
  await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  await seatOf('Ana').click();
  const third = await takeSeat();
  await expect(seatOf('Ana')).toContainText(third);
  await expect(seatOf('Rosa')).toContainText(NO_SEAT);
  // The others check in later: Ana goes on without theirs.
  await expect(
    page.getByRole('button', { name: texts.NATIVE_SEAT_SELECTION_CONTINUE, exact: true }),
  ).toBeDisabled();
  await page.getByText(texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION).click();
  await expect(page.getByTestId('cabin')).toBeHidden();
});

test('whoever comes back after a restart reads once that the unpaid seat is gone, and not at all after leaving', async ({
  page,
}) => {
  const texts = translations.es;
  const openSeats = async () => {
    await page.evaluate("location.hash = 'norvane://my_trips/SEMANA'");
    await page.getByRole('button', { name: texts.NATIVE_ACTIONS_LIST_VIEW }).last().click();
    await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
    await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
    await expect(page.getByRole('button', { name: /^5A, / })).toBeVisible();
  };
  const takeSeat = async () => {
    await pressButton(page, /^5A, /);
    await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
    await page.getByText(texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION).click();
    await expect.poll(() => readBrowserStorage(page)).toContain('"count":1');
  };
  const lost = page.getByText(texts.NATIVE_CHECK_IN_LOST_CHOICES_TITLE);
  await startAsGuest(page, 'es');
  await addTrip(page, 'es', 'SEMANA');
  await openSeats();
  await takeSeat();

  await page.reload();
  await openSeats();
  await expect(lost).toBeVisible();
  await pressButton(page, texts.NATIVE_BUTTON_OK);
  await expect.poll(() => readBrowserStorage(page)).not.toContain('"count":1');

  await takeSeat();
  await page.evaluate('NavigationService.dismissAllModals()');
  await expect.poll(() => readBrowserStorage(page)).not.toContain('"count":1');
  await page.reload();
  await openSeats();
  await expect(lost).toHaveCount(0);
});
