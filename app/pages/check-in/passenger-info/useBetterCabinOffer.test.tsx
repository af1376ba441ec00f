import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageForTest';
import type { StepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';

import { checkInForTest } from '../shared/checkInForTest';
import { useBetterCabinOffer } from './useBetterCabinOffer';

const { open, save, pay } = checkInForTest();

test('a better cabin that was paid is offered no more to who manages that flight', async () => {
  const show = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const store = createTestStore();
  const step = { props: {}, isManageBooking: true } as StepControl;
  const openTrip = () => open('SEMANA', 'Rivera', 'MANAGE');
  const listOffered = ({ pnr, cart }: Awaited<ReturnType<typeof openTrip>>) =>
    pnr.getAllLegs().map((leg) => {
      show.mockClear();
      renderHook(() => useBetterCabinOffer(step, { pnr, leg, cart }, 0), {
        wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
      });
      return show.mock.calls.length > 0;
    });

  const trip = await openTrip();
  expect(listOffered(trip)).toEqual([true, true]);
  const ofWayOut = trip.cart
    .getUpsellOffers()
    .find(({ segmentCode }) => trip.leg.getSegmentCodes().includes(segmentCode ?? ''))!;
  await pay(await save(trip.cart.addCabinUpgradeForAllPassengers(ofWayOut)));
  expect(listOffered(await openTrip())).toEqual([false, true]);
});
