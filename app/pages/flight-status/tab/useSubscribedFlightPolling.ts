import { useDispatch } from 'react-redux';

import { startPolling } from '#/components/trip/status-polling';
import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { updateTripCentralAndFlightStatus } from '#/store/trips/updateTripCentralAndFlightStatus';

export const useSubscribedFlightPolling = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useVisibleEffect(() => startPolling(() => void dispatch(updateTripCentralAndFlightStatus())));
};
