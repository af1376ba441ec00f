import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** How long promotions are there before they count, in milliseconds. */
const IMPRESSION_DELAY_MS = 8000;

/** Reports each new list of promotions once, whatever of Home is in view. */
export const useTrackPromotionImpressions = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const promotions = useSelector((state: RootState) => state.promotions.homePromotions);
  useEffect(() => {
    const timer = setTimeout(() => {
      promotions.forEach(({ Title, Intro, Destination, Pretitle }, key) =>
        dispatch(
          TrackingActions.trackEventAddPromotionImpression({
            key,
            title: String(Title || Intro || Destination || ''),
            type: String(Pretitle || Destination || ''),
          }),
        ),
      );
    }, IMPRESSION_DELAY_MS);
    return () => clearTimeout(timer);
  }, [promotions, dispatch]);
};
