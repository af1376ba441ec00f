import { act } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import type { openHost } from '#/flows/hostForTest';
import { isFailure } from '#/store/asyncActions';

/** Begins the check-in of a trip for which a better cabin is on sale, and answers the trip and the step in view. */
export const beginCheckIn = async (
  host: Awaited<ReturnType<typeof openHost>>,
  pnrCode = 'LIGERA',
) => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { openPartyCart } = await import('./renewCheckIn');
  const { dispatch } = host.store;
  await host.reset();
  const found = await act(() => dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  const legCode = isFailure(found) ? '' : found[0]!.getAllLegs()[0]!.legCode;
  const trip = { flowObject, pnrCode, legCode };
  await act(() => NavigationService.showModal({ screen: 'FLIGHT_STATUS' }));
  const step = { ...trip, componentId: host.topId(), pageName: 'MY_TRIPS_UPGRADE' };
  await act(() => dispatch(openPartyCart(trip)));
  return { trip, step };
};
