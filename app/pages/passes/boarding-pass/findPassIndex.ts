import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

interface PassCriteria {
  ticketNumber?: string | null;
  segmentCode?: string | null;
}

/** A pass of the traveler is preferred to a pass for the flight. Returns 0 if none matches. */
export const findPassIndex = (
  passes: readonly BoardingPassUIModel[],
  { ticketNumber, segmentCode }: PassCriteria,
): number => {
  const scores = passes.map(
    (pass) =>
      (pass.ticketNumber === ticketNumber ? 2 : 0) +
      (pass.segmentStatus?.segment.segmentCode === segmentCode ? 1 : 0),
  );
  return Math.max(scores.indexOf(Math.max(...scores)), 0);
};
