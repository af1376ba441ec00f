import { useDispatch } from 'react-redux';

import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshStaleTrips } from '#/store/trips/refreshStaleTrips';

import { startPolling } from './startPolling';

export const useTripPolling = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useVisibleEffect(() =>
    startPolling((visibleSince) => void dispatch(refreshStaleTrips(visibleSince))),
  );
};
