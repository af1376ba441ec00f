import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import { makeState } from '#/reducers/stateFixtures';

import {
  getTravelersForSlot,
  getTravelerSlots,
  getCartWithCurrentTravelers,
} from './bookingTravelers';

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
  const cart = BookingShoppingCartUIModel.create({ travelersCode: 'A1' });
  const bookingShoppingCart = cart.setTravelers([traveler]);
  return makeState({ member, booking: { ...booking, bookingShoppingCart } });
};
const signInAfter = (passenger: BookingPassenger, member?: typeof MEMBER) =>
  getTravelerSlots(withCart(passenger, member))[0]?.selectedPassenger;

test('who types their own name and then signs in flies with their number', () => {
  expect(signInAfter(typed, MEMBER)).toMatchObject({ ...typed, ...asMember });
  expect(signInAfter(typed)).toMatchObject({ id: null, frequentFlyerNumber: null });
});

test('the cart is to be saved again once, for the number that a new sign-in brings', () => {
  const named = getCartWithCurrentTravelers(withCart(typed, MEMBER))?.getTravelerInfoByIndex(0);
  expect(named?.frequentFlyerNumber).toBe(asMember.frequentFlyerNumber);
  expect(getCartWithCurrentTravelers(withCart({ ...typed, ...asMember }, MEMBER))).toBeUndefined();
  expect(getCartWithCurrentTravelers(withCart(typed))).toBeUndefined();
});

test.each([
  ['a namesake', { dateOfBirth: '1960-01-02' }],
  ['a number of another program', { frequentFlyerProgram: 'AF', frequentFlyerNumber: '12' }],
])('%s stays as typed', (_case, other) => {
  expect(signInAfter({ ...typed, ...other }, MEMBER)).toMatchObject({ id: null, ...other });
});

test('a place is offered to whom the page of travellers takes there, and to whoever has to tell their age', () => {
  const birthdays = { Leo: '2016-02-02', Luz: '', Mia: '2018-01-02' };
  const travelers = Object.entries(birthdays).map(([firstName, dateOfBirth], index) => ({
    ...{ id: index, nickname: firstName, firstName, lastName: 'Gil', dateOfBirth },
  }));
  const { booking } = makeState();
  // Nobody stands in it yet.
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode: 'A2_C1' });
  const state = makeState({
    member: { ...MEMBER, travelers },
    booking: { ...booking, bookingShoppingCart, newDepartingDate: '2030-01-01' },
  });
  const listNames = (slot: number) =>
    getTravelersForSlot(state, slot).map(({ traveler }) => traveler.firstName);
  expect(listNames(0)).toEqual(['Ana', 'Luz']);
  expect(listNames(1)).toEqual(['Ana', 'Leo', 'Luz']);
  expect(listNames(2)).toEqual(['Luz', 'Mia']);
});
