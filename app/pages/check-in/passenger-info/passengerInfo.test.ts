import { createTestStore } from '#/components/page/pageTestUtils';
import type { BookedTravelerRecord } from '#/models/cart/BookedTraveler';
import { changeField, createFormRecord } from '#/models/forms/formRecord';
import { findProfilePassenger } from '#/models/person/findProfilePassenger';
import { PLAIN_DETAILS } from '#/models/person/plainDetails';
import { toWallClock } from '#/models/trips/dates';
import { makeCart } from '#/models/trips/fixtures';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { setClock } from '#/platform/clock';
import { restoreResidences, getTripResidences, setResident } from '#/store/cart/insuranceActions';

import { findNextScreen } from '../shared/findNextScreen';
import { getSectionProgress, type PassengerFormOptions } from './completeness';
import { getPassportSaveAction } from './savePassportToProfile';
import {
  pickShareableValues,
  toGuestValues,
  toPassportValues,
  toTravelerValues,
} from './profileFormValues';
import { passengerInfoValidation } from './passengerFields';
import { getAddressKey, getPassengerInitialValues } from './initialValues';
import { isPassportScanned, applyPassengerForm } from './applyPassengerForm';

const countries = [{ code: '52', name: 'México', value: 'MX' }];

const createCart = (travelers: BookedTravelerRecord[], fields?: Parameters<typeof makeCart>[1]) =>
  makeCart(
    travelers.map((traveler) => ({ ...traveler, isSelectedToCheckin: true })),
    fields,
  );

const defaultOptions: PassengerFormOptions = {
  isInfant: false,
  isManageBooking: false,
  needsResidence: false,
  repeatedSections: [],
  offersWheelchair: true,
  canDeclineContact: true,
};

const listIncompleteSections = (
  values: Record<string, unknown>,
  others: Partial<PassengerFormOptions> = {},
) =>
  getSectionProgress(
    { values, errors: passengerInfoValidation(values) },
    { ...defaultOptions, ...others },
  )
    .filter(({ isComplete }) => !isComplete)
    .map(({ section }) => section);

const person = {
  gender: 'F',
  dateOfBirth: '1990-05-04',
  email: 'ana@example.com',
  phone: { isoCode: 'MX', phoneNumber: '5512345678' },
};

test('each traveler is asked only for what the trip requires', () => {
  expect(listIncompleteSections(person)).toEqual([]);
  expect(listIncompleteSections({ ...person, phone: undefined })).toEqual([
    'PassengerPersonalInfoForm',
  ]);
  expect(
    listIncompleteSections({ ...person, phone: undefined }, { isManageBooking: true }),
  ).toEqual([]);
  const abroad = {
    ...person,
    requiredTravelDocument: true,
    requiredDestinationAddress: true,
    requiredEmergencyContact: true,
  };
  expect(listIncompleteSections(abroad)).toEqual([
    'PassportInfoSection',
    'DestinationInfoSection',
    'EmergencyContactSection',
  ]);
  expect(listIncompleteSections(abroad, { isInfant: true })).not.toContain(
    'EmergencyContactSection',
  );
  // Residents of the United States need no address there, and the contact can be declined.
  const atHome = { ...abroad, passportResidence: 'US', emergencyContactOptOut: true };
  expect(listIncompleteSections(atHome)).toEqual(['PassportInfoSection']);
  expect(listIncompleteSections(person, { needsResidence: true })).toEqual(['ResidenceSection']);
  // The answer that the traveler doesn't live there empties the country of a stored passport.
  const withPassport = { ...person, hasTravelDocument: true, passportResidence: '' };
  expect(listIncompleteSections(withPassport, { needsResidence: true })).toEqual([
    'PassportInfoSection',
    'ResidenceSection',
  ]);
  // A contact that is only partly filled in must be completed.
  expect(listIncompleteSections({ ...person, emergencyContactLastName: 'Luna' })).toEqual([
    'EmergencyContactSection',
  ]);
});

test('an address that is too long for the server is reported, not cut', () => {
  const errors = passengerInfoValidation({
    destinationAddress: '1234 North Martin Luther King Boulevard',
    destinationCity: 'San Luis Obispo',
  });
  expect(errors.destinationAddress).toMatchObject({ data: '25' });
  expect(errors.destinationCity).toBeUndefined();
});

test.each([
  ['expires soon after the trip', '2030-03-01', []],
  ['expires before the flight', '2030-01-09', ['PassportInfoSection']],
])(
  'a passport that %s (%s) leaves these sections incomplete: %j',
  (_name, passportExpiry, missing) => {
    const passport = { passportNumber: 'G12345678', passportIssuer: 'MX', passportExpiry };
    const owner = { passportNationality: 'MX', passportResidence: 'MX' };
    const trip = { requiredTravelDocument: true, dateToTravel: '2030-01-10' };
    expect(listIncompleteSections({ ...person, ...passport, ...owner, ...trip })).toEqual(missing);
  },
);

