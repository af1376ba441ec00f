import { useDispatch } from 'react-redux';

import { useWork } from '#/components/controls/touchable/useWork';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshTrips } from '#/store/refreshTrips';

/** Whether the trips are being read anew, and what reads them. */
export const useTripRefresh = () => {
  const dispatch = useDispatch<AppDispatch>();
  return useWork(() => (isConnected() ? dispatch(refreshTrips()) : showNoInternetMessage()));
};
