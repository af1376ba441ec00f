import { startTransition, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { BookingStepControl } from '#/components/step';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import { countSeats } from '#/models/booking/searchCodes';
import { isFareInCart } from '#/models/booking/selectFare';
import { waitForPaint } from '#/platform/idle';
import type { RootState } from '#/store/asyncActions';
import { getBookingLegsCollectionsFiltered } from '#/store/bookingResults';

import { getLegKey, type FlightFare, toFareSelection } from './fares';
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
}

const NO_LEGS: readonly Leg[] = [];

const resolveSelection = (
  legs: readonly Leg[],
  seats: number,
  { legKey, fareType }: SelectionKeys,
) => {
  const openLeg = legs.find((leg) => getLegKey(leg) === legKey);
  const legFare = openLeg?.getAvailableFares(seats).find((fare) => fare.fareType === fareType);
  const selectedFare: FlightFare | undefined = openLeg && legFare && { leg: openLeg, legFare };
  return { openLeg, selectedFare };
};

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
  const { legIndex, travelers, isLoaded } = options;
  const { cart } = step;
  const seats = countSeats(travelers);
  const isFlexible = legIndex > 0 && isFlexFare(cart?.getLegFareType(legIndex - 1));
  const fareCriteria = useMemo(() => ({ seats, isFlexible }), [seats, isFlexible]);
  const legs = useSelector((state: RootState) =>
    isLoaded ? getBookingLegsCollectionsFiltered(state, legIndex) : NO_LEGS,
  );
  const { selection, latest, select } = useDeferredSelection();
  const selectionInCart = useMemo<SelectionKeys>(
    () => ({
      legKey: cart?.getSegmentCodesByLegIndex(legIndex)?.join('.'),
      fareType: cart?.getLegFareType(legIndex),
    }),
    [cart, legIndex],
  );
  const { openLeg, ...resolved } = useMemo(
    () => resolveSelection(legs, seats, selection ?? selectionInCart),
    [legs, seats, selection, selectionInCart],
  );
  const legFare = resolved.selectedFare?.legFare;
  // Stays the same object if the list is sorted differently.
  const selectedFare = useMemo(
    () => (openLeg && legFare ? { leg: openLeg, legFare } : undefined),
    [openLeg, legFare],
  );

  const addFareToCart = useAddFareToCart(step, {
    legIndex,
    travelers,
    onFareAdded: () => select(undefined),
  });
  const { offerUpsell, prepareOffer } = useFareUpsell(addFareToCart, seats);

  const isContinuing = useRef(false);

  const toggleLeg = useStableCallback((leg: Leg) => {
    const legKey = getLegKey(leg);
    return select({
      legKey: legKey === (latest.current ?? selectionInCart).legKey ? undefined : legKey,
    });
  });
  const selectFare = useStableCallback(async (fare: FlightFare) => {
    await select({ legKey: getLegKey(fare.leg), fareType: fare.legFare.fareType });
    if (legIndex === 0) prepareOffer(fare);
  });
  const clearFare = useStableCallback((leg: Leg) => select({ legKey: getLegKey(leg) }));
  const continueWithFare = useStableCallback(async (fare?: FlightFare) => {
    const lastFare = resolveSelection(legs, seats, latest.current ?? selectionInCart).selectedFare;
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

  return {
    legs,
    choice: useMemo(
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
    ),
  };
};

export type FareSelectionState = ReturnType<typeof useFareSelection>['choice'];
