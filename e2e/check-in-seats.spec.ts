import type { Page } from '@playwright/test';

import { errorMessages } from '../backend/content/errorMessages';
import { expectNoAccessibilityViolations } from './accessibility';
import { addTrip } from './addTrip';
import { scanBoardingCode } from './boardingCode';
import { openWelcome, signIn, startAsGuest } from './firstStart';
import { checkInSteps } from './checkInSteps';
import { delayRequests } from './delayRequests';
import { expect, test } from './journey';
import { acceptTerms, fillInCard, selectCardPayment } from './payment';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

const MEMBER = '100200302';
/** The tab of a traveler without a seat has only a name and a price. */
const NO_SEAT = /\.\$0/;

/** Response of the airline when the member has spent the points elsewhere meanwhile. */
const TOO_FEW_POINTS = {
  _meta: { class: 'Error' },
  code: '22111311',
  msg: 'The member does not have enough points.',
  actionable: 'FIX',
  isFatal: false,
};

const openLastTrip = async (page: Page, language: keyof typeof translations, code: string) => {
  await addTrip(page, language, code);
  await page.evaluate(`location.hash = 'norvane://my_trips/${code}'`);
  // The other trips are already open.
  await expect(page.getByTestId(`TRIP_${code}`)).toHaveAttribute('aria-expanded', 'true');
  const more = translations[language].NATIVE_ACTIONS_LIST_VIEW;
  await page.getByRole('button', { name: more }).last().click();
};

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { accept, passHazards, goToMissing } = checkInSteps(language);

  const openSeats = async (page: Page, code: string) => {
    await page.evaluate(`location.hash = 'norvane://my_trips/${code}'`);
    await pressButton(page, texts.NATIVE_ACTIONS_LIST_VIEW);
    await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
    await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
  };

  const selectSeat = async (page: Page, seat: string, withPoints = false) => {
    await pressButton(page, new RegExp(`^${seat}, `));
    if (withPoints) await page.getByRole('radio').last().click();
    await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  };

  const expectSeats = async (page: Page, seats: Record<string, string | RegExp>) => {
    for (const [name, text] of Object.entries(seats)) {
      await expect(page.getByRole('tab', { name: toPrefixPattern(name) })).toContainText(text);
    }
  };

  /**
   * Completes the check-in up to the boarding pass. After a cabin upgrade, the seat map offers only
   * seats in the premium cabin.
   */
  const checkInAfterUpgrade = async (page: Page) => {
    await page.getByRole('checkbox', { name: 'Luis Rivera' }).click();
    await accept(page);
    await passHazards(page);
    const phone = texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER;
    await goToMissing(page);
    await page.getByLabel(phone).fill('5512345678');
    await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
    await selectSeat(page, '2A');
    await expect(page.getByRole('button', { name: /^16A, / })).toHaveCount(0);
    await expectSeats(page, { Ana: '2A $0' });
    await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
    await expect(page.getByRole('heading', { name: 'Ana Rivera' })).toBeVisible();
    await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
    await pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
    await pressButton(page, texts.NATIVE_TIMATIC_VIEW_BOARDING_PASS);
    expect(await scanBoardingCode(page)).toMatchObject({ pnr: 'LIGERA', seat: '002A', cabin: 'F' });
  };

  /**
   * Before check-in opens, a press on a seat in the premium cabin leads to the same upgrade. After
   * the payment, the map offers the seats there.
   */
  const buyUpgradeOnMap = async (page: Page) => {
    await openLastTrip(page, language, 'SEMANA');
    await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
    await pressButton(page, texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
    await selectSeat(page, '16A');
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
    await selectSeat(page, '2A');
    await expect(page.getByRole('button', { name: /^16A, / })).toHaveCount(0);
    await expectSeats(page, { Ana: '2A $0' });
  };

  /**
   * On a Basic fare, a seat in the premium cabin needs a better fare for all travelers. The user
   * declines it, accepts it, and removes the seat again.
   */
  const changeFare = async (page: Page) => {
    await openLastTrip(page, language, 'MEJORA');
    await pressButton(page, texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS);
    await selectSeat(page, '16A');
    const front = page.getByRole('button', { name: /^2A, / });
    await front.click();
    await page.getByText(texts.TRANSACT_SEATMAP_CHOOSE_NEW).click();
    await expectSeats(page, { Ana: '16A' });
    await front.click();
    const total = await page.getByRole('alertdialog').getByText(/^\$/).last().textContent();
    await pressButton(page, texts.TRANSACT_CONFIRM);
    await expectSeats(page, { Ana: NO_SEAT, Luis: '2A $0' });
    await expect(page.getByText(total!).first()).toBeVisible();
    // The next seat would be Ana's. Luis's seat opens from his tab.
    await page.getByRole('tab', { name: /^Luis/ }).click();
    await pressButton(page, texts.NATIVE_OVERLAY_SEATINFO_COMP_REMOVE);
    await page.getByRole('alertdialog').getByRole('button').first().click();
    await expect(page.getByRole('button', { name: /^16A, / })).toBeVisible();
  };

  test.describe(`seats of a booked trip in ${language}`, () => {
    test.use({ language });

    test('three travelers with a connection pay for their seats with points, with money, and not at all', async ({
      page,
    }) => {
      await openWelcome(page, language);
      const signedIn = page.waitForResponse(/profile\/sign-in/);
      await signIn(page, language, MEMBER);
      const session = await signedIn;
      const { balance } = (await session.json()).userProfile.account;
      await expect(page.getByRole('tab')).toHaveCount(5);
      await addTrip(page, language, 'ENLACE');
      await openSeats(page, 'ENLACE');

      // Ana's seat is free because of her tier, although the trip was booked without her number.
      await selectSeat(page, '9A');
      await selectSeat(page, '11A', true);
      await selectSeat(page, '11B');
      const firstFlightSeats = { Ana: '9A $0', Luis: '11A', Rosa: '11B $' };
      await expectSeats(page, firstFlightSeats);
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

      // The seats of both flights stay selected when the user goes back and forth.
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_NEXT_FLIGHT);
      await selectSeat(page, '16A');
      await page.goBack();
      await expectSeats(page, firstFlightSeats);
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_NEXT_FLIGHT);
      await expectSeats(page, { Ana: '16A' });

      // Another traveler takes Rosa's seat.
      await selectSeat(page, '23A');
      await selectSeat(page, '20D');
      await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
      await expect(page.getByText(texts.NATIVE_SEATS_WARNING_NOT_AVAILABLE)).toBeVisible();
      await pressButton(page, texts.NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA);
      await expectSeats(page, { Luis: '23A', Rosa: NO_SEAT });
      await expect(page.getByRole('button', { name: /^20D, / })).toHaveCount(0);
      await selectSeat(page, '25A');

      // When the airline refuses to save, the user sees the reason, and all seats stay selected.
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
      // The checkout always shows cents.
      const price = page.getByText(due.replace(/^\$[\d,]+(?=\s)/, '$&.00'));
      await expect(price).toBeVisible();
      const charged = page.waitForResponse(/purchase-order/);
      await pressButton(page, texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
      const { cartConfirmation } = await (await charged).json();
      expect(Number(cartConfirmation._meta.total.currency.total)).toBe(money);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();
      const { userProfile } = await (await page.request.fetch(session.request())).json();
      expect(userProfile.account.balance).toBe(balance - points!);
      await page.getByRole('link', { name: texts.NATIVE_CHECKIN_CONFIRMATION_DETAILS }).click();
      // Both the receipt and the list of payments show the price.
      await expect(price.filter({ visible: true })).toHaveCount(2);
    });

    test('a cabin upgrade is offered and paid, and leads to seats in that cabin', async ({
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

      // Check-in continues without another offer.
      await pressButton(page, texts.NATIVE_UPGRADE_CONFIRMATION_CONTINUE);
      await expect(
        page.getByRole('checkbox', { name: texts.NATIVE_CHECKIN_REQUIRED_DOCS }),
      ).toBeVisible();

      // The Spanish test continues to the boarding pass, the English one buys upgrades on two other
      // trips.
      if (language === 'es') {
        await checkInAfterUpgrade(page);
        return;
      }
      await page.evaluate('NavigationService.dismissAllModals()');
      await expect(page.getByText(texts.TRANSACT_AMENITY_ALTIVA_LIGHT_SEAT)).toBeVisible();
      await page.goBack();
      await changeFare(page);
      await page.evaluate('NavigationService.dismissAllModals()');
      await page.goBack();
      await buyUpgradeOnMap(page);
    });
  });
}