test('a passport that has expired since the outbound flight must be replaced for the return flight', () => {
  const travelDocument = { documentNumber: 'G12345678', expirationDate: '2030-01-19' };
  const cart = createCart([{ firstName: 'Ana', travelDocument }]);
  const [traveler] = cart.getTravelersListToTravelerForm();
  const listSectionsOn = (day: string, needsPassport: boolean) => {
    const departure = toWallClock(`${day}T08:00:00`);
    const passenger = { cart, traveler: traveler!, countries, departure, needsPassport };
    return listIncompleteSections({ ...person, ...getPassengerInitialValues(passenger) });
  };
  expect(listSectionsOn('2030-01-20', true)).toContain('PassportInfoSection');
  expect(listSectionsOn('2030-01-20', false)).not.toContain('PassportInfoSection');
  expect(listSectionsOn('2030-01-19', true)).not.toContain('PassportInfoSection');
});

test('an address in the United States can be corrected for its flight, and is not asked for on the return flight', () => {
  const cart = createCart([{ firstName: 'Ana', destinationAddress: { city: 'Reno' } }]);
  const [traveler] = cart.getTravelersListToTravelerForm();
  const editableFields = [getAddressKey({ dateToTravel: '2030-01-10' })];
  const isAsked = (day: string) => {
    const departure = toWallClock(`${day}T08:00:00`);
    return getPassengerInitialValues({
      cart,
      traveler: traveler!,
      countries,
      departure,
      editableFields,
    }).requiredDestinationAddress;
  };
  expect([isAsked('2030-01-10'), isAsked('2030-01-12')]).toEqual([true, false]);
});

test.each([
  ['an infant', 'INFANT', '2029-01-10', '1990-05-04'],
  ['a child', 'CHILD', '2020-05-04', '2029-01-10'],
  ['an adult', 'ADULT', '1990-05-04', '2020-05-04'],
])('the date of birth of %s must match the ticket', (_who, paxType, right, wrong) => {
  const listInvalidSections = (dateOfBirth: string) =>
    listIncompleteSections({ ...person, dateOfBirth, paxType, dateToTravel: '2030-01-10' });
  setClock('2030-01-09T12:00:00Z');
  expect([listInvalidSections(right), listInvalidSections(wrong)]).toEqual([
    [],
    ['PassengerPersonalInfoForm'],
  ]);
  setClock();
});

test('saved data of another person fills in no passport', () => {
  const known = { email: 'ana@example.com', passportNumber: 'G12345678', gender: 'F' };
  const pickValues = (owner: object) =>
    pickShareableValues({ firstName: 'Ana María', lastName: 'Rivera' }, owner, known);
  expect(pickValues({ firstName: 'ANA', lastName: 'Rivera López' })).toEqual(known);
  expect(pickValues({ firstName: 'Luis', lastName: 'Rivera' })).toEqual({
    email: 'ana@example.com',
  });
});

test('the passport of a relative with the same name is never filled in', () => {
  const passports = [{ number: 'G12345678', nationality: 'MX' }];
  const profile = new UserProfileUIModel({
    passengerData: { firstName: 'José', lastName: 'Luna', dateOfBirth: '1960-03-01', passports },
    travelers: [
      { firstName: 'Ana', lastName: 'Luna', dateOfBirth: '1962-05-04' },
      { firstName: 'Ana', lastName: 'Luna', dateOfBirth: '1990-07-06', nickname: 'Anita' },
    ],
  });
  expect(findProfilePassenger(profile, { firstName: 'JOSE', lastName: 'LUNA' })?.lastName).toBe(
    'Luna',
  );
  expect(findProfilePassenger(profile, { firstName: 'JOSE', lastName: 'RIVERA' })).toBeUndefined();
  // Two people match. Neither is used, unless the booking contains a date of birth.
  const ana = { firstName: 'ANA', lastName: 'LUNA' };
  expect(findProfilePassenger(profile, ana)).toBeUndefined();
  const daughter = { ...ana, dateOfBirth: '1990-07-06' };
  expect(findProfilePassenger(profile, daughter)?.nickname).toBe('Anita');
  const son = { firstName: 'JOSE', lastName: 'LUNA', dateOfBirth: '1990-07-06' };
  expect(findProfilePassenger(profile, son)).toBeUndefined();
});

