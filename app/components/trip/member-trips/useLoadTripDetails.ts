import { useDispatch } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { AppDispatch } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { fetchMissingTripDetails } from '#/store/trips/fetchMissingTripDetails';

/** Reads what a trip still lacks. That is kept with the trip, also where nobody looks at it any more when it comes. */
export const useLoadTripDetails = (pnrCode?: string) => {
  const dispatch = restrictDispatch(useDispatch<AppDispatch>(), { showsFailure: false });
  return useLoad(pnrCode, () => dispatch(fetchMissingTripDetails({ pnrCode: pnrCode ?? '' })));
};
