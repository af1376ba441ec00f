import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import { makeState } from '#/reducers/stateForTest';

import { getTravelerSlots, recogniseInCart } from './bookingTravelers';

const MEMBER = {
  ffNumber: 100200302,
  passengerData: { id: 7, firstName: 'Ana', lastName: 'Núñez', dateOfBirth: '1993-07-25' },
};
const typed = { firstName: 'ana', lastName: 'Nunez', dateOfBirth: '1993-07-25' };
const asMember = { id: '7', frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };

/** Somebody who has signed in, or not, after a cart was saved for a traveller. */
const withCart = (passenger: BookingPassenger, member?: typeof MEMBER) => {
  const { booking } = makeState();
  const traveler = new BookingTravelerSimplifiedModel({ ...passenger, paxType: 'ADULT' });
  const bookingShoppingCart = BookingShoppingCartUIModel.create({}).setTravelers([traveler]);
  return makeState({ member, booking: { ...booking, bookingShoppingCart } });
};
const signInAfter = (passenger: BookingPassenger, member?: typeof MEMBER) =>
  getTravelerSlots(withCart(passenger, member))[0]?.passenger;

test('who types their own name and then signs in flies with their number', () => {
  expect(signInAfter(typed, MEMBER)).toMatchObject({ ...typed, ...asMember });
  expect(signInAfter(typed)).toMatchObject({ id: null, frequentFlyerNumber: null });
});

test('the cart is to be saved again once, for the number that a new sign-in brings', () => {
  const named = recogniseInCart(withCart(typed, MEMBER))?.getTravelerInfoByIndex(0);
  expect(named?.frequentFlyerNumber).toBe(asMember.frequentFlyerNumber);
  expect(recogniseInCart(withCart({ ...typed, ...asMember }, MEMBER))).toBeUndefined();
  expect(recogniseInCart(withCart(typed))).toBeUndefined();
});

test.each([
  ['a namesake', { dateOfBirth: '1960-01-02' }],
  ['a number of another program', { frequentFlyerProgram: 'AF', frequentFlyerNumber: '12' }],
])('%s stays as typed', (_case, other) => {
  expect(signInAfter({ ...typed, ...other }, MEMBER)).toMatchObject({ id: null, ...other });
});
