/*
 * Finds a trip by reservation code and last name and returns a flat summary of it. The clock is
 * read once, and the same moment serves both the passengers' check-in status and the windows of
 * the legs, so the two parts cannot disagree about the time.
 */
import { json } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { getItineraryType } from '../trips/cartRecords';
import { getCheckinStatus } from '../trips/legStatus';
import { legRecord } from '../trips/records';
import type { Trip } from '../trips/types';
import type { AirlineState } from '../airlineState';

/** This API has plain arrays instead of collections, and segments without a wrapper. */
function lightLegs(trip: Trip, now: number) {
  return trip.legs.map((leg) => {
    // Taking segments out keeps the wrapped collection out of the spread record. The window status
    // belongs to the leg, so each of its segments gets the same value.
    const { segments, ...record } = legRecord(trip, leg, now);
    return {
      ...record,
      legCode: leg.code,
      segments: segments._collection.map(({ segment }) => ({
        ...segment,
        windowStatus: record.windowStatus,
      })),
    };
  });
}

function lookUp({ query }: ApiRequest, { trips, now }: AirlineState) {
  const trip = trips.requireTrip(query.get('pnr') ?? '', query.get('lastName') ?? '');
  const moment = now().getTime();
  // Check-in is stored per leg but reported per flight, so a leg with two flights gives two equal
  // entries. A completed check-in counts before the window: it stays CHECKIN after the window
  // closes. Any window status except OPEN is reported as CLOSED.
  return json({
    reservationCode: trip.code,
    lastName: trip.travellers[0]!.lastName.toUpperCase(),
    tripType: getItineraryType(trip),
    passengerNumbers: trip.travellers.length,
    passengers: trip.travellers.map((traveler) => ({
      firstName: traveler.firstName,
      lastName: traveler.lastName,
      checkinStatusPerLegs: trip.legs.flatMap((leg) =>
        leg.flights.map(({ code }) => ({
          segmentCode: code,
          checkinStatus: traveler.checkedInLegs.has(leg.code)
            ? 'CHECKIN'
            : getCheckinStatus(leg, moment) === 'OPEN'
              ? 'OPEN'
              : 'CLOSED',
        })),
      ),
    })),
    bookedLegCollection: lightLegs(trip, moment),
  });
}

export const lightReservationEndpoint: Endpoint = {
  method: 'GET',
  path: '/api/v1/app/mytrips/getPnrLight',
  access: 'token',
  handler: lookUp,
};
