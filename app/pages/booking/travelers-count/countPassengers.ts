import type { PassengerCounts, PassengerType } from '#/models/booking/passengerTypes';

export type CountWarning = 'LIMIT' | 'CHILDREN';

export const countPassengers = (
  counts: PassengerCounts,
  type: PassengerType,
  newCount: number,
  maxTotal: number,
): { counts: PassengerCounts; warning?: CountWarning } => {
  const next = { ...counts, [type]: newCount };
  if (next.ADULT + next.CHILD + next.INFANT > maxTotal) return { counts, warning: 'LIMIT' };
  const ADULT = Math.max(1, next.ADULT);
  return {
    counts: { ...next, ADULT, INFANT: Math.min(next.INFANT, ADULT) },
    warning: next.ADULT < 1 ? 'CHILDREN' : undefined,
  };
};

/**
 * Returns the maximum of each counter. It is one above the limit, so that a press can show the
 * warning.
 */
export const getMaxCounts = (
  { ADULT, CHILD, INFANT }: PassengerCounts,
  maxTotal: number,
): PassengerCounts => ({
  ADULT: maxTotal - CHILD - INFANT + 1,
  CHILD: maxTotal - ADULT - INFANT + 1,
  INFANT: Math.min(ADULT, maxTotal - ADULT - CHILD + 1),
});
