import { act, fireEvent, screen } from '@testing-library/react-native';

import { createTestStore, renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import { change } from '#/reducers/form';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';
import { getTravelerSlots, assignTravelerToSlot } from '#/store/booking/bookingTravelers';
import { savePerson } from '#/store/profile/savePerson';

import AddPassenger from './AddPassenger';

jest.mock('#/store/profile/savePerson', () => ({
  ...jest.requireActual('#/store/profile/savePerson'),
  savePerson: jest.fn(() => async () => undefined),
}));

const residence = { countryCode: 'US', stateCode: 'TX' };

test.each([
  ['the form of a child starts with the residence of the first traveler', 'A1_C1', residence],
  ['the form of another adult starts without a residence', 'A2', {}],
])('%s', async (_case, travelersCode, expected) => {
  const { booking } = makeState();
  const first = new BookingTravelerSimplifiedModel({
    ...residence,
    firstName: 'Ana',
    lastName: 'Ruiz',
    paxType: 'ADULT',
  });
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode });
  const { store } = await renderPage(
    AddPassenger,
    { passengerIndex: 1 },
    makeState({ booking: { ...booking, bookingShoppingCart, selectedPassengers: [first] } }),
  );
  expect(store.getState().form.bookingEditPsxSlot1?.values).toEqual(expected);
});

test('correcting the residence of the first traveler also changes it for children who had the same one', async () => {
  const { booking } = makeState();
  const ana = { firstName: 'Ana', lastName: 'Ruiz', paxType: 'ADULT', ...residence };
  const child = { ...ana, paxType: 'CHILD' };
  const travelers = [ana, child, { ...child, countryCode: 'ES', stateCode: null }];
  const bookingShoppingCart = BookingShoppingCartUIModel.create({
    travelersCode: 'A1_C2',
  }).setTravelers(travelers.map((traveler) => new BookingTravelerSimplifiedModel(traveler)));
  const store = createTestStore(makeState({ booking: { ...booking, bookingShoppingCart } }));
  const corrected = { ...ana, countryCode: 'MX', stateCode: null };
  await store.dispatch(assignTravelerToSlot({ slot: 0, traveler: corrected }));
  const countries = getTravelerSlots(store.getState()).map(
    ({ selectedPassenger: person }) => person?.countryCode,
  );
  expect(countries).toEqual(['MX', 'MX', 'ES']);
});

test('after a traveler was assigned to a slot, the form of that slot starts empty for the next one', async () => {
  jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
  const { booking } = makeState();
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode: 'A1_C1' });
  const bookingWithEmptySlots = { ...booking, bookingShoppingCart, newDepartingDate: '2030-01-01' };
  const form = 'bookingEditPsxSlot1';
  const { store } = await renderPage(
    AddPassenger,
    { passengerIndex: 1 },
    makeState({ booking: bookingWithEmptySlots }),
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

  // Another adult joins the booking and gets this slot.
  const { form: savedForms } = store.getState();
  const next = await renderPage(
    AddPassenger,
    { passengerIndex: 1 },
    makeState({ booking: bookingWithEmptySlots, form: savedForms }),
  );
  expect(next.store.getState().form[form]?.values).toEqual({});
});

test.each([
  [
    'a father replaces his saved son of the same name, and is saved as a new traveler',
    true,
    '7',
    'new',
  ],
  [
    'a father replaces his son, who was saved from this booking, and is saved as a new traveler',
    true,
    null,
    'new',
  ],
  [
    'a saved son gets another date of birth, and stays the same traveler',
    false,
    '7',
    { nickname: 'Junior' },
  ],
])('%s', async (_case, isNew, id, owner) => {
  jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
  const { booking } = makeState();
  const names = { gender: 'M', firstName: 'Leo', lastName: 'Ruiz' } as const;
  const son = { ...names, nickname: 'Junior', dateOfBirth: '2001-05-05' };
  const travelers = [{ firstName: 'Ana' }, { ...son, id }].map(
    (passenger) => new BookingTravelerSimplifiedModel({ ...passenger, paxType: 'ADULT' }),
  );
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode: 'A2' });
  const { store } = await renderPage(
    AddPassenger,
    { passengerIndex: 1, isNew },
    makeState({
      member: { travelers: [{ ...son, id: 7 }] },
      booking: { ...booking, bookingShoppingCart, selectedPassengers: travelers },
    }),
  );
  const entered = { ...names, dateOfBirth: '1970-05-05', save: true, nickname: 'Papá' };
  act(() =>
    Object.entries(entered).forEach(([field, value]) =>
      store.dispatch(change('bookingEditPsxSlot1', field, value)),
    ),
  );
  fireEvent.press(screen.getByText(texts.NATIVE_FLIGHTSTATUS_DONE));
  expect(savePerson).toHaveBeenLastCalledWith(expect.objectContaining({ owner }));
});