test('each traveler answers once per trip whether they live in the United States', () => {
  const store = createTestStore();
  const [ana, luis, emma, other] = ['VISADO/1', 'VISADO/2', 'VISADO/3', 'OTHERS/1'].map((id) => ({
    form: `passengerInfo/${id}`,
  }));
  const texas = { isLivingInUSA: true, selectedUSAState: { value: 'TX', text: 'Texas' } };
  const abroad = { isLivingInUSA: false, selectedUSAState: '' } as const;
  store.dispatch(restoreResidences([ana!, luis!]));
  expect(store.getState().travelersResidence).toEqual([]);
  store.dispatch(setResident({ ...texas, passengerIndex: 1, traveler: luis!.form }));
  store.dispatch(restoreResidences([luis!, ana!, { ...emma!, booked: abroad }]));
  expect(store.getState().travelersResidence).toMatchObject([
    { ...texas, passengerIndex: 0, traveler: luis!.form },
    { ...abroad, passengerIndex: 2, traveler: emma!.form },
  ]);
  expect(getTripResidences(store.getState(), 'OTHERS')).toEqual([]);
  store.dispatch(restoreResidences([other!]));
  expect(store.getState().travelersResidence).toEqual([]);
});

test('values from the first traveler and from the profile are filled in for the second traveler', () => {
  const cart = createCart([
    {
      firstName: 'Ana',
      email: 'ana@example.com',
      phones: [{ country: 'MX', number: '525512345678' }],
    },
    { firstName: 'Luis' },
  ]);
  const [, luis] = cart.getTravelersListToTravelerForm();
  const [known] = new UserProfileUIModel({
    travelers: [{ firstName: 'Luis', passports: [{ number: 'G12345678', nationality: 'MX' }] }],
  }).travelers.items;
  expect(
    getPassengerInitialValues({
      cart,
      traveler: luis!,
      countries,
      profileValues: toTravelerValues(known!, {}),
    }),
  ).toMatchObject({
    email: 'ana@example.com',
    phone: { isoCode: 'MX', phoneNumber: '5512345678' },
    passportNumber: 'G12345678',
    passportResidence: 'MX',
  });
  // The first traveler has checked in before.
  const later = cart.updateCartTravelers([{ id: cart.travelerInfo.get(1)!.id, status: true }]);
  expect(getPassengerInitialValues({ cart: later, traveler: luis!, countries }).email).toBe(
    'ana@example.com',
  );
});

test('a traveler does not start with the country of residence of a companion', () => {
  const cart = createCart([
    { firstName: 'Luis', email: 'luis@example.com', countryOfResidence: 'US' },
    { firstName: 'Emma', hasInfant: true, infantFirstName: 'Leo' },
  ]);
  const residences = cart
    .getTravelersListToTravelerForm()
    .map(
      (traveler) =>
        getPassengerInitialValues({ cart, traveler, countries }).passportResidence || '',
    );
  expect(residences).toEqual(['US', '', '']);
});

test('an emptied field is filled in from the profile again only if it is required', () => {
  const emptied = Object.fromEntries(PLAIN_DETAILS.map((name) => [name, '']));
  const cart = createCart([{ firstName: 'Ana', ...emptied }]);
  const [traveler] = cart.getTravelersListToTravelerForm();
  const known = { ...person, ktn: '12345678', redressNumber: '1234567' };
  const frequentFlyerPrograms = [{ id: '9012345678', name: 'DL' }];
  const member = new UserProfileUIModel({ passengerData: { ...known, frequentFlyerPrograms } });
  const values = getPassengerInitialValues({
    cart,
    traveler: traveler!,
    countries,
    profileValues: toTravelerValues(member.passengerData, {}),
  });
  const requiredFields = ['dateOfBirth', 'email', 'gender'];
  expect(PLAIN_DETAILS.filter((name) => values[name])).toEqual(requiredFields);
});

test("the member's number is filled in for the member, and for no other traveler", () => {
  const cart = createCart([{ firstName: 'Ana' }, { firstName: 'Luis' }]);
  const member = new UserProfileUIModel({
    ffNumber: '100200302',
    passengerData: { firstName: 'Ana' },
    travelers: [{ firstName: 'Luis' }],
  });
  const numbers = cart.getTravelersListToTravelerForm().map((traveler) => {
    const profileValues = toTravelerValues(findProfilePassenger(member, traveler)!, { member });
    return getPassengerInitialValues({ cart, traveler, countries, profileValues })
      .frequentFlyerNumber;
  });
  expect(numbers).toEqual(['100200302', undefined]);
});

