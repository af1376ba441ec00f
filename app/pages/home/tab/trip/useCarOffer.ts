import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getCarQuery } from '#/models/trips/carQuery';
import { isFirstLegOfRoundTrip } from '#/models/trips/itinerary';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveCarRentalOptions } from '#/store/api/cartActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import type { TimedLeg } from '#/store/trips/legTimes';
import { getCarOptionByPNRCode } from '#/store/trips/tripStatus';

/** Asks once for a car at the destination of a round trip, when its card is looked at. */
export const useCarOffer = ({ pnr, leg, times }: TimedLeg, isCurrent: boolean): void => {
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const storefront = useSelector(getStorefront);
  const hasOffer = useSelector((state: RootState) =>
    Boolean(getCarOptionByPNRCode(state, pnr.pnrCode)),
  );
  const isWanted = isCurrent && !hasOffer && times.isOfferedMore && isFirstLegOfRoundTrip(pnr, leg);
  const ask = useEffectEvent(() => {
    const query = getCarQuery(pnr, { language, storefront });
    if (query) void dispatch(retrieveCarRentalOptions(pnr.pnrCode, query));
  });
  useEffect(() => {
    if (isWanted) ask();
  }, [isWanted, pnr.pnrCode, language]);
};
