import { toDate } from '#/config/dates/dateLibrary';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { readDate } from '#/models/forms/dateText';

/** In years. */
const ADULT = 18;
const TEENAGER = 15;
const YOUNG_TEENAGER = 12;

type Slots = readonly Pick<TravelerSlot, 'passenger'>[];

const ageOf = (dateOfBirth: string | null): number => {
  const birth = readDate(dateOfBirth ?? '');
  return birth ? toDate().diff(birth, 'year') : NaN;
};

/** The age of each traveller; null for an empty place. */
export const getYearsArray = (slots: Slots): (number | null)[] =>
  slots.map(({ passenger }) => (passenger ? ageOf(passenger.dateOfBirth) : null));

/** Whether these may travel together: children with an adult, and who is 12 to 14 with somebody of at least 15. */
export const validateRules = (slots: Slots): boolean => {
  const ages = getYearsArray(slots).filter((age) => age !== null);
  const hasAnyone = (from: number, to = Infinity) => ages.some((age) => age >= from && age < to);
  if (hasAnyone(ADULT)) return true;
  if (hasAnyone(-Infinity, YOUNG_TEENAGER)) return false;
  return !hasAnyone(YOUNG_TEENAGER, TEENAGER) || hasAnyone(TEENAGER);
};
