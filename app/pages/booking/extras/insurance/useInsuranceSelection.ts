import { useState } from 'react';

import type { InsuredTraveler } from '#/models/rules/covers';

import { setCoversForAll, getGroupState, COVER_GROUP_NAMES } from './coverGroups';

type InsuranceDecision = 'add' | 'decline';

/** Covers from a kit do not count, as the user has not selected them here. */
const hasSelectedCover = (people: readonly InsuredTraveler[]): boolean =>
  people.some(({ covers }) => covers.some(({ isChosen }) => isChosen));

/**
 * State of the insurance offer: the user's decision, and which traveler gets which cover. Starts
 * with what is in the cart.
 */
export const useInsuranceSelection = (insured: readonly InsuredTraveler[], isAnswered: boolean) => {
  const [choice, setChoice] = useState<{
    people: readonly InsuredTraveler[];
    answer?: InsuranceDecision;
  }>(() => {
    const initialDecision = isAnswered ? 'decline' : undefined;
    return { people: insured, answer: hasSelectedCover(insured) ? 'add' : initialDecision };
  });
  return {
    ...choice,
    /**
     * Selecting the same decision again clears it and restores the covers of the cart. "Add"
     * selects all covers for all travelers.
     */
    selectDecision: (answer: InsuranceDecision) =>
      setChoice(({ people, answer: previousAnswer }) =>
        answer === previousAnswer
          ? { people: insured }
          : { people: setCoversForAll(people, answer === 'add'), answer },
      ),
    setPeople: (people: readonly InsuredTraveler[]) =>
      setChoice((previous) => {
        const wasPartial = COVER_GROUP_NAMES.some(
          (group) => getGroupState(previous.people, group) === 'mixed',
        );
        return { people, answer: hasSelectedCover(people) || wasPartial ? 'add' : undefined };
      }),
  };
};
