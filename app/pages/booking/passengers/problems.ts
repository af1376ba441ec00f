import type { TranslationKey } from '#/config/texts/translationKeys';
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

/** What keeps the travellers from going on, as the card of each tells it. An empty place has no problem of its own. */
export const findProblems = (
  slots: readonly TravelerSlot[],
  asksPurpose: boolean,
): TranslationKey[][] => {
  const isTwice = isPassengerDuplicated(slots);
  const lack = findLack(slots);
  return slots.map(({ passenger }) => {
    if (!passenger) return [];
    const needsPurpose = asksPurpose && passenger.restrictionsHabanaId === null;
    return [
      ...(isTwice ? (['NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX'] as const) : []),
      ...(lack ? [lack] : []),
      ...(needsPurpose ? (['NATIVE_APP_CUBA_MUST_COMPLETE_INFO'] as const) : []),
    ];
  });
};
