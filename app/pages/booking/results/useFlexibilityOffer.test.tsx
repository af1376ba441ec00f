import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { FareChoicesCollectionUIModel } from '#/models/booking/FareChoicesCollectionUIModel';
import { FareUpsellCollection } from '#/models/booking/FareUpsellCollection';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { makeFare } from '#/models/booking/legFixtures';
import { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import { TripTypes } from '#/models/booking/tripTypes';
import { change } from '#/reducers/form';

import { useFlexibilityOffer } from './useFlexibilityOffer';

const priced = { legFare: makeFare('COACH_CF') };
const unpriced = { legFare: LegFareEstimate.create({ fareType: 'COACH_CF' }) };

test.each([
  ['opens if the price of each leg is known', [priced, priced], true],
  ['is left out if a leg has no price', [priced, unpriced], false],
  ['is left out if the airline sends no fares for it', [], false],
])('the offer of flexible fares %s', async (_rule, collection, isOffered) => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const next = jest.fn();
  const store = createTestStore();
  store.dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'flightType', TripTypes.ROUND_TRIP));
  const { result } = renderHook(() => useFlexibilityOffer({ next } as never), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  const cart = BookingShoppingCartUIModel.create({
    fareChoices: new FareChoicesCollectionUIModel(),
    tripSummary: FareUpsellCollection.create({ type: 'TRIP_SUMMARY', collection }),
  });
  await result.current(cart);
  expect([showModal, next].map(({ mock }) => mock.calls.length)).toEqual(
    isOffered ? [1, 0] : [0, 1],
  );
});
