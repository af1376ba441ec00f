import { useDispatch } from 'react-redux';

import { keepReading } from '#/components/trip/fresh-status';
import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { updateTripCentralAndFlightStatus } from '#/store/trips/updateTripCentralAndFlightStatus';

/** Keeps the followed flights in step with the airline while somebody looks at the tab. */
export const useFreshStatuses = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useWhileSeen(() => keepReading(() => void dispatch(updateTripCentralAndFlightStatus())));
};
