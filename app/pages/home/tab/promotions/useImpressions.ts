import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { useWhileSeen } from '#/platform/navigation';
import type { Promotion } from '#/reducers/promotions';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** How long promotions are in view before they count as seen, in milliseconds. */
const TIME_TO_SEE = 8000;

/** Reports each new set of promotions once. */
export const useImpressions = (promotions: readonly Promotion[], isCurrent: boolean): void => {
  const dispatch = useDispatch<AppDispatch>();
  const reported = useRef<readonly Promotion[]>(undefined);
  useWhileSeen(() => {
    if (!isCurrent || reported.current === promotions) return undefined;
    const timer = setTimeout(() => {
      reported.current = promotions;
      promotions.forEach(({ Title, Intro, Destination, Pretitle }, key) =>
        dispatch(
          TrackingActions.trackEventAddPromotionImpression({
            key,
            title: String(Title || Intro || Destination || ''),
            type: String(Pretitle || Destination || ''),
          }),
        ),
      );
    }, TIME_TO_SEE);
    return () => clearTimeout(timer);
  }, [promotions, isCurrent]);
};
