import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import { findLostChoices, holdsFare } from '#/models/booking/takeFare';
import { isFailure, type RootState } from '#/store/asyncActions';
import { getBookingLegsCollectionsFiltered } from '#/store/bookingResults';

import { countSeats, getFaresOnSale, getLegKey, type PickedFare } from './fares';
import { isSoldOut } from './soldOut';
import { useBetterFare } from './useBetterFare';
import { useTakeFare } from './useTakeFare';

/** The flight that is open, and its fare once one is picked. Each search brings them anew, so they go by their names. */
interface Choice {
  legKey?: string;
  fareType?: string | null;
}

interface Options {
  legIndex: number;
  travelers: string;
  /** The flights of the searched day are there. */
  isKnown: boolean;
}

const NO_LEGS: readonly Leg[] = [];

/** What is chosen for a leg: what the cart holds for it, until somebody chooses something else. */
export const useFareChoice = (step: BookingStepControl, options: Options) => {
  const { legIndex, travelers, isKnown } = options;
  const { cart } = step;
  const seats = countSeats(travelers);
  const isFlexible = legIndex > 0 && isFlexFare(cart?.getLegFareType(legIndex - 1));
  const buyer = useMemo(() => ({ seats, isFlexible }), [seats, isFlexible]);
  const legs = useSelector((state: RootState) =>
    isKnown ? getBookingLegsCollectionsFiltered(state, legIndex) : NO_LEGS,
  );
  const [chosen, choose] = useState<Choice>();
  const { legKey, fareType } = chosen ?? {
    legKey: cart?.getSegmentCodesByLegIndex(legIndex)?.join('.'),
    fareType: cart?.getLegFareType(legIndex),
  };
  const openLeg = legs.find((leg) => getLegKey(leg) === legKey);
  const legFare =
    openLeg && getFaresOnSale(openLeg, seats).find((fare) => fare.fareType === fareType);
  const picked: PickedFare | undefined = openLeg && legFare && { leg: openLeg, legFare };

  const { take, askForTotal, quote } = useTakeFare(step, {
    legIndex,
    travelers,
    onTaken: () => choose(undefined),
  });
  const { takeOrOffer, isAsking } = useBetterFare(take, seats);

  const taken = picked && {
    legIndex,
    travelersCode: travelers,
    segments: picked.leg.segments,
    legFare: picked.legFare,
  };
  const isHeld = cart !== null && taken !== undefined && holdsFare(cart, taken);
  const answer = quote?.picked.legFare === legFare ? quote?.answer : undefined;
  const sold = quote && isSoldOut(quote.answer) ? quote.picked : undefined;

  return {
    legs,
    buyer,
    openLeg,
    picked,
    /** The cart with the picked fare, once the airline has priced it. */
    pricedCart: isHeld ? cart : isFailure(answer) ? undefined : answer,
    /** It is being priced. Who cannot be told a price goes on without one. */
    isPricing: !isHeld && !answer,
    /** Seats or extras have to be chosen anew after it. */
    lostChoices: cart && taken && findLostChoices(cart, taken),
    /** Somebody else was faster. */
    sold: !picked || picked.legFare === sold?.legFare ? sold : undefined,
    /** A better fare is looked for. */
    isAsking,
    /** A second press closes the flight. */
    pressLeg: (leg: Leg) => choose({ legKey: leg === openLeg ? undefined : getLegKey(leg) }),
    pick: (choice: PickedFare) => {
      choose({ legKey: getLegKey(choice.leg), fareType: choice.legFare.fareType });
      askForTotal(choice);
    },
    unpick: () => choose({ legKey }),
    /** Takes a fare at once. */
    take,
    /** A better fare is offered once, with the first leg. */
    goOn: legIndex === 0 && !isHeld ? takeOrOffer : take,
  };
};

export type FareChoice = ReturnType<typeof useFareChoice>;
