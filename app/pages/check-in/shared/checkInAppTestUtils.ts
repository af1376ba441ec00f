import { act } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import type { createTestApp } from '#/flows/flowTestUtils';
import { isFailure } from '#/store/asyncActions';

export const openCheckInStep = async (
  host: Awaited<ReturnType<typeof createTestApp>>,
  pnrCode = 'LIGERA',
) => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { openCheckInCart } = await import('./checkInCart');
  const { dispatch } = host.store;
  await host.reset();
  const found = await act(() => dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  const legCode = isFailure(found) ? '' : found[0]!.getAllLegs()[0]!.legCode;
  const trip = { flowObject, pnrCode, legCode };
  await act(() => NavigationService.showModal({ screen: 'FLIGHT_STATUS' }));
  const step = { ...trip, componentId: host.getTopScreenId(), pageName: 'MY_TRIPS_UPGRADE' };
  await act(() => dispatch(openCheckInCart(trip)));
  return { trip, step };
};
