import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { SeatUIModel } from '#/models/cart/seatmaps';

import { FareUpgradeOffer } from './FareUpgradeOffer';

test('a traveler accepts the conditions of an exit row before its seat changes the fare', async () => {
  const onAccept = jest.fn();
  await renderPage(FareUpgradeOffer, {
    cart: BookingShoppingCartUIModel.create({}),
    segmentIndex: 0,
    seat: new SeatUIModel({
      code: '2A',
      seatChoiceClass: 'SeatChoiceFareUpgrade',
      choice: { code: '2A', seatCharacteristics: ['EXIT_ROW'], upsell: {} },
    }),
    travelersNumber: 1,
    onAccept,
  });
  fireEvent.press(screen.getByText('Choose this seat'));
  expect(onAccept).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Yes, I can help'));
  expect(onAccept).toHaveBeenCalledTimes(1);
});
