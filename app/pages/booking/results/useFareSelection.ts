import { startTransition, useEffect, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { BookingStepControl } from '#/components/step';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import { countSeats } from '#/models/booking/searchCodes';
import { isFareInCart } from '#/models/booking/selectFare';
import { waitForPaint } from '#/platform/idle';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';
import { getBookingLegsCollectionsFiltered } from '#/store/bookingResults';

import { getLegKey, type FlightFare, toFareSelection } from './fares';
import { isSoldOut } from './soldOut';
import { useFareUpsell } from './useFareUpsell';
import { useAddFareToCart } from './useAddFareToCart';

/** The flight that is open, and its fare once one is picked. Each search brings them anew, so they go by their names. */
interface SelectionKeys {
  legKey?: string;
  fareType?: string | null;
}

interface Options {
  legIndex: number;
  travelers: string;
  /** The flights of the searched day are there. */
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
  const picked: FlightFare | undefined = openLeg && legFare && { leg: openLeg, legFare };
  return { openLeg, picked };
};

/** What was chosen last holds at once. What it changes is drawn after the answer to the press. */
const useDeferredSelection = () => {
  const latest = useRef<SelectionKeys>(undefined);
  const [chosen, setChosen] = useState<SelectionKeys>();
  const choose = async (choice?: SelectionKeys) => {
    latest.current = choice;
    await waitForPaint();
    startTransition(() => setChosen(latest.current));
  };
  return { chosen, latest, choose };
};

/** What is chosen for a leg: what the cart holds for it, until somebody chooses something else. */
export const useFareSelection = (step: BookingStepControl, options: Options) => {
  const { legIndex, travelers, isLoaded } = options;
  const { cart } = step;
  const seats = countSeats(travelers);
  const isFlexible = legIndex > 0 && isFlexFare(cart?.getLegFareType(legIndex - 1));
  const fareCriteria = useMemo(() => ({ seats, isFlexible }), [seats, isFlexible]);
  const legs = useSelector((state: RootState) =>
    isLoaded ? getBookingLegsCollectionsFiltered(state, legIndex) : NO_LEGS,
  );
  const { chosen, latest, choose } = useDeferredSelection();
  const held = useMemo<SelectionKeys>(
    () => ({
      legKey: cart?.getSegmentCodesByLegIndex(legIndex)?.join('.'),
      fareType: cart?.getLegFareType(legIndex),
    }),
    [cart, legIndex],
  );
  const { openLeg, ...found } = useMemo(
    () => resolveSelection(legs, seats, chosen ?? held),
    [legs, seats, chosen, held],
  );
  const legFare = found.picked?.legFare;
  // The same one in a list of another order.
  const picked = useMemo(
    () => (openLeg && legFare ? { leg: openLeg, legFare } : undefined),
    [openLeg, legFare],
  );

  const { addFareToCart, requestQuote, requestQuoteIfMissing, quote } = useAddFareToCart(step, {
    legIndex,
    travelers,
    onFareAdded: () => choose(undefined),
  });
  const { offerBetterFare, prepareOffer } = useFareUpsell(addFareToCart, seats);

  const isGoingOn = useRef(false);

  const sold = quote && isSoldOut(quote.answer) ? quote.picked : undefined;
  // Another search brings the chosen fare with a price of its own. Offline nobody has told the total.
  const renewTotal = useEffectEvent(
    () => picked && chosen && !sold && requestQuoteIfMissing(picked),
  );
  const isConnected = useSelector(({ network }: RootState) => network.isConnected);
  useEffect(() => void renewTotal(), [picked, isConnected]);

  /** A second press closes the flight. */
  const pressLeg = useStableCallback((leg: Leg) => {
    const legKey = getLegKey(leg);
    return choose({ legKey: legKey === (latest.current ?? held).legKey ? undefined : legKey });
  });
  const pick = useStableCallback(async (fare: FlightFare) => {
    requestQuote(fare);
    await choose({ legKey: getLegKey(fare.leg), fareType: fare.legFare.fareType });
    if (legIndex === 0) prepareOffer(fare);
  });
  const unpick = useStableCallback((leg: Leg) => choose({ legKey: getLegKey(leg) }));
  /** Takes the picked fare, or another one of its flight. A better one is offered once, with the first leg. */
  const goOn = useStableCallback(async (fare?: FlightFare) => {
    const last = resolveSelection(legs, seats, latest.current ?? held).picked;
    const wanted = fare ?? last;
    if (!wanted || isGoingOn.current) return;
    isGoingOn.current = true;
    try {
      const isHeld = cart && last && isFareInCart(cart, toFareSelection(last, options));
      const isAsked = legIndex === 0 && !isHeld && (await offerBetterFare(wanted));
      if (!isAsked) await addFareToCart(wanted);
    } finally {
      isGoingOn.current = false;
    }
  });
  /** Takes a fare at once. */
  const takeAtOnce = useStableCallback(addFareToCart);

  return {
    /** As they are filtered and ordered. */
    legs,
    /** The same until something else is chosen. */
    choice: useMemo(
      () => ({ fareCriteria, openLeg, picked, pressLeg, pick, unpick, goOn, take: takeAtOnce }),
      [fareCriteria, openLeg, picked, pressLeg, pick, unpick, goOn, takeAtOnce],
    ),
    quote,
    /** Somebody else was faster. */
    soldOutFare: !picked || picked.legFare === sold?.legFare ? sold : undefined,
  };
};

export type FareChoice = ReturnType<typeof useFareSelection>['choice'];
