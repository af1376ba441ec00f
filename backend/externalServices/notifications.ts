/*
 * Manages the flight notifications of each device in state.subscriptions. An entry is either a
 * single flight, which has a number, or a whole trip, which is stored by its code and expanded
 * into flights only when the list is read. Adding and removing both go through removeSubscription,
 * so a repeated request replaces an entry instead of duplicating it. Flights are matched by number
 * and day throughout.
 */
import { randomUUID } from 'node:crypto';
import { type JsonRecord, toRecord, toText } from '../jsonRecords';
import { json, emptyResponse, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import type { AirlineState } from '../airlineState';
import { isBridgeCrossing } from '../network/bridge';
import type { TripRepository } from '../trips/tripRepository';
import { getBagAlertKey } from './bagNotifications';
import type { Subscription } from './subscription';

/**
 * Only the day counts, so 2026-12-24 matches 2026-12-24T10:15. As texts, the numbers 100 and '100'
 * are also equal.
 */
const isSameFlight = (a: JsonRecord, b: JsonRecord): boolean =>
  toText(a.number) === toText(b.number) &&
  toText(a.departureDate).slice(0, 10) === toText(b.departureDate).slice(0, 10);

/** A subscription to a trip covers all of its current flights, including those after a change. */
const toFlights =
  (trips: TripRepository) =>
  (subscription: Subscription): Subscription[] => {
    const { _id, flightData, deviceData, mutedFlights = [] } = subscription;
    // A number marks a single flight, which needs no lookup.
    if (flightData.number) return [subscription];
    // A trip that is not found yields no flights instead of an error.
    const flights = trips.byCode(toText(flightData.pnr))?.legs.flatMap((leg) => leg.flights) ?? [];
    // Muted flights are filtered last, because the comparison needs the number and departureDate
    // built here. The flight code in the id tells the flights of one subscription apart.
    return flights
      .filter((flight) => !isBridgeCrossing(flight))
      .map((flight) => ({
        _id: `${_id} ${flight.code}`,
        flightData: {
          pnr: flightData.pnr,
          number: String(flight.number),
          departureDate: flight.departure,
          departureAirport: flight.origin,
          arrivalDate: flight.arrival,
          arrivalAirport: flight.destination,
        },
        deviceData,
      }))
      .filter((flight) => !mutedFlights.some((muted) => isSameFlight(muted, flight.flightData)));
  };

/** A subscribed trip stays subscribed, so that its other flights are included after a change, too. */
const removeFlight = (list: Subscription[], flight: JsonRecord): Subscription[] =>
  list
    .filter(({ flightData }) => !isSameFlight(flightData, flight))
    .map((known) =>
      known.flightData.number
        ? known
        : { ...known, mutedFlights: [...(known.mutedFlights ?? []), flight] },
    );

/**
 * Removes the subscription to a trip and its flights, or to a single flight. If another subscribed
 * trip includes the same flight, it remains for that trip.
 */
function removeSubscription(
  list: Subscription[],
  flightData: JsonRecord,
  trips: TripRepository,
): Subscription[] {
  if (!flightData.pnr) return removeFlight(list, flightData);
  // This temporary subscription has no muted flights, so the result covers the whole trip. A
  // flight that was muted and then subscribed to separately is therefore found, too.
  const flights = toFlights(trips)({ _id: '', flightData, deviceData: {} });
  return list.filter(({ flightData: known }) =>
    known.pnr
      ? known.pnr !== flightData.pnr
      : !flights.some((flight) => isSameFlight(flight.flightData, known)),
  );
}

/**
 * If several entries include the same flight, the one earliest in the list is kept.
 */
export const getSubscribedFlights = (list: Subscription[], trips: TripRepository): Subscription[] =>
  list
    .flatMap(toFlights(trips))
    .filter(
      ({ flightData }, index, all) =>
        all.findIndex((other) => isSameFlight(other.flightData, flightData)) === index,
    );

/**
 * The header takes precedence over the token in the body.
 */
const getDeviceToken = ({ headers, body }: ApiRequest): string =>
  headers.devicetoken ?? toText(toRecord(toRecord(body).deviceData).deviceToken);

function subscribe(request: ApiRequest, { subscriptions, trips }: AirlineState) {
  const flightData = toRecord(toRecord(request.body).flightData);
  const device = getDeviceToken(request);
  if (!device) throw new ApiError(400, 'DEVICE_UNKNOWN', 'The device has no token.', 'FIX');
  // For a single flight, this also mutes it in the trips that include it, so the new entry becomes
  // the one that is listed.
  const list = removeSubscription(subscriptions.get(device) ?? [], flightData, trips);
  // The status from the request replaces the default, but the token comes last, so the entry
  // always carries the token under which it is stored.
  const deviceData = {
    status: 'ACTIVE',
    ...toRecord(toRecord(request.body).deviceData),
    deviceToken: device,
  };
  const subscription = { _id: randomUUID(), flightData, deviceData };
  const isOn = deviceData.status === 'ACTIVE';
  // With another status the request works like unsubscribing: the old entry is gone and no new one
  // is stored, though the answer still describes it.
  subscriptions.set(device, isOn ? [...list, subscription] : list);
  return json(subscription);
}

/** Unsubscribing from a trip also ends its bag alerts. */
function unsubscribe(request: ApiRequest, { subscriptions, bagAlerts, trips }: AirlineState) {
  const device = getDeviceToken(request);
  const flightData = toRecord(toRecord(request.body).flightData);
  bagAlerts.delete(getBagAlertKey(flightData.pnr, device));
  subscriptions.set(device, removeSubscription(subscriptions.get(device) ?? [], flightData, trips));
  return emptyResponse();
}

/**
 * Ends the bag alerts and trip subscriptions of the given reservation codes on one device.
 */
export function removeMemberSubscriptions(
  device: string,
  codes: string[],
  { subscriptions, bagAlerts }: AirlineState,
) {
  for (const code of codes) bagAlerts.delete(getBagAlertKey(code, device));
  const list = subscriptions.get(device) ?? [];
  // Only trips with other codes remain. Entries without a reservation code are dropped, whatever
  // the codes are.
  subscriptions.set(
    device,
    list.filter(({ flightData: { pnr } }) => pnr && !codes.includes(toText(pnr))),
  );
}

export const notificationEndpoints: Endpoint[] = [
  {
    method: 'POST',
    name: 'addFlights',
    path: '/api/v1/app/notifications/add',
    access: 'realm',
    handler: subscribe,
  },
  {
    method: 'GET',
    name: 'listFlights',
    path: '/api/v1/app/notifications',
    access: 'realm',
    handler: (request, { subscriptions, trips }) =>
      json(getSubscribedFlights(subscriptions.get(getDeviceToken(request)) ?? [], trips)),
  },
  {
    method: 'POST',
    name: 'removeFlights',
    path: '/api/v1/app/notifications/remove',
    access: 'realm',
    handler: unsubscribe,
  },
];
