import type { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';

interface FlightPart {
  flight: BookingSegmentUIModel;
  stopMinutes?: number;
}

/** Splits a flight at its technical stops. A flight without stops has one part. */
export function getFlightParts(flight: BookingSegmentUIModel): FlightPart[] {
  const stops = flight.thruFlightStopsSegments;
  if (stops.length < 2) return [{ flight }];
  // The server gives the duration of a stop with the section before it or after it.
  const stopDurations = stops.flatMap(({ stopDuration }) => stopDuration || []);
  return stops.map((stop, index) => ({
    flight: flight.change({
      ...(index > 0 && {
        departureAirport: stop.departureAirport ?? stop.departureAirportCode ?? null,
        departureTerminal: stop.departureTerminal ?? null,
        departureDateTime: stop.departureDateTime ?? null,
      }),
      ...(index < stops.length - 1 && {
        arrivalAirport: stop.arrivalAirport ?? stops[index + 1]?.departureAirportCode ?? null,
        arrivalTerminal: null,
        arrivalDateTime: stop.arrivalDateTime ?? null,
      }),
      flightDurationInMinutes: stop.flightDurationInMinutes ?? null,
    }),
    stopMinutes: index < stops.length - 1 ? stopDurations[index] : undefined,
  }));
}
