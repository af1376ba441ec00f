import { useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { labelFare } from '#/analytics/purchaseLabels';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { workFor } from '#/flows/engine/busyScreens';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import { Navigation, useScreenId } from '#/platform/navigation';
import { withTimeLimit } from '#/platform/time-limit';
import { BenefitsCmsService, type UpsellBenefits } from '#/services/content/fareContent';
import type { RootState } from '#/store/asyncActions';
import { updateBookingUpsell } from '#/store/bookingFlowActions';
import { isRoundTripSearched } from '#/store/bookingResults';
import { getLanguage } from '#/store/sessionSelectors';

import { findBetterFare, getPrice, type PickedFare } from './fares';

/** Nobody waits longer than this, in milliseconds, to be offered something. */
const PATIENCE = 3000;
/** A shorter wait is not told. */
const SHORT_WAIT = 100;

type Take = (picked: PickedFare) => unknown;
type Content = Partial<UpsellBenefits> | null;

/** What a fare leaves out. It is asked for once. */
const useUpsellContent = () => {
  const language = useSelector(getLanguage);
  const offers = useSelector(({ booking }: RootState) => booking.detailedFares);
  const { market: kindOfRoute, regionCode } = offers ?? {};
  const asked = useRef<Partial<Record<string, Promise<Content>>>>({});

  return async (fareType: string): Promise<Content> => {
    if (!kindOfRoute || !regionCode) return null;
    const key = [kindOfRoute, regionCode, language, fareType].join();
    asked.current[key] ??= BenefitsCmsService.retrieveUpsellBenefits(
      kindOfRoute,
      regionCode,
      language,
      fareType,
    ).catch(() => {
      delete asked.current[key];
      return null;
    });
    return asked.current[key];
  };
};

/** Tells analytics, with the purchase, that somebody took a better fare than the one that they had chosen. */
const reportUpsell = (chosen: LegFareEstimate, taken: LegFareEstimate) => {
  const priceOf = (fare: LegFareEstimate) => getPrice(fare, true) ?? 0;
  return updateBookingUpsell(
    labelFare(chosen.fareType),
    labelFare(taken.fareType),
    priceOf(taken),
    priceOf(chosen),
  );
};

/** Before a fare is taken, tells what it leaves out and offers the next better one. */
export const useBetterFare = (take: Take, seats: number) => {
  const dispatch = useDispatch();
  const screenId = useScreenId();
  const load = useUpsellContent();
  const isRoundTrip = useSelector(isRoundTripSearched);

  return {
    /** Nobody who goes on with the fare shall wait for the offer. */
    prepareOffer: (picked: PickedFare) => {
      if (findBetterFare(picked, seats)) void load(picked.legFare.fareType ?? '');
    },
    /**
     * Answers whether there is an offer. Whoever is asked takes one of both fares there, and who has left meanwhile takes
     * none.
     */
    offerBetterFare: async (picked: PickedFare): Promise<boolean> => {
      const { leg, legFare } = picked;
      const betterFare = findBetterFare(picked, seats);
      if (!betterFare) return false;
      const upsellData = await workFor(screenId, SHORT_WAIT, () =>
        withTimeLimit(load(legFare.fareType ?? ''), PATIENCE).catch(() => null),
      );
      if (Navigation.getTopScreenId() !== screenId) return true;
      if (!upsellData) return false;
      await NavigationService.showModal({
        screen: ScreenNames.BOOKING_ACCEPT_FARE_RESTRICTIONS,
        topBarTransparent: true,
        passProps: {
          leg,
          legFare,
          betterFare,
          upsellData,
          isRoundTrip,
          continueWithSelectedFare: async (taken) => {
            await take({ leg, legFare: taken });
            if (taken !== legFare) dispatch(reportUpsell(legFare, taken));
          },
        },
      });
      return true;
    },
  };
};
