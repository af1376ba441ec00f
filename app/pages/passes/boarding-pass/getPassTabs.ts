import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

export const getPassTabs = (passes: readonly BoardingPassUIModel[]) => {
  const travelers = new Set(passes.map(({ ticketNumber }) => ticketNumber));
  const flights = new Set(passes.map(({ segmentStatus }) => segmentStatus?.segment.segmentCode));
  return passes.map(({ firstName, ticketNumber, segmentStatus }) => {
    const { segmentCode, departureAirport, arrivalAirport } = segmentStatus?.segment ?? {};
    return {
      key: `${ticketNumber}${segmentCode}`,
      name: [
        travelers.size > 1 && firstName,
        flights.size > 1 && `${departureAirport} → ${arrivalAirport}`,
      ]
        .filter(Boolean)
        .join(' · '),
    };
  });
};
