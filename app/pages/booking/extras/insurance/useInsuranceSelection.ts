import { useState } from 'react';

import type { InsuredTraveler } from '#/models/rules/covers';

import { setCoversForAll, getGroupState, COVER_GROUP_NAMES } from './coverGroups';

type InsuranceDecision = 'add' | 'decline';

/** What comes with a kit is no answer. */
const hasSelectedCover = (people: readonly InsuredTraveler[]): boolean =>
  people.some(({ covers }) => covers.some(({ isChosen }) => isChosen));

/** What somebody makes of the offer: the answer, and who gets which cover. It begins as the cart has it. */
export const useInsuranceSelection = (insured: readonly InsuredTraveler[], isAnswered: boolean) => {
  const [choice, setChoice] = useState<{
    people: readonly InsuredTraveler[];
    answer?: InsuranceDecision;
  }>(() => {
    const without = isAnswered ? 'decline' : undefined;
    return { people: insured, answer: hasSelectedCover(insured) ? 'add' : without };
  });
  return {
    ...choice,
    /** A second press takes the answer back, and leaves the cart as it is. Who adds the insurance begins with all. */
    selectDecision: (answer: InsuranceDecision) =>
      setChoice(({ people, answer: before }) =>
        answer === before
          ? { people: insured }
          : { people: setCoversForAll(people, answer === 'add'), answer },
      ),
    setPeople: (people: readonly InsuredTraveler[]) =>
      setChoice((before) => {
        const wasPartial = COVER_GROUP_NAMES.some(
          (group) => getGroupState(before.people, group) === 'mixed',
        );
        return { people, answer: hasSelectedCover(people) || wasPartial ? 'add' : undefined };
      }),
  };
};
