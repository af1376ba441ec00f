import type { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import type { Route } from '#/models/trips/AirportsMapUIModel';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';

export type Connection =
  | {
      kind: 'terminalChange';
      arrivalTerminal: string;
      departureTerminal: string;
      minutes: number;
      landsAt: string | null;
      flights: readonly Route[];
    }
  | { kind: 'bridge' }
  /** Technical stop: the passengers continue on the same flight. */
  | { kind: 'stop'; minutes: number }
  | {
      kind: 'layover';
      airport: string | null;
      minutes: number;
      changesAirport: boolean;
      flights: readonly Route[];
    };

export function getConnection(
  flight: BookingSegmentUIModel,
  next?: BookingSegmentUIModel,
): Connection | undefined {
  const { arrivalAirport, arrivalTerminal, layoverToNextSegmentsInMinutes: minutes } = flight;
  if (!next || !minutes) return undefined;
  const flights = [flight, next];
  const { departureTerminal } = next;
  const changesTerminal = arrivalTerminal !== departureTerminal;
  if (arrivalAirport === MEXICO_CITY && arrivalTerminal && departureTerminal && changesTerminal) {
    const landsAt = flight.arrivalDateTime;
    return {
      kind: 'terminalChange',
      arrivalTerminal,
      departureTerminal,
      minutes,
      landsAt,
      flights,
    };
  }
  if (flight.isTJXSegment() || next.isTJXSegment()) return { kind: 'bridge' };
  const changesAirport = arrivalAirport !== next.departureAirport;
  return { kind: 'layover', airport: arrivalAirport, minutes, changesAirport, flights };
}
