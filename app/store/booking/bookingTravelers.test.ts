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
const enteredTraveler = { firstName: 'ana', lastName: 'Nunez', dateOfBirth: '1993-07-25' };
const memberFields = { id: '7', frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };

const createStateWithCart = (passenger: BookingPassenger, member?: typeof MEMBER) => {
  const { booking } = makeState();
  const traveler = new BookingTravelerSimplifiedModel({ ...passenger, paxType: 'ADULT' });
  const cart = BookingShoppingCartUIModel.create({ travelersCode: 'A1' });
  const bookingShoppingCart = cart.setTravelers([traveler]);
  return makeState({ member, booking: { ...booking, bookingShoppingCart } });
};
const getPassengerAfterSignIn = (passenger: BookingPassenger, member?: typeof MEMBER) =>
  getTravelerSlots(createStateWithCart(passenger, member))[0]?.selectedPassenger;

test('a member who enters their own name and then signs in gets their member number', () => {
  expect(getPassengerAfterSignIn(enteredTraveler, MEMBER)).toMatchObject({
    ...enteredTraveler,
    ...memberFields,
  });
  expect(getPassengerAfterSignIn(enteredTraveler)).toMatchObject({
    id: null,
    frequentFlyerNumber: null,
  });
});

test('the cart has to be saved once after a sign-in has added the member number', () => {
  const traveler = getCartWithCurrentTravelers(
    createStateWithCart(enteredTraveler, MEMBER),
  )?.getTravelerInfoByIndex(0);
  expect(traveler?.frequentFlyerNumber).toBe(memberFields.frequentFlyerNumber);
  expect(
    getCartWithCurrentTravelers(
      createStateWithCart({ ...enteredTraveler, ...memberFields }, MEMBER),
    ),
  ).toBeUndefined();
  expect(getCartWithCurrentTravelers(createStateWithCart(enteredTraveler))).toBeUndefined();
});

test.each([
  ['a namesake', { dateOfBirth: '1960-01-02' }],
  ['a number of another program', { frequentFlyerProgram: 'AF', frequentFlyerNumber: '12' }],
])('%s stays as entered', (_case, changes) => {
  expect(getPassengerAfterSignIn({ ...enteredTraveler, ...changes }, MEMBER)).toMatchObject({
    id: null,
    ...changes,
  });
});

test('a slot is offered to travelers whose age fits, and to those without a date of birth', () => {
  const birthdays = { Leo: '2016-02-02', Luz: '', Mia: '2018-01-02' };
  const travelers = Object.entries(birthdays).map(([firstName, dateOfBirth], index) => ({
    id: index,
    nickname: firstName,
    firstName,
    lastName: 'Gil',
    dateOfBirth,
  }));
  const { booking } = makeState();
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
