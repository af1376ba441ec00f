import { useTexts } from '#/components/text';

/** Says what happens to whom by going on now: "Continue without a seat for Luis", and asks whether that is meant. */
export const useWayWithoutSeat = (
  travelers: readonly { firstName?: string | null }[],
  isSeated: (index: number) => boolean,
): { text: string; question: string } => {
  const t = useTexts();
  const names = travelers.flatMap(({ firstName }, index) =>
    isSeated(index) ? [] : (firstName ?? ''),
  );
  return names.length < travelers.length
    ? {
        text: t('NATIVE_SEATMAP_CONTINUE_WITHOUT_SEAT_FOR', { names: names.join(', ') }),
        question: t('NATIVE_SEATMAP_CONTINUE_WITHOUT_SEAT_FOR_QUESTION', {
          names: names.join(', '),
        }),
      }
    : {
        text: t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION'),
        question: t('NATIVE_BOOKING_NOT_SELECT_SEAT_CONFIRMATION_QUESTION', {
          travelers: travelers.length,
        }),
      };
};
