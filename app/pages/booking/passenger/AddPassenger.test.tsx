import { openPage } from '#/components/page/pageForTest';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import { makeState } from '#/reducers/stateForTest';

import AddPassenger from './AddPassenger';

const residence = { countryCode: 'US', stateCode: 'TX' };

test.each([
  ['a child begins with where the first traveller lives', 'CHILD', residence],
  ['another adult tells it anew', 'ADULT', {}],
])('%s', async (_case, paxType, expected) => {
  const { booking } = makeState();
  const first = new BookingTravelerSimplifiedModel({
    ...residence,
    ...{ firstName: 'Ana', lastName: 'Ruiz', paxType: 'ADULT' },
  });
  const bookingShoppingCart = BookingShoppingCartUIModel.create({}).setTravelers([
    first,
    new BookingTravelerSimplifiedModel({ paxType }),
  ]);
  const { store } = await openPage(
    AddPassenger,
    { passengerIndex: 1 },
    makeState({ booking: { ...booking, bookingShoppingCart } }),
  );
  expect(store.getState().form.bookingEditPsxSlot1?.values).toEqual(expected);
});
