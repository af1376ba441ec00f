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
import { updateBookingUpsell } from '#/store/booking/bookingFlowActions';
import { isRoundTripSearched } from '#/store/booking/bookingResults';
import { getLanguage } from '#/store/sessionSelectors';

import { getEstimatedPrice } from '../shared/fares';
import { findUpsellFare, type FlightFare } from './fares';

/** How long the user waits for the content of the offer. After that, nothing is offered. */
const CONTENT_TIMEOUT_MS = 3000;
const BUSY_DELAY_MS = 100;

type AddFareToCart = (selectedFare: FlightFare) => unknown;
type UpsellContent = Partial<UpsellBenefits> | null;

const useUpsellContent = () => {
  const language = useSelector(getLanguage);
  const offers = useSelector(({ booking }: RootState) => booking.detailedFares);
  const { market: marketType, regionCode } = offers ?? {};
  const requests = useRef<Partial<Record<string, Promise<UpsellContent>>>>({});

  return async (fareType: string): Promise<UpsellContent> => {
    if (!marketType || !regionCode) return null;
    const key = [marketType, regionCode, language, fareType].join();
    requests.current[key] ??= BenefitsCmsService.retrieveUpsellBenefits(
      marketType,
      regionCode,
      language,
      fareType,
    ).catch(() => {
      delete requests.current[key];
      return null;
    });
    return requests.current[key];
  };
};

const createUpsellAction = (selectedFare: LegFareEstimate, acceptedFare: LegFareEstimate) => {
  const getPrice = (fare: LegFareEstimate) => getEstimatedPrice(fare, true) ?? 0;
  return updateBookingUpsell({
    previousFamilyFare: getFareLabel(selectedFare.fareType),
    nextFamilyFare: getFareLabel(acceptedFare.fareType),
    revenueUpsell: getPrice(acceptedFare),
    revenueWithoutUpsell: getPrice(selectedFare),
  });
};

export const useFareUpsell = (addFareToCart: AddFareToCart, seats: number) => {
  const dispatch = useDispatch();
  const screenId = useScreenId();
  const loadContent = useUpsellContent();
  const isRoundTrip = useSelector(isRoundTripSearched);

  return {
    prepareOffer: (selectedFare: FlightFare) => {
      if (findUpsellFare(selectedFare, seats))
        void loadContent(selectedFare.legFare.fareType ?? '');
    },
    /**
     * Resolves with true if the caller must not add the fare: the offer is open and adds the fare
     * that the user selects there, or the user has left the screen.
     */
    offerUpsell: async (selectedFare: FlightFare): Promise<boolean> => {
      const { leg, legFare } = selectedFare;
      const upsellFare = findUpsellFare(selectedFare, seats);
      if (!upsellFare) return false;
      const upsellData = await runBusyTask(screenId, BUSY_DELAY_MS, () =>
        withTimeout(loadContent(legFare.fareType ?? ''), CONTENT_TIMEOUT_MS).catch(() => null),
      );
      if (Navigation.getTopScreenId() !== screenId) return true;
      if (!upsellData) return false;
      await NavigationService.showModal({
        screen: ScreenNames.BOOKING_ACCEPT_FARE_RESTRICTIONS,
        topBarTransparent: true,
        passProps: {
          leg,
          legFare,
          upsellFare,
          upsellData,
          isRoundTrip,
          continueWithSelectedFare: async (acceptedFare) => {
            await addFareToCart({ leg, legFare: acceptedFare });
            if (acceptedFare !== legFare) dispatch(createUpsellAction(legFare, acceptedFare));
          },
        },
      });
      return true;
    },
  };
};
