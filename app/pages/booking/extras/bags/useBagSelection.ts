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

/** The first index is the leg, the second one the traveler. */
type ByLeg<Value> = readonly (readonly Value[])[];

const hasSameAllowanceOnAllLegs = ({ cart }: BagOffer, legCodes: readonly string[]): boolean => {
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  const counts = travelers.flatMap((traveler) =>
    legCodes.map((legCode) => traveler.getFreeBaggageAllowanceForLeg(legCode)?.checked),
  );
  return new Set(counts).size === 1;
};

export const useBagSelection = (offer: BagOffer, legCodes: readonly string[]) => {
  const [{ travelers, availableBags, hasSameAllowance }] = useState(() => {
    const nonInfants = offer.cart.getNonInfantTravelersCollection() ?? [];
    const bagsByLeg: ByLeg<AvailableBags> = legCodes.map((legCode) =>
      nonInfants.map((traveler) => getAvailableBags(offer, traveler, legCode)),
    );
    return {
      travelers: nonInfants,
      availableBags: bagsByLeg,
      hasSameAllowance: hasSameAllowanceOnAllLegs(offer, legCodes),
    };
  });
  const [choices, setChoices] = useState<ByLeg<BagSelection>>(() =>
    availableBags.map((legBags) =>
      legBags.map((travelerBags, index) => getBagSelection(travelers[index]!, travelerBags)),
    ),
  );
  const [isForAllLegs, setIsForAllLegs] = useState(false);
  const bagCounts = new Set(availableBags.flat().map(({ extraBags }) => extraBags.length));

  const change = (
    changedLegIndex: number,
    travelerIndex: number,
    update: (choice: BagSelection) => BagSelection,
  ) =>
    setChoices((current) => {
      const changed = update(current[changedLegIndex]![travelerIndex]!);
      return current.map((legChoices, legIndex) =>
        isForAllLegs || legIndex === changedLegIndex
          ? legChoices.map((choice, index) => (index === travelerIndex ? changed : choice))
          : legChoices,
      );
    });

  /**
   * Copies the selection of the first leg to all legs. When it is switched off, each leg keeps its
   * copy.
   */
  const applyToAllLegs = (isOn: boolean) => {
    if (isOn) setChoices((current) => current.map(() => current[0]!));
    setIsForAllLegs(isOn);
  };

  const getChanges = (): Record<string, AncillarySelection[]> =>
    Object.fromEntries(
      travelers.map((traveler, travelerIndex) => [
        traveler.indexId,
        availableBags.flatMap((legBags, legIndex) =>
          getBagChanges(traveler, legBags[travelerIndex]!, choices[legIndex]![travelerIndex]!),
        ),
      ]),
    );

  return {
    travelers,
    availableBags,
    choices,
    isForAllLegs,
    // A leg that sells fewer bags cannot have the selection of the first one.
    canApplyToAllLegs:
      legCodes.length > 1 && hasSameAllowance && bagCounts.size === 1 && !bagCounts.has(0),
    applyToAllLegs,
    change,
    getChanges,
    total: sumAmounts(
      availableBags.flatMap((legBags, legIndex) =>
        legBags.map((travelerBags, travelerIndex) =>
          getBagTotal(travelerBags, choices[legIndex]![travelerIndex]!),
        ),
      ),
    ),
  };
};
