import type { TranslationKey } from '#/config/texts/translationKeys';
import {
  isFirstPaxFulfilled,
  isPassengerDuplicated,
  type TravelerSlot,
} from '#/models/booking/travelerSlots';
import { dateOfBirth } from '#/models/forms/dateOfBirth';

/**
 * Returns an error if the first traveler lacks an email or a phone number, as the airline contacts
 * all travelers there.
 */
const getMissingContactError = (slots: readonly TravelerSlot[]): TranslationKey | undefined => {
  const first = slots[0]?.selectedPassenger;
  if (!first || isFirstPaxFulfilled(slots)) return undefined;
  if (first.email) return 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE_PHONE';
  return first.phones.collection[0]?.phoneNumber
    ? 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE_EMAIL'
    : 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE';
};

interface TripRequirements {
  departure: string;
  needsCubaTravelPurpose: boolean;
}

export const findProblems = (
  slots: readonly TravelerSlot[],
  { departure, needsCubaTravelPurpose }: TripRequirements,
): TranslationKey[][] => {
  const hasDuplicates = isPassengerDuplicated(slots);
  const contactError = getMissingContactError(slots);
  return slots.map(({ type, selectedPassenger: passenger }, passengerIndex) => {
    if (!passenger) return [];
    // The user may have changed the date of the flight after entering the travelers.
    const wrongAge = dateOfBirth(
      passenger.dateOfBirth,
      { paxType: type, departureDate: departure },
      { passengerIndex },
    );
    const needsPurpose = needsCubaTravelPurpose && passenger.restrictionsHabanaId === null;
    return [
      ...(wrongAge ? [wrongAge] : []),
      ...(hasDuplicates ? (['NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX'] as const) : []),
      ...(contactError ? [contactError] : []),
      ...(needsPurpose ? (['NATIVE_APP_CUBA_MUST_COMPLETE_INFO'] as const) : []),
    ];
  });
};
