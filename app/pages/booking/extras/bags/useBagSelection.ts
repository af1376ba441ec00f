import { useState } from 'react';

import { sumAmounts } from '#/models/base/money';
import type { AncillarySelection } from '#/models/booking/ancillarySelection';

import {
  type BagSelection,
  type BagOffer,
  type AvailableBags,
  getAvailableBags,
  getBagTotal,
  getBagChanges,
  getBagSelection,
} from './bagSelection';

/** One entry a leg; in it one for each traveller. */
type ByLeg<Value> = readonly (readonly Value[])[];

/** Everybody has the same number of bags included everywhere, so that one choice fits all legs. */
const hasSameAllowanceOnAllLegs = ({ cart }: BagOffer, legCodes: readonly string[]): boolean => {
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  const counts = travelers.flatMap((traveler) =>
    legCodes.map((legCode) => traveler.getFreeBaggageAllowanceForLeg(legCode)?.checked),
  );
  return new Set(counts).size === 1;
};

/** What everybody takes along on each leg, from what the cart holds when the screen opens. */
export const useBagSelection = (offer: BagOffer, legCodes: readonly string[]) => {
  const [{ travelers, sales, isAlike }] = useState(() => {
    const all = offer.cart.getNonInfantTravelersCollection() ?? [];
    const byLeg: ByLeg<AvailableBags> = legCodes.map((legCode) =>
      all.map((traveler) => getAvailableBags(offer, traveler, legCode)),
    );
    return { travelers: all, sales: byLeg, isAlike: hasSameAllowanceOnAllLegs(offer, legCodes) };
  });
  const [choices, setChoices] = useState<ByLeg<BagSelection>>(() =>
    sales.map((ofLeg) => ofLeg.map((sale, index) => getBagSelection(travelers[index]!, sale))),
  );
  const [isForAllLegs, setForAllLegs] = useState(false);

  const change = (leg: number, who: number, make: (choice: BagSelection) => BagSelection) =>
    setChoices((known) => {
      const changed = make(known[leg]![who]!);
      return known.map((ofLeg, place) =>
        isForAllLegs || place === leg
          ? ofLeg.map((choice, index) => (index === who ? changed : choice))
          : ofLeg,
      );
    });

  /** The others keep what they were given when each leg is for itself again. */
  const applyToAllLegs = (isWanted: boolean) => {
    if (isWanted) setChoices((known) => known.map(() => known[0]!));
    setForAllLegs(isWanted);
  };

  /** What the cart has to learn, by the `indexId` of each traveller. */
  const getChanges = (): Record<string, AncillarySelection[]> =>
    Object.fromEntries(
      travelers.map((traveler, who) => [
        traveler.indexId,
        sales.flatMap((ofLeg, leg) => getBagChanges(traveler, ofLeg[who]!, choices[leg]![who]!)),
      ]),
    );

  return {
    travelers,
    sales,
    choices,
    isForAllLegs,
    canApplyToAllLegs:
      legCodes.length > 1 && isAlike && sales.every(([sale]) => (sale?.extraBags.length ?? 0) > 0),
    applyToAllLegs,
    change,
    getChanges,
    total: sumAmounts(
      sales.flatMap((ofLeg, leg) =>
        ofLeg.map((sale, who) => getBagTotal(sale, choices[leg]![who]!)),
      ),
    ),
  };
};
