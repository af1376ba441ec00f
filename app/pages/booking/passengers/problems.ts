import type { TranslationKey } from '#/config/texts/translationKeys';
import { getPaxType } from '#/models/booking/passengerTypes';
import {
  isFirstPaxFulfilled,
  isPassengerDuplicated,
  type TravelerSlot,
} from '#/models/booking/travelerSlots';

/** The airline reaches everybody by the first of them: what it lacks for that. */
const findLack = (slots: readonly TravelerSlot[]): TranslationKey | undefined => {
  const first = slots[0]?.passenger;
  if (!first || isFirstPaxFulfilled(slots)) return undefined;
  if (first.email) return 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE_PHONE';
  return first.phones.collection[0]?.phoneNumber
    ? 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE_EMAIL'
    : 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE';
};

const WRONG_AGE = {
  ADULT: 'TRANSACT_PAX_VALIDATION_ADULTS',
  CHILD: 'TRANSACT_PAX_VALIDATION_CHILDREN',
  INFANT: 'TRANSACT_PAX_VALIDATION_INFANT_MAX',
} as const;

/** Whether somebody else has to travel, or another number of people: their own form cannot mend it. */
export const isAboutAge = (problem: TranslationKey): boolean =>
  Object.values<TranslationKey>(WRONG_AGE).includes(problem);

/** Whether somebody has outgrown the fare by the day of the flight, which may have been chosen after them. */
const hasOutgrown = ({ type, passenger }: TravelerSlot, departure: string): boolean =>
  Boolean(passenger?.dateOfBirth) &&
  getPaxType(passenger?.dateOfBirth, departure || undefined) !== type;

interface Trip {
  /** The day of the flight. */
  departure: string;
  asksPurpose: boolean;
}

/** What keeps the travellers from going on, as the card of each tells it. An empty place has no problem of its own. */
export const findProblems = (
  slots: readonly TravelerSlot[],
  { departure, asksPurpose }: Trip,
): TranslationKey[][] => {
  const isTwice = isPassengerDuplicated(slots);
  const lack = findLack(slots);
  return slots.map((slot) => {
    const { type, passenger } = slot;
    if (!passenger) return [];
    const needsPurpose = asksPurpose && passenger.restrictionsHabanaId === null;
    return [
      ...(hasOutgrown(slot, departure) ? [WRONG_AGE[type]] : []),
      ...(isTwice ? (['NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX'] as const) : []),
      ...(lack ? [lack] : []),
      ...(needsPurpose ? (['NATIVE_APP_CUBA_MUST_COMPLETE_INFO'] as const) : []),
    ];
  });
};
