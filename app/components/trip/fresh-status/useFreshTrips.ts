import { useDispatch } from 'react-redux';

import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshStaleTrips } from '#/store/trips/refreshStaleTrips';

import { keepReading } from './keepReading';

/** Keeps the coming trips in step with the airline while somebody looks at the screen. */
export const useFreshTrips = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useWhileSeen(() => keepReading((seenSince) => void dispatch(refreshStaleTrips(seenSince))));
};
