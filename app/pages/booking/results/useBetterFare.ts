import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { withTimeLimit } from '#/platform/time-limit';
import { BenefitsCmsService } from '#/services/content/fareContent';
import type { RootState } from '#/store/asyncActions';
import { isRoundTripSearched } from '#/store/bookingResults';
import { getLanguage } from '#/store/sessionSelectors';

import { findBetterFare, type PickedFare } from './fares';

/** Nobody waits longer than this, in milliseconds, to be offered something. */
const PATIENCE = 3000;

type Take = (picked: PickedFare) => unknown;

/** Before a fare is taken, tells what it leaves out and offers the next better one. */
export const useBetterFare = (take: Take, seats: number) => {
  const isAsked = useRef(false);
  const [isAsking, setAsking] = useState(false);
  const language = useSelector(getLanguage);
  const { market, regionCode } = useSelector(
    ({ booking }: RootState) => booking.detailedFares ?? {},
  );
  const isRoundTrip = useSelector(isRoundTripSearched);

  const offer = async (picked: PickedFare) => {
    const { leg, legFare } = picked;
    const better = findBetterFare(picked, seats);
    if (!better || !market || !regionCode) return take(picked);
    const upsellData = await withTimeLimit(
      BenefitsCmsService.retrieveUpsellBenefits(
        market,
        regionCode,
        language,
        legFare.fareType ?? '',
      ),
      PATIENCE,
    ).catch(() => null);
    if (!upsellData) return take(picked);
    return NavigationService.showModal({
      screen: ScreenNames.BOOKING_ACCEPT_FARE_RESTRICTIONS,
      topBarTransparent: true,
      passProps: {
        leg,
        legFare,
        betterFare: better,
        upsellData,
        isRoundTrip,
        continueWithSelectedFare: (taken) => take({ leg, legFare: taken }),
      },
    });
  };

  return {
    /** The offer is on its way. */
    isAsking,
    takeOrOffer: async (picked: PickedFare) => {
      if (isAsked.current) return;
      isAsked.current = true;
      setAsking(true);
      await offer(picked);
      isAsked.current = false;
      setAsking(false);
    },
  };
};
