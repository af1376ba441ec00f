import type { PassengerCounts } from '#/models/booking/searchCodes';

export type PassengerType = keyof PassengerCounts;

/** Why a number was not taken: too many people, or nobody who is grown up. */
export type CountWarning = 'LIMIT' | 'CHILDREN';

/** The counts once one of them is to be another. Every infant sits with an adult of their own. */
export const countPassengers = (
  counts: PassengerCounts,
  type: PassengerType,
  wanted: number,
  most: number,
): { counts: PassengerCounts; warning?: CountWarning } => {
  const next = { ...counts, [type]: wanted };
  if (next.ADULT + next.CHILD + next.INFANT > most) return { counts, warning: 'LIMIT' };
  const ADULT = Math.max(1, next.ADULT);
  return {
    counts: { ...next, ADULT, INFANT: Math.min(next.INFANT, ADULT) },
    warning: next.ADULT < 1 ? 'CHILDREN' : undefined,
  };
};

/** How far each counter goes: one further than there is room, so that a press is told why it does not count. */
export const getMaxCounts = (
  { ADULT, CHILD, INFANT }: PassengerCounts,
  most: number,
): PassengerCounts => ({
  ADULT: most - CHILD - INFANT + 1,
  CHILD: most - ADULT - INFANT + 1,
  INFANT: Math.min(ADULT, most - ADULT - CHILD + 1),
});
