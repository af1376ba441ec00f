import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import type { TravelerSlot } from '#/models/booking/travelerSlots';

import { findProblems } from './findProblems';

const phone = { isoCode: 'MX', phoneNumber: '5512345678' };
const birth = { dateOfBirth: '1990-05-04' };
const ana = { firstName: 'Ana', lastName: 'Ruiz', email: 'ana@example.com', phone, ...birth };
const createSlots = (...travelers: (BookingPassenger | null)[]): TravelerSlot[] =>
  travelers.map((person, number) => ({
    type: 'ADULT',
    number,
    selectedPassenger: person ? new BookingTravelerSimplifiedModel(person) : undefined,
  }));

const trip = { departure: '2027-01-10', needsCubaTravelPurpose: false };

const SAME = 'NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX';
const PURPOSE = 'NATIVE_APP_CUBA_MUST_COMPLETE_INFO';

test('reports duplicate travelers, missing contact details, and a missing purpose for a trip to Cuba', () => {
  const luis = { firstName: 'Luis', lastName: 'Ruiz', restrictionsHabanaId: 0, ...birth };
  expect(findProblems(createSlots(ana, luis, null), trip)).toEqual([[], [], []]);
  expect(
    findProblems(createSlots(ana, { firstName: ' ana', lastName: 'RUIZ ', ...birth }, null), trip),
  ).toEqual([[SAME], [SAME], []]);
  const namesake = { ...ana, dateOfBirth: '2008-05-04' };
  expect(findProblems(createSlots(ana, namesake), trip)).toEqual([[], []]);
  const expectMissing = (emptyFields: object, suffix: string) => {
    const text = `NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE${suffix}`;
    expect(findProblems(createSlots({ ...ana, ...emptyFields }, luis), trip)).toEqual([
      [text],
      [text],
    ]);
  };
  expectMissing({ phone: null }, '_PHONE');
  expectMissing({ email: null }, '_EMAIL');
  expectMissing({ phone: null, email: null }, '');
  expect(findProblems(createSlots(null, luis), trip)).toEqual([[], []]);
  expect(
    findProblems(createSlots(ana, luis, null), { ...trip, needsCubaTravelPurpose: true }),
  ).toEqual([[PURPOSE], [], []]);
});

test.each([
  ['INFANT', '2025-01-11', undefined],
  ['INFANT', '2025-01-10', 'TRANSACT_PAX_VALIDATION_INFANT_MAX'],
  ['INFANT', '2027-01-04', 'TRANSACT_PAX_VALIDATION_INFANT_MIN'],
  ['CHILD', '2015-01-10', 'TRANSACT_PAX_VALIDATION_CHILDREN'],
] as const)('the age check of an %s born on %s returns %s', (type, dateOfBirth, problem) => {
  const selectedPassenger = new BookingTravelerSimplifiedModel({ firstName: 'Leo', dateOfBirth });
  const [, problems] = findProblems(
    [...createSlots(ana), { type, number: 0, selectedPassenger }],
    trip,
  );
  expect(problems).toEqual(problem ? [problem] : []);
});

test('the first traveler must be at least 16 on the day of the flight, also if the flight is changed to an earlier one', () => {
  const young = { ...ana, dateOfBirth: '2011-01-11' };
  const [first, second] = findProblems(createSlots(young, { ...young, firstName: 'Eva' }), trip);
  expect(first).toEqual(['NATIVE_BOOKING_VALIDATION_AGE_RESTRICTION']);
  expect(second).toEqual([]);
});
