import { useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getFareLabel } from '#/analytics/purchaseLabels';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { runBusyTask } from '#/flows/engine/busyScreens';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import { Navigation, useScreenId } from '#/platform/navigation';
import { withTimeout } from '#/platform/withTimeout';
import { BenefitsCmsService, type UpsellBenefits } from '#/services/content/fareContent';
import type { RootState } from '#/store/asyncActions';
import { updateBookingUpsell } from '#/store/bookingFlowActions';
import { isRoundTripSearched } from '#/store/bookingResults';
import { getLanguage } from '#/store/sessionSelectors';

import { findUpsellFare, getEstimatedPrice, type FlightFare } from './fares';

/** Nobody waits longer than this, in milliseconds, to be offered something. */
const CONTENT_TIMEOUT_MS = 3000;
/** A shorter wait is not told. */
const BUSY_DELAY_MS = 100;

type AddFareToCart = (picked: FlightFare) => unknown;
type UpsellContent = Partial<UpsellBenefits> | null;

/** What a fare leaves out. It is asked for once. */
const useUpsellContent = () => {
  const language = useSelector(getLanguage);
  const offers = useSelector(({ booking }: RootState) => booking.detailedFares);
  const { market: kindOfRoute, regionCode } = offers ?? {};
  const asked = useRef<Partial<Record<string, Promise<UpsellContent>>>>({});

  return async (fareType: string): Promise<UpsellContent> => {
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
const createUpsellAction = (chosen: LegFareEstimate, taken: LegFareEstimate) => {
  const priceOf = (fare: LegFareEstimate) => getEstimatedPrice(fare, true) ?? 0;
  return updateBookingUpsell(
    getFareLabel(chosen.fareType),
    getFareLabel(taken.fareType),
    priceOf(taken),
    priceOf(chosen),
  );
};

/** Before a fare is taken, tells what it leaves out and offers the next better one. */
export const useFareUpsell = (take: AddFareToCart, seats: number) => {
  const dispatch = useDispatch();
  const screenId = useScreenId();
  const load = useUpsellContent();
  const isRoundTrip = useSelector(isRoundTripSearched);

  return {
    /** Nobody who goes on with the fare shall wait for the offer. */
    prepareOffer: (picked: FlightFare) => {
      if (findUpsellFare(picked, seats)) void load(picked.legFare.fareType ?? '');
    },
    /**
     * Answers whether there is an offer. Whoever is asked takes one of both fares there, and who has left meanwhile takes
     * none.
     */
    offerBetterFare: async (picked: FlightFare): Promise<boolean> => {
      const { leg, legFare } = picked;
      const betterFare = findUpsellFare(picked, seats);
      if (!betterFare) return false;
      const upsellData = await runBusyTask(screenId, BUSY_DELAY_MS, () =>
        withTimeout(load(legFare.fareType ?? ''), CONTENT_TIMEOUT_MS).catch(() => null),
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
            if (taken !== legFare) dispatch(createUpsellAction(legFare, taken));
          },
        },
      });
      return true;
    },
  };
};
