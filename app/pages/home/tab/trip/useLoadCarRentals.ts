import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { getCarQuery } from '#/models/trips/getCarQuery';
import { isFirstLegOfRoundTrip } from '#/models/trips/itinerary';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveCarRentalOptions } from '#/store/api/cartActions';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import type { TimedLeg } from '#/store/trips/legTimes';

export const useLoadCarRentals = ({ pnr, leg, times }: TimedLeg, isCurrent: boolean): void => {
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const shouldLoad = isCurrent && times.hasTimeForOffers && isFirstLegOfRoundTrip(pnr, leg);
  const query = shouldLoad ? getCarQuery(pnr, { language, storefront }) : undefined;
  const load = useEffectEvent(() => {
    if (query) void dispatch(retrieveCarRentalOptions(pnr.pnrCode, query));
  });
  const queryKey = JSON.stringify(query);
  useEffect(() => load(), [pnr.pnrCode, storefront, queryKey]);
};
