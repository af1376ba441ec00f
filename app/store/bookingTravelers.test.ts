import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import { makeState } from '#/reducers/stateForTest';

import { getTravelerSlots } from './bookingTravelers';

const MEMBER = {
  ffNumber: 100200302,
  passengerData: { id: 7, firstName: 'Ana', lastName: 'Núñez', dateOfBirth: '1993-07-25' },
};
const typed = { firstName: 'ana', lastName: 'Nunez', dateOfBirth: '1993-07-25' };
const asMember = { id: '7', frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };

/** Who holds the only place, for whoever signs in after typing a traveller. */
const signInAfter = (passenger: BookingPassenger, member?: typeof MEMBER) => {
  const { booking } = makeState();
  const cart = BookingShoppingCartUIModel.create({}).setTravelers([
    new BookingTravelerSimplifiedModel({ paxType: 'ADULT' }),
  ]);
  const state = makeState({
    member,
    booking: {
      ...booking,
      bookingShoppingCart: cart,
      selectedPassengers: [new BookingTravelerSimplifiedModel(passenger)],
    },
  });
  return getTravelerSlots(state)[0]?.passenger;
};

test('who types their own name and then signs in flies with their number', () => {
  expect(signInAfter(typed, MEMBER)).toMatchObject({ ...typed, ...asMember });
  expect(signInAfter(typed)).toMatchObject({ id: null, frequentFlyerNumber: null });
});

test.each([
  ['a namesake', { dateOfBirth: '1960-01-02' }],
  ['a number of another program', { frequentFlyerProgram: 'AF', frequentFlyerNumber: '12' }],
])('%s stays as typed', (_case, other) => {
  expect(signInAfter({ ...typed, ...other }, MEMBER)).toMatchObject({ id: null, ...other });
});
