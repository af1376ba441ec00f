import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

/** Names each pass by what tells it from the others: the traveller, the flight or both. */
export const getPassTabs = (passes: readonly BoardingPassUIModel[]) => {
  const people = new Set(passes.map(({ ticketNumber }) => ticketNumber));
  const flights = new Set(passes.map(({ segmentStatus }) => segmentStatus?.segment.segmentCode));
  return passes.map(({ firstName, ticketNumber, segmentStatus }) => {
    const { segmentCode, departureAirport, arrivalAirport } = segmentStatus?.segment ?? {};
    return {
      key: `${ticketNumber}${segmentCode}`,
      name: [
        people.size > 1 && firstName,
        flights.size > 1 && `${departureAirport} → ${arrivalAirport}`,
      ]
        .filter(Boolean)
        .join(' · '),
    };
  });
};
