import { startTransition, useMemo, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { BookingStepControl } from '#/components/step';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import { countSeats } from '#/models/booking/searchCodes';
import { isFareInCart } from '#/models/booking/selectFare';
import { waitForPaint } from '#/platform/idle';
import type { RootState } from '#/store/asyncActions';
import { getBookingLegsCollectionsFiltered } from '#/store/booking/bookingResults';

import { findFare, getLegKey, type FlightFare, toFareSelection } from './fares';
import { useFareUpsell } from './useFareUpsell';
import { useAddFareToCart } from './useAddFareToCart';

/**
 * The open flight and its selected fare, by key, because each search creates new objects for them.
 */
interface SelectionKeys {
  legKey?: string;
  fareType?: string | null;
}

interface Options {
  legIndex: number;
  travelers: string;
  isLoaded: boolean;
  reload: () => Promise<void>;
}

const findLeg = (state: RootState, legIndex: number, legKey?: string) =>
  getBookingLegsCollectionsFiltered(state, legIndex).find((leg) => getLegKey(leg) === legKey);

/**
 * `latest` contains the last selection at once. The state follows after a paint, so that the press
 * is visible first.
 */
const useDeferredSelection = () => {
  const latest = useRef<SelectionKeys>(undefined);
  const [selection, setSelection] = useState<SelectionKeys>();
  const select = async (keys?: SelectionKeys) => {
    latest.current = keys;
    await waitForPaint();
    startTransition(() => setSelection(latest.current));
  };
  return { selection, latest, select };
};

export const useFareSelection = (step: BookingStepControl, options: Options) => {
  const { legIndex, travelers, isLoaded, reload } = options;
  const { cart } = step;
  const seats = countSeats(travelers);
  const isFlexible = legIndex > 0 && isFlexFare(cart?.getLegFareType(legIndex - 1));
  const fareCriteria = useMemo(() => ({ seats, isFlexible }), [seats, isFlexible]);
  const store = useStore<RootState>();
  const { selection, latest, select } = useDeferredSelection();
  const selectionInCart = useMemo<SelectionKeys>(
    () => ({
      legKey: cart?.getSegmentCodesByLegIndex(legIndex)?.join('.'),
      fareType: cart?.getLegFareType(legIndex),
    }),
    [cart, legIndex],
  );
  const { legKey, fareType } = selection ?? selectionInCart;
  // Selects the open flight, not the list, so that a change of filters renders only the flights.
  const openLeg = useSelector((state: RootState) =>
    isLoaded ? findLeg(state, legIndex, legKey) : undefined,
  );
  const selectedFare = useMemo(
    () => findFare(openLeg, seats, fareType),
    [openLeg, seats, fareType],
  );

  const addFareToCart = useAddFareToCart(step, {
    legIndex,
    travelers,
    reload,
    onFareAdded: () => select(undefined),
  });
  const { offerUpsell, prepareOffer } = useFareUpsell(addFareToCart, seats);

  const isContinuing = useRef(false);

  const toggleLeg = useStableCallback((leg: Leg) => {
    const key = getLegKey(leg);
    const isOpen = key === (latest.current ?? selectionInCart).legKey;
    return select({ legKey: isOpen ? undefined : key });
  });
  const selectFare = useStableCallback(async (fare: FlightFare) => {
    await select({ legKey: getLegKey(fare.leg), fareType: fare.legFare.fareType });
    if (legIndex === 0) prepareOffer(fare);
  });
  const clearFare = useStableCallback((leg: Leg) => select({ legKey: getLegKey(leg) }));
  const continueWithFare = useStableCallback(async (fare?: FlightFare) => {
    const lastSelection = latest.current ?? selectionInCart;
    const lastLeg = findLeg(store.getState(), legIndex, lastSelection.legKey);
    const lastFare = findFare(lastLeg, seats, lastSelection.fareType);
    const fareToAdd = fare ?? lastFare;
    if (!fareToAdd || isContinuing.current) return;
    isContinuing.current = true;
    try {
      const isInCart = cart && lastFare && isFareInCart(cart, toFareSelection(lastFare, options));
      const hasOffer = legIndex === 0 && !isInCart && (await offerUpsell(fareToAdd));
      if (!hasOffer) await addFareToCart(fareToAdd);
    } finally {
      isContinuing.current = false;
    }
  });
  const addSelectedFare = useStableCallback(addFareToCart);

  return useMemo(
    () => ({
      fareCriteria,
      openLeg,
      selectedFare,
      toggleLeg,
      selectFare,
      clearFare,
      continueWithFare,
      addFareToCart: addSelectedFare,
    }),
    [
      fareCriteria,
      openLeg,
      selectedFare,
      toggleLeg,
      selectFare,
      clearFare,
      continueWithFare,
      addSelectedFare,
    ],
  );
};

export type FareSelectionState = ReturnType<typeof useFareSelection>;
