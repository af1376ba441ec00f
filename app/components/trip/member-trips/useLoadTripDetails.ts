import { useDispatch } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { AppDispatch } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { fetchMissingTripDetails } from '#/store/trips/fetchMissingTripDetails';

/** The request continues when the screen closes, because the details are stored with the trip. */
export const useLoadTripDetails = (pnrCode?: string) => {
  const dispatch = restrictDispatch(useDispatch<AppDispatch>(), { showsFailure: false });
  return useLoad(pnrCode, () => dispatch(fetchMissingTripDetails({ pnrCode: pnrCode ?? '' })));
};
