import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { getCarQuery } from '#/models/trips/getCarQuery';
import { isFirstLegOfRoundTrip } from '#/models/trips/itinerary';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveCarRentalOptions } from '#/store/api/cartActions';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import type { TimedLeg } from '#/store/trips/legTimes';

/** Asks for a car at the destination of a round trip, for as long as one stays there, when its card is looked at. */
export const useLoadCarRentals = ({ pnr, leg, times }: TimedLeg, isCurrent: boolean): void => {
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const isWanted = isCurrent && times.hasTimeForOffers && isFirstLegOfRoundTrip(pnr, leg);
  const query = isWanted ? getCarQuery(pnr, { language, storefront }) : undefined;
  const ask = useEffectEvent(() => {
    if (query) void dispatch(retrieveCarRentalOptions(pnr.pnrCode, query));
  });
  // With another flight one stays for other days.
  const stay = JSON.stringify(query);
  useEffect(() => ask(), [pnr.pnrCode, storefront, stay]);
};
