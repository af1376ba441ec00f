import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { getAge } from '#/models/person/getAge';
import ages from '#/static/seeds/ages.json';

type Slots = readonly Pick<TravelerSlot, 'selectedPassenger'>[];

/** The age of each traveller, today or on another day: null for an empty place, no number for an unknown birthday. */
export const getYearsArray = (slots: Slots, day?: string): (number | null)[] =>
  slots.map(({ selectedPassenger: person }) =>
    person ? (getAge(person.dateOfBirth, day) ?? NaN) : null,
  );

/** Whether these may travel together: a child with a grown-up, and who is little older with somebody who no longer is. */
export const validateRules = (slots: Slots, day?: string): boolean => {
  const years = getYearsArray(slots, day).filter((age) => age !== null);
  const isAnyone = (from: number) => years.some((age) => age >= from);
  return years.every((age) => {
    if (age < ages.adultAge) return isAnyone(ages.grownUpAge);
    return !(age < ages.companionAge) || isAnyone(ages.companionAge);
  });
};
