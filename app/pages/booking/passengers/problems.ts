import type { TranslationKey } from '#/config/texts/translationKeys';
import {
  isFirstPaxFulfilled,
  isPassengerDuplicated,
  type TravelerSlot,
} from '#/models/booking/travelerSlots';
import { dateOfBirth } from '#/models/forms/dateOfBirth';

/** The airline reaches everybody by the first of them: what it lacks for that. */
const getMissingContactError = (slots: readonly TravelerSlot[]): TranslationKey | undefined => {
  const first = slots[0]?.selectedPassenger;
  if (!first || isFirstPaxFulfilled(slots)) return undefined;
  if (first.email) return 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE_PHONE';
  return first.phones.collection[0]?.phoneNumber
    ? 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE_EMAIL'
    : 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE';
};

interface TripRequirements {
  /** The day of the flight. */
  departure: string;
  needsCubaTravelPurpose: boolean;
}

/** What keeps the travellers from going on, as the card of each tells it. An empty place has no problem of its own. */
export const findProblems = (
  slots: readonly TravelerSlot[],
  { departure, needsCubaTravelPurpose }: TripRequirements,
): TranslationKey[][] => {
  const isTwice = isPassengerDuplicated(slots);
  const lack = getMissingContactError(slots);
  return slots.map(({ type, selectedPassenger: passenger }, passengerIndex) => {
    if (!passenger) return [];
    // The day of the flight may have been chosen after them.
    const wrongAge = dateOfBirth(
      passenger.dateOfBirth,
      { paxType: type, departureDate: departure },
      { passengerIndex },
    );
    const needsPurpose = needsCubaTravelPurpose && passenger.restrictionsHabanaId === null;
    return [
      ...(wrongAge ? [wrongAge] : []),
      ...(isTwice ? (['NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX'] as const) : []),
      ...(lack ? [lack] : []),
      ...(needsPurpose ? (['NATIVE_APP_CUBA_MUST_COMPLETE_INFO'] as const) : []),
    ];
  });
};
