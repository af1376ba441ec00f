import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';

import PassengersPicker from './PassengersPicker';

const openPicker = (travelers: object[] = []) => {
  const { booking } = makeState();
  const bookingShoppingCart = BookingShoppingCartUIModel.create({ travelersCode: 'A1' });
  const member = {
    ffNumber: 100200302,
    passengerData: { id: 7, firstName: 'Ana', lastName: 'Núñez', dateOfBirth: '1993-07-25' },
    travelers,
  };
  return renderPage(
    PassengersPicker,
    { passengerIndex: 0 },
    makeState({
      member,
      booking: { ...booking, bookingShoppingCart, newDepartingDate: '2030-01-01' },
    }),
  );
};

test('once a traveler is selected, the form for a new person cannot be opened', async () => {
  const resetTo = jest.spyOn(NavigationService, 'resetTo').mockResolvedValue();
  await openPicker();
  fireEvent.press(screen.getByRole('radio', { name: /Ana/ }));
  fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_ADD_PLACEHOLDER));
  expect(resetTo).not.toHaveBeenCalled();
});

test('only the selected traveler has a check mark, even if the airline sends no ids', async () => {
  await openPicker(['Leo', 'Mia'].map((firstName) => ({ firstName, nickname: firstName })));
  fireEvent.press(screen.getByRole('radio', { name: /Mia/ }));
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  expect(screen.getByRole('radio', { name: /Mia/ })).toBeChecked();
});
