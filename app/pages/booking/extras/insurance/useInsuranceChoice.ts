import { useState } from 'react';

import type { Insured } from '#/models/rules/covers';

import { chooseAll, getGroupState, GROUPS } from './insuredPeople';

type InsuranceAnswer = 'add' | 'decline';

/** What comes with a kit is no answer. */
const hasAny = (people: readonly Insured[]): boolean =>
  people.some(({ covers }) => covers.some(({ isChosen }) => isChosen));

/** What somebody makes of the offer: the answer, and who gets which cover. It begins as the cart has it. */
export const useInsuranceChoice = (insured: readonly Insured[], isAnswered: boolean) => {
  const [choice, setChoice] = useState<{ people: readonly Insured[]; answer?: InsuranceAnswer }>(
    () => {
      const without = isAnswered ? 'decline' : undefined;
      return { people: insured, answer: hasAny(insured) ? 'add' : without };
    },
  );
  return {
    ...choice,
    /** A second press takes the answer back, and leaves the cart as it is. Who adds the insurance begins with all. */
    answerWith: (answer: InsuranceAnswer) =>
      setChoice(({ people, answer: before }) =>
        answer === before
          ? { people: insured }
          : { people: chooseAll(people, answer === 'add'), answer },
      ),
    setPeople: (people: readonly Insured[]) =>
      setChoice((before) => {
        const wasPartial = GROUPS.some((group) => getGroupState(before.people, group) === 'mixed');
        return { people, answer: hasAny(people) || wasPartial ? 'add' : undefined };
      }),
  };
};
