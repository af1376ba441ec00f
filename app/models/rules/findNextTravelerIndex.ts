export const findNextTravelerIndex = (hasSeat: readonly boolean[], last = 0): number => {
  const firstWithoutSeat = hasSeat.indexOf(false);
  return firstWithoutSeat < 0 ? last : firstWithoutSeat;
};
