/**
 * Who chooses a seat next on a flight, as a place among those who get one: whoever has none yet. While nobody waits it
 * stays the turn of who was asked about last.
 */
export const findNextTravelerIndex = (hasSeat: readonly boolean[], last = 0): number => {
  const waiting = hasSeat.indexOf(false);
  return waiting < 0 ? last : waiting;
};
