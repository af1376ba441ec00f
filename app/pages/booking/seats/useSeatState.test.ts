import { renderHook } from '@testing-library/react-native';

import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { SeatUIModel } from '#/models/cart/seatmaps';

import { useSeatState } from './useSeatState';

test.each([
  [{ upsellDifference: 2400 }, { look: 'available', price: { total: 2400, currencyCode: 'MXN' } }],
  [{ upsellDifference: 0 }, { look: 'available', price: { total: 0, currencyCode: 'MXN' } }],
  [{}, { look: 'occupied' }],
])('a premium seat with the estimate %j is %j', (estimate, state) => {
  const selection = { segmentIndex: 0, travelerIndexBySeat: {}, currentTravelerIndex: 0 };
  const { result } = renderHook(() =>
    useSeatState({
      cart: BookingShoppingCartUIModel.create({}),
      selection: selection as never,
      travelers: [],
      offersUpgrades: true,
    }),
  );
  const seat = new SeatUIModel({
    code: '2A',
    status: 'AVAILABLE',
    seatChoiceClass: 'SeatChoiceFareUpgrade',
    choice: { code: '2A', upsell: { legFare: { currencyCode: 'MXN', estimate } } },
  });
  expect(result.current(seat, 'FIRST_CLASS')).toEqual(state);
});
