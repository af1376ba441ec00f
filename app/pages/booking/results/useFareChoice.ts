import { startTransition, useCallback, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import { findLostChoices, holdsFare } from '#/models/booking/takeFare';
import { whenDrawn } from '#/platform/idle';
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

const findChoice = (legs: readonly Leg[], seats: number, { legKey, fareType }: Choice) => {
  const openLeg = legs.find((leg) => getLegKey(leg) === legKey);
  const legFare =
    openLeg && getFaresOnSale(openLeg, seats).find((fare) => fare.fareType === fareType);
  const picked: PickedFare | undefined = openLeg && legFare && { leg: openLeg, legFare };
  return { openLeg, picked };
};

/** What was chosen last holds at once. What it changes is drawn after the answer to the press. */
const useLatestChoice = () => {
  const latest = useRef<Choice>(undefined);
  const [chosen, setChosen] = useState<Choice>();
  const choose = async (choice?: Choice) => {
    latest.current = choice;
    await whenDrawn();
    startTransition(() => setChosen(latest.current));
  };
  return { chosen, latest, choose };
};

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
  const { chosen, latest, choose } = useLatestChoice();
  const held = useMemo<Choice>(
    () => ({
      legKey: cart?.getSegmentCodesByLegIndex(legIndex)?.join('.'),
      fareType: cart?.getLegFareType(legIndex),
    }),
    [cart, legIndex],
  );
  const { openLeg, picked } = useMemo(
    () => findChoice(legs, seats, chosen ?? held),
    [legs, seats, chosen, held],
  );

  const { take, askForTotal, quote } = useTakeFare(step, {
    legIndex,
    travelers,
    onTaken: () => choose(undefined),
  });
  const { takeOrOffer, isAsking } = useBetterFare(take, seats);

  const name = useCallback(
    ({ leg: { segments }, legFare }: PickedFare) => ({
      legIndex,
      travelersCode: travelers,
      segments,
      legFare,
    }),
    [legIndex, travelers],
  );
  const checkHeld = (fare?: PickedFare) => Boolean(cart && fare && holdsFare(cart, name(fare)));
  const lostChoices = useMemo(
    () => cart && picked && findLostChoices(cart, name(picked)),
    [cart, picked, name],
  );
  const isHeld = checkHeld(picked);
  const answer = quote?.picked.legFare === picked?.legFare ? quote?.answer : undefined;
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
    lostChoices,
    /** Somebody else was faster. */
    sold: !picked || picked.legFare === sold?.legFare ? sold : undefined,
    /** A better fare is looked for. */
    isAsking,
    /** A second press closes the flight. */
    pressLeg: (leg: Leg) => {
      const legKey = getLegKey(leg);
      return choose({ legKey: legKey === (latest.current ?? held).legKey ? undefined : legKey });
    },
    pick: (choice: PickedFare) => {
      askForTotal(choice);
      return choose({ legKey: getLegKey(choice.leg), fareType: choice.legFare.fareType });
    },
    unpick: (leg: Leg) => choose({ legKey: getLegKey(leg) }),
    /** Takes a fare at once. */
    take,
    /** Takes the picked fare, or another one of its flight. A better one is offered once, with the first leg. */
    goOn: (fare?: PickedFare) => {
      const last = findChoice(legs, seats, latest.current ?? held).picked;
      const wanted = fare ?? last;
      const goOn = legIndex === 0 && !checkHeld(last) ? takeOrOffer : take;
      return wanted && goOn(wanted);
    },
  };
};

export type FareChoice = ReturnType<typeof useFareChoice>;
