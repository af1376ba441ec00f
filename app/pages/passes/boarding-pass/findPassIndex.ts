import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

interface PassCriteria {
  /** The traveller, if it is for one of them. */
  ticketNumber?: string | null;
  /** The flight that is boarded next. */
  segmentCode?: string | null;
}

/** Where the pass stands that is needed now. The traveller counts before the flight. */
export const findPassIndex = (
  passes: readonly BoardingPassUIModel[],
  { ticketNumber, segmentCode }: PassCriteria,
): number => {
  const fits = passes.map(
    (pass) =>
      (pass.ticketNumber === ticketNumber ? 2 : 0) +
      (pass.segmentStatus?.segment.segmentCode === segmentCode ? 1 : 0),
  );
  return Math.max(fits.indexOf(Math.max(...fits)), 0);
};
