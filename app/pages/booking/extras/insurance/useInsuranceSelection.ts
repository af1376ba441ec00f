import { useState } from 'react';

import { getCoverTotal, type InsuredTraveler } from '#/models/rules/covers';

import { setCoversForAll, getGroupState, COVER_GROUP_NAMES } from './coverGroups';

type InsuranceDecision = 'add' | 'decline';

/** Covers from a kit do not count, as the user has not selected them here. */
const hasSelectedCover = (travelers: readonly InsuredTraveler[]): boolean =>
  travelers.some(({ covers }) => covers.some(({ isSelected }) => isSelected));

export const useInsuranceSelection = (insured: readonly InsuredTraveler[], isAnswered: boolean) => {
  const [choice, setChoice] = useState<{
    travelers: readonly InsuredTraveler[];
    decision?: InsuranceDecision;
    /** Price of the covers that the user had selected before declining. */
    declinedTotal?: number;
  }>(() => {
    const initialDecision = isAnswered ? 'decline' : undefined;
    return { travelers: insured, decision: hasSelectedCover(insured) ? 'add' : initialDecision };
  });
  return {
    ...choice,
    /**
     * Selecting the same decision again clears it and restores the covers of the cart. "Add"
     * selects all covers for all travelers.
     */
    selectDecision: (decision: InsuranceDecision) =>
      setChoice(({ travelers, decision: previousAnswer }) =>
        decision === previousAnswer
          ? { travelers: insured }
          : {
              travelers: setCoversForAll(travelers, decision === 'add'),
              decision,
              declinedTotal: getCoverTotal(travelers),
            },
      ),
    setTravelers: (travelers: readonly InsuredTraveler[]) =>
      setChoice((previous) => {
        const wasPartial = COVER_GROUP_NAMES.some(
          (group) => getGroupState(previous.travelers, group) === 'mixed',
        );
        return {
          travelers,
          decision: hasSelectedCover(travelers) || wasPartial ? 'add' : undefined,
        };
      }),
  };
};
