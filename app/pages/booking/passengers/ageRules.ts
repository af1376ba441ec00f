import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { getAge } from '#/models/person/getAge';
import ages from '#/static/seeds/ages.json';

type Slots = readonly Pick<TravelerSlot, 'passenger'>[];

/** The age of each traveller on the day of the flight; undefined for an empty place. */
export const getYearsArray = (slots: Slots, departure: string): (number | undefined)[] =>
  slots.map(({ passenger }) => getAge(passenger?.dateOfBirth, departure));

/** Whether these may travel together: a child with a grown-up, and nobody alone before a certain age. */
export const validateRules = (slots: Slots, departure: string): boolean => {
  const years = getYearsArray(slots, departure).filter((age) => age !== undefined);
  const isAnyone = (from: number) => years.some((age) => age >= from);
  return years.every((age) => isAnyone(age < ages.adultAge ? ages.grownUpAge : ages.aloneAge));
};
