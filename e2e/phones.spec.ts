import { expect, test } from './journey';
import { findNativeModules, type Home } from './phone/nativeModules';
import { type Phone, type Platform, startPhone } from './phone/phone';
import { toPrefixPattern, translations } from './translations';

const texts = translations.es;

const oneOf = (...texts: string[]) => new RegExp(`^(${texts.join('|')})$`);

const goThroughStart = async (phone: Phone) => {
  await phone.press(texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
  await phone.press(texts.NATIVE_PRIVACY_POLICY_ACCEPT_TITLE);
  await phone.press(texts.NATIVE_TERMS_AND_CONDITIONS_ACCEPT_TITLE);
  await phone.press(texts.NATIVE_PRIVACY_POLICY_UPDATED_MODAL_ACCEPT);
  // The introduction comes before the welcome if it is there by now.
  const guest = texts.NATIVE_WELCOMELOGIN_CONTINUE;
  while ((await phone.press(oneOf(texts.NATIVE_ONBOARDING_BUTTON_SKIP, guest))) !== guest);
};

const addTrip = async (phone: Phone, code: string) => {
  await phone.press(texts.NATIVE_TAB_LABEL_MY_TRIPS);
  await phone.press(texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  await phone.type(texts.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE, code);
  await phone.type(texts.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME, 'Rivera');
  await phone.press(texts.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  await phone.see(`#${code}`);
};

const DAY = 86_400_000;

const nameOfDay = (date: Date) =>
  new Intl.DateTimeFormat('es-MX', {
    timeZone: 'America/Mexico_City',
    day: 'numeric',
    month: 'long',
  }).format(date);

/** A Classic fare to Cancún tomorrow, one way. */
const chooseFlight = async (phone: Phone) => {
  await phone.press(texts.NATIVE_TAB_LABEL_RESERVE);
  await phone.press(texts.NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_ONE_WAY, 0);
  await phone.press(toPrefixPattern(`${texts.NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL}:`));
  await phone.press(/MEX/);
  await phone.press(toPrefixPattern(`${texts.NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL}:`));
  await phone.press(/CUN/);
  await phone.press(toPrefixPattern(`${texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING}:`));
  await phone.press(new RegExp(`(^|\\D)${nameOfDay(new Date(Date.now() + DAY))}`));
  await phone.press(texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM);
  await phone.press(texts.TRANSACT_APP_SEARCH_FLIGHTS);
  await phone.press(/^\d+:\d\d.* – \d+:\d\d/);
  const fare = texts.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME;
  await phone.press(toPrefixPattern(fare));
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  const keepFare = texts.NATIVE_BOOKING_MODAL_UPGRADE_CLASSIC_CONTINUE_WITHOUT_UPGRADE;
  await phone.press(keepFare.replace('{fareTypeTitle}', fare));
};

const nameTraveller = async (phone: Phone) => {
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

/** A seat, no extras, a new card. */
const buy = async (phone: Phone) => {
  await phone.press(/^(1[5-9]|2\d)[A-F], /);
  await phone.press(texts.NATIVE_BOOKING_SELECT_SEAT);
  await phone.press(texts.NATIVE_BOOKING_SEAT_SELECTION_CONTINUE);
  await phone.see(toPrefixPattern(texts.NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE));
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.see(toPrefixPattern(texts.NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED));
  // The question stands before the bar of its page.
  await phone.press(texts.NATIVE_BUTTON_CONTINUE, 0);
  await phone.press(texts.NATIVE_BOOKING_PAYMENT_ADD_CARD_CTA);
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

/** Without a better cabin, extras or another seat, to the pass. */
const checkIn = async (phone: Phone) => {
  await phone.press(texts.NATIVE_HOME_CHECKIN_NOW);
  await phone.press(texts.NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE);
  await phone.press(texts.NATIVE_CHECKIN_REQUIRED_DOCS);
  await phone.press(/^Leí y acepto/);
  await phone.press(texts.NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN);
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.press(texts.NATIVE_BUTTON_ACCEPT);
  await phone.press(texts.NATIVE_CHECKIN_CONTINUE);
  await phone.see(texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_SEAT_SELECTION);
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.see(texts.NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE);
  await phone.press(texts.NATIVE_BUTTON_CONTINUE);
  await phone.press(texts.NATIVE_PURCHASEEXTRA_EXTRA_CHECKIN);
  await phone.press(texts.NATIVE_HOME_VIEW_BOARDING_PASS);
};

for (const platform of ['android', 'ios'] satisfies Platform[]) {
  test.describe(platform, () => {
    // One after the other, so that the code is built once.
    test.describe.configure({ mode: 'default' });

    const use = async (port: number, home: Home, walk: (phone: Phone) => Promise<void>) => {
      const { buildPhoneCode } = await import('../scripts/build.mjs');
      const modules = findNativeModules(platform, home);
      const code = await buildPhoneCode(platform);
      const phone = startPhone({ platform, code, port, modules });
      await goThroughStart(phone);
      await walk(phone);
      await phone.see(texts.NATIVE_SHARE);
      phone.switchOff();
      expect(phone.failures).toEqual([]);
      expect([...phone.hosts]).toEqual(['localhost']);
      expect(Object.keys(phone.secrets)).not.toContain('former.papers');
    };

    test('from a search to the pass of a paid trip', ({ airline: { port } }) =>
      use(port, 'a build', async (phone) => {
        await chooseFlight(phone);
        await nameTraveller(phone);
        await buy(phone);
        await phone.press(texts.NATIVE_BOOKING_CONFIRMATION_TO_TRIPS);
        await phone.press(texts.NATIVE_TAB_LABEL_HOME);
        await checkIn(phone);
      }));

    test('a trip that somebody adds in Expo Go, and its pass', ({ airline: { port } }) =>
      use(port, 'Expo Go', async (phone) => {
        await addTrip(phone, 'ABORDA');
        await phone.press(texts.NATIVE_TAB_LABEL_HOME);
        await phone.press(
          oneOf(texts.NATIVE_HOME_VIEW_BOARDING_PASS, texts.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP),
        );
      }));
  });
}