test('details from the settings fill in only what the form asks for, and never make it invalid', () => {
  const noted = {
    ...person,
    frequentFlyerProgram: 'QV',
    passportNumber: 'G12345678',
    passportResidence: 'MX',
    emergencyContactFirstName: 'Luis',
  };
  expect(listIncompleteSections(toGuestValues(noted, {}))).toEqual([]);
  expect(toGuestValues(noted, { requiredCountryOfResidence: true })).toEqual({
    ...person,
    passportResidence: 'MX',
  });
  const abroad = { requiredTravelDocument: true, requiredEmergencyContact: true };
  expect(toGuestValues(noted, abroad)).toMatchObject({
    passportNumber: 'G12345678',
    emergencyContactFirstName: 'Luis',
  });
});

test.each([
  ['a new passport', 'G3', '', undefined, 1, 'createPassport'],
  ['a third passport', 'G3', '', undefined, 2, undefined],
  ['a passport that the server already has', 'G3', 'G3', undefined, 1, undefined],
  ['an unchanged saved passport', 'G1', 'G1', undefined, 2, undefined],
  ['a new number typed over a saved passport', 'G3', 'G2', undefined, 2, 'updatePassport'],
  ['a new number typed over a selected passport', 'G3', '', 'G2', 2, 'updatePassport'],
  ['an emptied number', '', 'G1', undefined, 1, undefined],
])(
  'offers to save a passport in the profile only if it is new or changed: %s',
  (_name, typed, known, formerPassportNumber, savedCount, expected) => {
    const createPassport = (number: string) => ({
      number,
      expirationDate: '2031-08-20',
      issuingCountry: 'MX',
      nationality: 'MX',
    });
    const form = createFormRecord(toPassportValues(createPassport(known)), {
      formerPassportNumber,
    });
    const changedForm = { ...form, values: toPassportValues(createPassport(typed)) };
    expect(
      getPassportSaveAction(['G1', 'G2'].slice(0, savedCount).map(createPassport), changedForm),
    ).toBe(expected);
  },
);

test('the data of an infant is stored with the adult who carries it', () => {
  const cart = createCart([{ firstName: 'Ana', hasInfant: true, infantFirstName: 'Leo' }]);
  const traveler = cart.getTravelersListToTravelerForm()[1]!;
  const values = { gender: 'M', dateOfBirth: '2026-01-01' };
  const [ana] = applyPassengerForm({
    cart,
    passenger: { traveler },
    values,
    countries,
  }).travelerInfo;
  expect(ana).toMatchObject({
    infantGender: 'M',
    infantDateOfBirth: '2026-01-01',
    gender: undefined,
  });
});

test('a passport counts as scanned until the user changes it', () => {
  const passport = { passportNumber: 'G12345678', passportExpiry: '2031-08-20' };
  const scanned = createFormRecord(passport, { scannedPassport: passport });
  const corrected = changeField(scanned, 'passportNumber', 'G87654321');
  const forms = [scanned, corrected, createFormRecord(passport)];
  expect(forms.map(isPassportScanned)).toEqual([true, false, false]);
});

test.each([
  ['an address that is still missing', ['DESTINATION_ADDRESS', 'VISA'], {}, 'destination'],
  ['the stay before the visa', ['ONWARD_TRAVEL_DATE', 'VISA'], {}, 'stay'],
  ['a visa', ['VISA'], {}, 'visa'],
  ['a visa of a partner', ['VISA'], { seamlessCheckin: true }, 'partnerVisa'],
  ['the next traveler', [], {}, 'passenger'],
])('after the first traveler comes %s', (_name, missingCheckinRequiredFields, fields, kind) => {
  const cart = createCart([{ missingCheckinRequiredFields }, {}], fields);
  expect(findNextScreen(cart, 0)).toMatchObject({ kind });
  expect(findNextScreen(cart, 1)).toEqual({ kind: 'flow' });
});

test('on a partner’s flight, a traveler finishes their own forms before a companion enters an address', () => {
  const missingFields = [['ONWARD_TRAVEL_DATE'], [], ['DESTINATION_ADDRESS']];
  const travelers = missingFields.map((fields) => ({ missingCheckinRequiredFields: fields }));
  const cart = createCart(travelers, { seamlessCheckin: true });
  expect(findNextScreen(cart, 0)).toEqual({ kind: 'stay' });
  expect(findNextScreen(cart, 0, 'stay')).toEqual({ kind: 'passenger', passengerIndex: 1 });
  expect(findNextScreen(cart, 1)).toEqual({ kind: 'passenger', passengerIndex: 2 });
});

test('a completed form is not opened again if the server still reports missing data', () => {
  const timaticInfo = { status: 'CONDITIONAL', visaRequired: true };
  const cart = createCart([
    { timaticInfo, missingCheckinRequiredFields: ['DESTINATION_ADDRESS'] },
    {},
  ]);
  expect(findNextScreen(cart, 0, 'stay')).toEqual({ kind: 'visa' });
  expect(findNextScreen(cart, 0, 'visa')).toEqual({ kind: 'passenger', passengerIndex: 1 });
});
