import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { getAge } from '#/models/person/getAge';
import ages from '#/static/seeds/ages.json';

type Slots = readonly Pick<TravelerSlot, 'selectedPassenger'>[];

/**
 * Returns the age of each traveler on the given day, or today. It is null for an empty slot, and
 * NaN for an unknown date of birth.
 */
export const getYearsArray = (slots: Slots, day?: string): (number | null)[] =>
  slots.map(({ selectedPassenger: person }) =>
    person ? (getAge(person.dateOfBirth, day) ?? NaN) : null,
  );

/**
 * True if the travelers may fly together: children need a companion of `ages.grownUpAge`, and
 * slightly older travelers one of `ages.companionAge`.
 */
export const validateRules = (slots: Slots, day?: string): boolean => {
  const years = getYearsArray(slots, day).filter((age) => age !== null);
  const hasTravelerOf = (minAge: number) => years.some((age) => age >= minAge);
  return years.every((age) => {
    if (age < ages.adultAge) return hasTravelerOf(ages.grownUpAge);
    return !(age < ages.companionAge) || hasTravelerOf(ages.companionAge);
  });
};
