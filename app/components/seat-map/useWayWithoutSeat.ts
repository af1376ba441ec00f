import { useTexts } from '#/components/text';

/** Says what happens to whom by going on now: "Continue without a seat for Luis". */
export const useWayWithoutSeat = (
  travelers: readonly { firstName?: string | null }[],
  isSeated: (index: number) => boolean,
): string => {
  const t = useTexts();
  const names = travelers.flatMap(({ firstName }, index) =>
    isSeated(index) ? [] : (firstName ?? ''),
  );
  return names.length < travelers.length
    ? t('NATIVE_SEATMAP_CONTINUE_WITHOUT_SEAT_FOR', { names: names.join(', ') })
    : t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION');
};
