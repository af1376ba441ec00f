import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const IMPRESSION_DELAY_MS = 8000;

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