test('a cabin upgrade that replaces paid seats during check-in needs consent, and leads back to the seats', async ({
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
  // The airline has assigned the first free rows.
  await expect(page.getByRole('tab', { name: /^Ana/ })).toContainText(/[1-3][A-F] \$0/);
});

test('a cabin upgrade that was just paid on another phone is not paid again', async ({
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

test('two of six travelers check in, keep their seats, get a pass each, and one of them changes the seat', async ({
  page,
}) => {
  const texts = translations.es;
  const { openCheckIn, accept, passHazards, goToMissing } = checkInSteps('es');
  const findTravelerTab = (name: string) => page.getByRole('tab', { name: toPrefixPattern(name) });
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
  // A user who only looks at the upgrade is not asked about the seats again.
  await pressButton(page, /^2A, /);
  await expect(page.getByText(texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SELECT)).toBeVisible();
  await page.goBack();
  const first = await takeSeat();

  // The user goes back before the seats are saved, and again while they are saving.
  await page.goBack();
  await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  await expect(findTravelerTab('Ana')).toContainText(first);
  // Another traveler takes the seat. The one that the user selects then is still there after Back.
  await pressButton(page, /^20D, /);
  await pressButton(page, toPrefixPattern(texts.NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT));
  await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
  await pressButton(page, texts.NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA);
  await expect(findTravelerTab('Luis')).toContainText(NO_SEAT);
  const other = await takeSeat();
  await page.goBack();
  await pressButton(page, texts.NATIVE_CHECKIN_CONTINUE);
  await expect(findTravelerTab('Luis')).toContainText(other);
  await findTravelerTab('Luis').click();
  const second = await takeSeat();
  const save = await delayRequests(page, /checkin\/carts/);
  await pressButton(page, texts.NATIVE_SEAT_SELECTION_CONTINUE);
  await page.goBack();
  const continueButton = page.getByRole('button', { name: texts.NATIVE_CHECKIN_CONTINUE });
  await expect(continueButton).toHaveAttribute('aria-busy', 'true');
  save();
  await expect(continueButton).not.toHaveAttribute('aria-busy', 'true');
  await continueButton.click();
  await expect(findTravelerTab('Luis')).toContainText(second);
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
  await findTravelerTab('Ana').click();
  const third = await takeSeat();
  await expect(findTravelerTab('Ana')).toContainText(third);
  await expect(findTravelerTab('Rosa')).toContainText(NO_SEAT);
  // The others check in later, so Ana continues without seats for them.
  await expect(
    page.getByRole('button', { name: texts.NATIVE_SEAT_SELECTION_CONTINUE, exact: true }),
  ).toBeDisabled();
  await page.getByText(texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION).click();
  await expect(page.getByTestId('cabin')).toBeHidden();
});
