/*
 * Runs the app's code for Android and for iOS on a phone from `startPhone`, and takes it from the
 * first start to a boarding pass. `runOnPhone` builds the code, starts the phone, gets past the
 * first screens, and hands the phone to the steps of the test. The steps find elements by their
 * Spanish texts, and each helper continues on the screen where the previous one ended, so their
 * order matters. After the steps, the share button must be visible, and the records of the phone
 * are checked.
 */
import { expect, test } from './journey';
import { findNativeModules, type Home } from './phone/nativeModules';
import { type Phone, type Platform, startPhone } from './phone/phone';
import { toPrefixPattern, translations } from './translations';

const texts = translations.es;

/**
 * Matches a whole label that equals one of the texts: `oneOf('A', 'B')` gives `/^(A|B)$/`. The
 * texts are not escaped, so characters such as `?` or `(` in them would act as part of the
 * pattern.
 */
const oneOf = (...texts: string[]) => new RegExp(`^(${texts.join('|')})$`);

const goThroughStart = async (phone: Phone) => {
  await phone.press(texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
  await phone.press(texts.NATIVE_PRIVACY_POLICY_ACCEPT_TITLE);
  // Keeps only the words before the first `[` of the translation, and the press then matches a
  // label that starts with them. `split` returns at least one part, so the default only satisfies
  // the type checker.
  const [acceptTerms = ''] = texts.NATIVE_TERMS_AND_CONDITIONS_ACCEPT_TITLE.split('[');
  await phone.press(toPrefixPattern(acceptTerms));
  await phone.press(texts.NATIVE_PRIVACY_POLICY_UPDATED_MODAL_ACCEPT);
  // The introduction appears only if it has already loaded.
  const guestLabel = texts.NATIVE_WELCOMELOGIN_CONTINUE;
  // `press` returns the label that it has pressed. The loop therefore presses whichever of the two
  // buttons is there, and ends once that was the guest button, whether or not a skip button came
  // first.
  while (
    (await phone.press(oneOf(texts.NATIVE_ONBOARDING_BUTTON_SKIP, guestLabel))) !== guestLabel
  );
};

const addTrip = async (phone: Phone, code: string) => {
  await phone.press(texts.NATIVE_TAB_LABEL_MY_TRIPS);
  await phone.press(texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  await phone.type(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE, code);
  await phone.type(texts.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME, 'Rivera');
  // The same label as two steps earlier, this time after both fields are filled in.
  await phone.press(texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  await phone.see(`#${code}`);
};

const DAY = 86_400_000;

/**
 * The fixed time zone makes the result independent of the machine's own: 03:00 UTC on March 5 is
 * still "4 de marzo" in Mexico City.
 */
const formatDay = (date: Date) =>
  new Intl.DateTimeFormat('es-MX', {
    timeZone: 'America/Mexico_City',
    day: 'numeric',
    month: 'long',
  }).format(date);

const selectFlight = async (phone: Phone) => {
  await phone.press(texts.NATIVE_TAB_LABEL_RESERVE);
  await phone.press(texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_ONE_WAY, 0);
  await phone.press(toPrefixPattern(`${texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL}:`));
  await phone.press(/MEX/);
  await phone.press(toPrefixPattern(`${texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL}:`));
  await phone.press(/CUN/);
  await phone.press(toPrefixPattern(`${texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING}:`));
  // Picks tomorrow. The day must follow the start of the label or a character that is not a digit,
  // otherwise "5 de marzo" would also match "15 de marzo".
  await phone.press(new RegExp(`(^|\\D)${formatDay(new Date(Date.now() + DAY))}`));
  await phone.press(texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
  await phone.press(texts.TRANSACT_APP_SEARCH_FLIGHTS);
  await phone.press(/^\d+:\d\d.* – \d+:\d\d/);
  const fare = texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME;
  await phone.press(toPrefixPattern(fare));
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  const declineUpsell = texts.NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_CONTINUE_WITHOUT_UPGRADE;
  // The label names the fare that was chosen above, so the placeholder has to be filled in before
  // the text can match.
  await phone.press(declineUpsell.replace('{fareTypeTitle}', fare));
};

const fillInTraveler = async (phone: Phone) => {
  await phone.press(toPrefixPattern(texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_ADD_PLACEHOLDER));
  await phone.press(texts.TRANSACT_PAX_FEMALE);
  await phone.type(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FIRSTNAME, 'Ana');
  await phone.type(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_LASTNAME, 'Ruiz');
  await phone.type(
    toPrefixPattern(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_BIRTHDAY),
    '05/05/1990',
  );
  await phone.type(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL, 'ana@example.com');
  await phone.type(texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER, '5512345678');
  await phone.press(texts.NATIVE_FLIGHTSTATUS_DONE);
  await phone.press(texts.NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CTA);
  await phone.see(texts.NATIVE_TUA_DESCRIPTION_MODAL_TITLE);
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
};

const buy = async (phone: Phone) => {
  // Matches seats in rows 15 to 29 with a letter from A to F, followed by a comma: "15A, " and
  // "29F, " match, "14A, " and "30A, " do not.
  await phone.press(/^(1[5-9]|2\d)[A-F], /);
  await phone.press(texts.NATIVE_BOOKING_SELECT_SEAT);
  await phone.press(texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE);
  await phone.see(toPrefixPattern(texts.NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE));
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.see(toPrefixPattern(texts.NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED));
  // The button of the insurance question comes before that of its page.
  await phone.press(texts.NATIVE_BUTTON_CONTINUE, 0);
  await phone.press(texts.NATIVE_BOOKING_PAYMENT_ADD_CARD_CTA);
  // The keys are names of translations, not labels. The loop below looks up each label and fills
  // in the fields in the order written here.
  const card = {
    NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER: '4111111111111111',
    NATIVE_ADD_CARD_FULL_NAME_LABEL: 'Ana Ruiz',
    NATIVE_ADD_CARD_EXPIRY_DATE_LABEL: '0935',
    NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC: '123',
    NATIVE_ADD_CARD_STREET_LABEL: 'Reforma',
    NATIVE_ADD_CARD_STREET_NUMBER_LABEL: '222',
    NATIVE_ADD_CARD_CITY_LABEL: 'CDMX',
    NATIVE_ADD_CARD_ZIP_CODE_LABEL: '06600',
    NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER: '5512345678',
    NATIVE_ADD_CARD_EMAIL_LABEL: 'ana@example.com',
  } as const;
  for (const [key, text] of Object.entries(card)) {
    await phone.type(texts[key as keyof typeof card], text);
  }
  await phone.press(toPrefixPattern(texts.NATIVE_ADD_CARD_STATE_LABEL));
  await phone.press(/^Aguascalientes/);
  await phone.press(texts.NATIVE_MY_PAYMENT_METHODS_ADD_CARD);
  await phone.press(texts.NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE);
  await phone.see(texts.NATIVE_BOOKING_CONFIRMATION_NUMBER);
};

/** Checks in up to the boarding pass, without a cabin upgrade, extras, or another seat. */
const checkIn = async (phone: Phone) => {
  await phone.press(texts.NATIVE_HOME_CHECKIN_NOW);
  await phone.press(texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
  await phone.press(texts.NATIVE_CHECKIN_REQUIRED_DOCS);
  await phone.press(/^Leí y acepto/);
  await phone.press(texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN);
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.press(texts.NATIVE_BUTTON_ACCEPT);
  await phone.press(texts.NATIVE_CHECKIN_CONTINUE);
  // The pages around here share one label for their button. Looking for the title of each page
  // before the press makes sure that the press belongs to that page.
  await phone.see(texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_SEAT_SELECTION);
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.see(texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE);
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.press(texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
  await phone.press(texts.NATIVE_TIMATIC_VIEW_BOARDING_PASS);
};

for (const platform of ['android', 'ios'] satisfies Platform[]) {
  test.describe(platform, () => {
    // Tests of one platform run one after the other, so that its code is built only once.
    test.describe.configure({ mode: 'default' });

    // The steps must end on the boarding pass, because the share button is expected right after
    // them. The build script is imported here, so it loads only when a test runs.
    const runOnPhone = async (port: number, home: Home, steps: (phone: Phone) => Promise<void>) => {
      const { buildPhoneCode } = await import('../scripts/build.mjs');
      const modules = findNativeModules(platform, home);
      const code = await buildPhoneCode(platform);
      const phone = startPhone({ platform, code, port, modules });
      await goThroughStart(phone);
      await steps(phone);
      await phone.see(texts.NATIVE_SHARE);
      phone.switchOff();
      expect(phone.failures).toEqual([]);
      // An exact comparison: it fails if the phone contacted another host, and also if it
      // contacted none.
      expect([...phone.hosts]).toEqual(['localhost']);
      expect(Object.keys(phone.secrets)).not.toContain('former.papers');
    };

    test('a user searches a flight, pays, checks in, and gets a boarding pass', ({
      airline: { port },
    }) =>
      runOnPhone(port, 'a build', async (phone) => {
        await selectFlight(phone);
        await fillInTraveler(phone);
        await buy(phone);
        await phone.press(texts.NATIVE_BOOKING_CONFIRMATION_TO_TRIPS);
        await phone.press(texts.NATIVE_TAB_LABEL_HOME);
        await checkIn(phone);
      }));

    test('a user adds a trip in Expo Go, and opens its boarding pass', ({ airline: { port } }) =>
      runOnPhone(port, 'Expo Go', async (phone) => {
        await addTrip(phone, 'ABORDA');
        await phone.press(texts.NATIVE_TAB_LABEL_HOME);
        // Either label is accepted, the one for a boarding pass or the one for standby. This trip
        // goes straight to it, without `checkIn`.
        await phone.press(
          oneOf(texts.NATIVE_HOME_VIEW_BOARDING_PASS, texts.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP),
        );
      }));
  });
}
