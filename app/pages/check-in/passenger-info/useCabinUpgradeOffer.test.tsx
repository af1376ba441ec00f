import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import type { StepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';

import { setUpCheckInTests } from '../shared/checkInTestUtils';
import { useCabinUpgradeOffer } from './useCabinUpgradeOffer';

const { open, save, pay } = setUpCheckInTests();

test('manage booking offers a cabin upgrade until it is paid for every flight', async () => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const store = createTestStore();
  const step = { props: {}, isManageBooking: true } as StepControl;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const offered: boolean[] = [];
  for (const legIndex of [0, 1, 2]) {
    const trip = await open('SEMANA', 'Rivera', 'MANAGE');
    showModal.mockClear();
    renderHook(() => useCabinUpgradeOffer(step, trip, 0), { wrapper });
    offered.push(showModal.mock.calls.length > 0);
    const flight = trip.pnr.getAllLegs()[legIndex]?.getSegmentCodes() ?? [];
    const offer = trip.cart
      .getUpsellOffers()
      .find(({ segmentCode }) => flight.includes(segmentCode ?? ''));
    if (offer) await pay(await save(trip.cart.addCabinUpgradeForAllPassengers(offer)));
  }
  expect(offered).toEqual([true, true, false]);
});
