import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import type { TravelerSlot } from '#/models/booking/travelerSlots';

import { findProblems } from './problems';

const phone = { isoCode: 'MX', phoneNumber: '5512345678' };
const ana = { firstName: 'Ana', lastName: 'Ruiz', email: 'ana@example.com', phone };
const take = (...people: (BookingPassenger | null)[]): TravelerSlot[] =>
  people.map((person) => ({
    type: 'ADULT',
    passenger: person ? new BookingTravelerSimplifiedModel(person) : undefined,
  }));

const SAME = 'NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX';
const UNREACHABLE = 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE';
const PURPOSE = 'NATIVE_APP_CUBA_MUST_COMPLETE_INFO';

test('tells who is there twice, who cannot be reached, and who has yet to say why they fly to Cuba', () => {
  const luis = { firstName: 'Luis', lastName: 'Ruiz', restrictionsHabanaId: 0 };
  expect(findProblems(take(ana, luis, null), false)).toEqual([[], [], []]);
  expect(findProblems(take(ana, { firstName: ' ana', lastName: 'RUIZ ' }, null), false)).toEqual([
    [SAME],
    [SAME],
    [],
  ]);
  expect(findProblems(take({ ...ana, phone: null }, luis), false)).toEqual([
    [UNREACHABLE],
    [UNREACHABLE],
  ]);
  expect(findProblems(take(null, luis), false)).toEqual([[], []]);
  expect(findProblems(take(ana, luis, null), true)).toEqual([[PURPOSE], [], []]);
});
