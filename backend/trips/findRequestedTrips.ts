import { ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { AirlineState } from '../airlineState';
import type { Trip } from './types';

/** Parses `PNR name="LUNA",reservation="ABCDEF"`, with or without quotation marks. */
function parseReservationHeader(text: string): Record<string, string> {
  const pairs = text.replace(/^PNR\s+/i, '').matchAll(/(\w+)=(?:"([^"]*)"|([^,]*))/g);
  return Object.fromEntries(
    [...pairs].map(([, name, quoted, plain]) => [name, quoted ?? plain ?? '']),
  );
}

/**
 * The request must contain a traveler's last name, and either the reservation code or a
 * frequent-flyer number.
 */
export function findRequestedTrips(request: ApiRequest, { trips }: AirlineState): Trip[] {
  const {
    name,
    reservation,
    ffp_number: ffNumber,
  } = parseReservationHeader(request.headers['x-qv-user-auth'] ?? '');
  if (!name || (!reservation && !ffNumber)) {
    throw new ApiError(401, '22111302', 'The request names no reservation.', 'FIX');
  }
  return reservation
    ? [trips.requireTrip(reservation, name)]
    : trips.findByFrequentFlyer(ffNumber!, name);
}
