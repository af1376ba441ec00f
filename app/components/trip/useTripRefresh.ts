import { useDispatch } from 'react-redux';

import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshTrips } from '#/store/trips/refreshTrips';

export const useTripRefresh = () => {
  const dispatch = useDispatch<AppDispatch>();
  return useAsyncCallback(() =>
    isConnected() ? dispatch(refreshTrips()) : showNoInternetMessage(),
  );
};
