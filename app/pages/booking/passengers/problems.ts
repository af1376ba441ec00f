import type { TranslationKey } from '#/config/texts/translationKeys';
import {
  isFirstPaxFulfilled,
  isPassengerDuplicated,
  type TravelerSlot,
} from '#/models/booking/travelerSlots';

/** What keeps the travellers from going on, as the card of each tells it. An empty place has no problem of its own. */
export const findProblems = (
  slots: readonly TravelerSlot[],
  asksPurpose: boolean,
): TranslationKey[][] => {
  const isTwice = isPassengerDuplicated(slots);
  const isUnreachable = !!slots[0]?.passenger && !isFirstPaxFulfilled(slots);
  return slots.map(({ passenger }) => {
    if (!passenger) return [];
    const problems: [isThere: boolean, text: TranslationKey][] = [
      [isTwice, 'NATIVE_BOOKING_PAX_SELECTION_ERROR_SAME_PAX'],
      [isUnreachable, 'NATIVE_BOOKING_MANDATORY_PASSENGER_FIELDS_MESSAGE'],
      [
        asksPurpose && passenger.restrictionsHabanaId === null,
        'NATIVE_APP_CUBA_MUST_COMPLETE_INFO',
      ],
    ];
    return problems.filter(([isThere]) => isThere).map(([, text]) => text);
  });
};
