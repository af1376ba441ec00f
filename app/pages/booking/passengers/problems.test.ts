import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import type { TravelerSlot } from '#/models/booking/travelerSlots';

import { findProblems } from './problems';

const phone = { isoCode: 'MX', phoneNumber: '5512345678' };
const born = { dateOfBirth: '1990-05-04' };
const ana = { firstName: 'Ana', lastName: 'Ruiz', email: 'ana@example.com', phone, ...born };
const take = (...people: (BookingPassenger | null)[]): TravelerSlot[] =>
  people.map((person, number) => ({
    type: 'ADULT',
    number,
    selectedPassenger: person ? new BookingTravelerSimplifiedModel(person) : undefined,
  }));

const trip = { departure: '2027-01-10', needsCubaTravelPurpose: false };

const SAME = 'NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX';
const PURPOSE = 'NATIVE_APP_CUBA_MUST_COMPLETE_INFO';

test('tells who is there twice, who cannot be reached, and who has yet to say why they fly to Cuba', () => {
  const luis = { firstName: 'Luis', lastName: 'Ruiz', restrictionsHabanaId: 0, ...born };
  expect(findProblems(take(ana, luis, null), trip)).toEqual([[], [], []]);
  expect(
    findProblems(take(ana, { firstName: ' ana', lastName: 'RUIZ ', ...born }, null), trip),
  ).toEqual([[SAME], [SAME], []]);
  const namesake = { ...ana, dateOfBirth: '2008-05-04' };
  expect(findProblems(take(ana, namesake), trip)).toEqual([[], []]);
  const lacks = (lack: object, end: string) => {
    const text = `NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE${end}`;
    expect(findProblems(take({ ...ana, ...lack }, luis), trip)).toEqual([[text], [text]]);
  };
  lacks({ phone: null }, '_PHONE');
  lacks({ email: null }, '_EMAIL');
  lacks({ phone: null, email: null }, '');
  expect(findProblems(take(null, luis), trip)).toEqual([[], []]);
  expect(findProblems(take(ana, luis, null), { ...trip, needsCubaTravelPurpose: true })).toEqual([
    [PURPOSE],
    [],
    [],
  ]);
});

test.each([
  ['INFANT', '2025-01-11', undefined],
  ['INFANT', '2025-01-10', 'TRANSACT_PAX_VALIDATION_INFANT_MAX'],
  ['INFANT', '2027-01-04', 'TRANSACT_PAX_VALIDATION_INFANT_MIN'],
  ['CHILD', '2015-01-10', 'TRANSACT_PAX_VALIDATION_CHILDREN'],
] as const)('of an %s born on %s the flight makes %s', (type, dateOfBirth, problem) => {
  const selectedPassenger = new BookingTravelerSimplifiedModel({ firstName: 'Leo', dateOfBirth });
  const [, found] = findProblems([...take(ana), { type, number: 0, selectedPassenger }], trip);
  expect(found).toEqual(problem ? [problem] : []);
});

test('the first of them is 16 at least, also on an earlier day than they were entered for', () => {
  const young = { ...ana, dateOfBirth: '2011-01-11' };
  const [first, second] = findProblems(take(young, { ...young, firstName: 'Eva' }), trip);
  expect(first).toEqual(['NATIVE_BOOKING_VALIDATION_AGE_RESTRICTION']);
  expect(second).toEqual([]);
});
