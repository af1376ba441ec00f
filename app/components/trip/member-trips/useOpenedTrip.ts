import { useDispatch } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { AppDispatch } from '#/store/asyncActions';
import { shownByScreen } from '#/store/shownByScreen';
import { readOpenedTrip } from '#/store/trips/readOpenedTrip';

/** Reads what a trip still lacks. That is kept with the trip, also where nobody looks at it any more when it comes. */
export const useOpenedTrip = (pnrCode?: string) => {
  const dispatch = shownByScreen(useDispatch<AppDispatch>());
  return useLoad(pnrCode, () => dispatch(readOpenedTrip({ pnrCode: pnrCode ?? '' })));
};
