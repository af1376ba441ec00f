import { act, fireEvent, screen } from '@testing-library/react-native';

import { createTestStore, renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import { change } from '#/reducers/form';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';
import { getTravelerSlots, assignTravelerToSlot } from '#/store/bookingTravelers';
import { savePerson } from '#/store/savePerson';

import AddPassenger from './AddPassenger';

jest.mock('#/store/savePerson', () => ({
  ...jest.requireActual('#/store/savePerson'),
  savePerson: jest.fn(() => async () => undefined),
}));

const residence = { countryCode: 'US', stateCode: 'TX' };

test.each([
  ['a child begins with where the first traveller lives', 'A1_C1', residence],
  ['another adult tells it anew', 'A2', {}],
])('%s', async (_case, travelersCode, expected) => {
  const { booking } = makeState();
  const first = new BookingTravelerSimplifiedModel({
    ...residence,
    ...{ firstName: 'Ana', lastName: 'Ruiz', paxType: 'ADULT' },
  });
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode });
  const { store } = await renderPage(
    AddPassenger,
    { passengerIndex: 1 },
    makeState({ booking: { ...booking, bookingShoppingCart, selectedPassengers: [first] } }),
  );
  expect(store.getState().form.bookingEditPsxSlot1?.values).toEqual(expected);
});

test('a child moves with the first traveller, who has corrected where they live', async () => {
  const { booking } = makeState();
  const ana = { firstName: 'Ana', lastName: 'Ruiz', paxType: 'ADULT', ...residence };
  const child = { ...ana, paxType: 'CHILD' };
  const party = [ana, child, { ...child, countryCode: 'ES', stateCode: null }];
  const bookingShoppingCart = BookingShoppingCartUIModel.create({
    travelersCode: 'A1_C2',
  }).setTravelers(party.map((traveler) => new BookingTravelerSimplifiedModel(traveler)));
  const store = createTestStore(makeState({ booking: { ...booking, bookingShoppingCart } }));
  const corrected = { ...ana, countryCode: 'MX', stateCode: null };
  await store.dispatch(assignTravelerToSlot({ slot: 0, traveler: corrected }));
  const countries = getTravelerSlots(store.getState()).map(
    ({ selectedPassenger: person }) => person?.countryCode,
  );
  expect(countries).toEqual(['MX', 'MX', 'ES']);
});

test('whoever has taken a place stands in no other form, whatever places there are later', async () => {
  jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
  const { booking } = makeState();
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode: 'A1_C1' });
  const isFree = { ...booking, bookingShoppingCart, newDepartingDate: '2030-01-01' };
  const form = 'bookingEditPsxSlot1';
  const { store } = await renderPage(
    AddPassenger,
    { passengerIndex: 1 },
    makeState({ booking: isFree }),
  );
  const leo = { gender: 'M', firstName: 'Leo', lastName: 'Ruiz', dateOfBirth: '2022-05-05' };
  act(() =>
    Object.entries({ ...leo, ktn: '12345678' }).forEach(([field, value]) =>
      store.dispatch(change(form, field, value)),
    ),
  );
  fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_PAX_SELECTION_CTA));
  expect(store.getState().booking.selectedPassengers?.[1]).toMatchObject(leo);
  screen.unmount();

  // One more adult comes along, and takes that place.
  const { form: kept } = store.getState();
  const next = await renderPage(
    AddPassenger,
    { passengerIndex: 1 },
    makeState({ booking: isFree, form: kept }),
  );
  expect(next.store.getState().form[form]?.values).toEqual({});
});

test.each([
  ['a father takes the place of his saved son who is called the same, who stays', true, '7', 'new'],
  ['a father takes that of his son who was saved from this booking', true, null, 'new'],
  ['a saved son gets another birthday', false, '7', { nickname: 'Junior' }],
])('%s', async (_case, isNew, id, owner) => {
  jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
  const { booking } = makeState();
  const names = { gender: 'M', firstName: 'Leo', lastName: 'Ruiz' } as const;
  const son = { ...names, nickname: 'Junior', dateOfBirth: '2001-05-05' };
  const party = [{ firstName: 'Ana' }, { ...son, id }].map(
    (one) => new BookingTravelerSimplifiedModel({ ...one, paxType: 'ADULT' }),
  );
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode: 'A2' });
  const { store } = await renderPage(
    AddPassenger,
    { passengerIndex: 1, isNew },
    makeState({
      member: { travelers: [{ ...son, id: 7 }] },
      booking: { ...booking, bookingShoppingCart, selectedPassengers: party },
    }),
  );
  const typed = { ...names, dateOfBirth: '1970-05-05', save: true, nickname: 'Papá' };
  act(() =>
    Object.entries(typed).forEach(([field, value]) =>
      store.dispatch(change('bookingEditPsxSlot1', field, value)),
    ),
  );
  fireEvent.press(screen.getByText(texts.NATIVE_FLIGHTSTATUS_DONE));
  expect(savePerson).toHaveBeenLastCalledWith(expect.objectContaining({ owner }));
});
