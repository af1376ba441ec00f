/**
 * Returns the index of the first traveler without a seat, or `last` when every traveler has one.
 */
export const findNextTravelerIndex = (hasSeat: readonly boolean[], last = 0): number => {
  const firstWithoutSeat = hasSeat.indexOf(false);
  return firstWithoutSeat < 0 ? last : firstWithoutSeat;
};
