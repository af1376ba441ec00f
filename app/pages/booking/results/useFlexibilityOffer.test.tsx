import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { FareUpsellCollection } from '#/models/booking/FareUpsellCollection';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { TripTypes } from '#/models/booking/tripTypes';
import { change } from '#/reducers/form';

import { useFlexibilityOffer } from './useFlexibilityOffer';

test('the booking continues without an offer if the airline sends no fares for it', async () => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const next = jest.fn();
  const store = createTestStore();
  store.dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'flightType', TripTypes.ROUND_TRIP));
  const { result } = renderHook(() => useFlexibilityOffer({ next } as never), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  const tripSummary = FareUpsellCollection.create({ type: 'TRIP_SUMMARY' });
  await result.current(BookingShoppingCartUIModel.create({ tripSummary }));
  expect(showModal).not.toHaveBeenCalled();
  expect(next).toHaveBeenCalled();
});
