import { useDispatch } from 'react-redux';

import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshStaleTrips } from '#/store/trips/refreshStaleTrips';

import { startPolling } from './startPolling';

/** Keeps the coming trips in step with the airline while somebody looks at the screen. */
export const useTripPolling = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useVisibleEffect(() => startPolling((seenSince) => void dispatch(refreshStaleTrips(seenSince))));
};
