import { useRef } from 'react';
import { useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { workFor } from '#/flows/engine/busyScreens';
import { useScreenId } from '#/platform/navigation';
import { withTimeLimit } from '#/platform/time-limit';
import { BenefitsCmsService, type UpsellBenefits } from '#/services/content/fareContent';
import type { RootState } from '#/store/asyncActions';
import { isRoundTripSearched } from '#/store/bookingResults';
import { getLanguage } from '#/store/sessionSelectors';

import { findBetterFare, type PickedFare } from './fares';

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
  const { market, regionCode } = offers ?? {};
  const asked = useRef<Partial<Record<string, Promise<Content>>>>({});

  return async (fareType: string): Promise<Content> => {
    if (!market || !regionCode) return null;
    const key = [market, regionCode, language, fareType].join();
    asked.current[key] ??= BenefitsCmsService.retrieveUpsellBenefits(
      market,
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

/** Before a fare is taken, tells what it leaves out and offers the next better one. */
export const useBetterFare = (take: Take, seats: number) => {
  const isAsked = useRef(false);
  const screenId = useScreenId();
  const load = useUpsellContent();
  const isRoundTrip = useSelector(isRoundTripSearched);

  const offer = async (picked: PickedFare) => {
    const { leg, legFare } = picked;
    const better = findBetterFare(picked, seats);
    if (!better) return take(picked);
    const upsellData = await withTimeLimit(load(legFare.fareType ?? ''), PATIENCE).catch(
      () => null,
    );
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
    /** Nobody who goes on with the fare shall wait for the offer. */
    prepareOffer: (picked: PickedFare) => {
      if (findBetterFare(picked, seats)) void load(picked.legFare.fareType ?? '');
    },
    takeOrOffer: async (picked: PickedFare) => {
      if (isAsked.current) return;
      isAsked.current = true;
      try {
        await workFor(screenId, SHORT_WAIT, () => offer(picked));
      } finally {
        isAsked.current = false;
      }
    },
  };
};
