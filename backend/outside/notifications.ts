import { randomUUID } from 'node:crypto';
import { type JsonRecord, recordOf, textOf } from '../jsonRecords';
import { json, nothing, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import type { World } from '../world';
import { isCrossing } from '../network/bridge';
import type { TripBook } from '../trips/tripBook';
import { bagAlertOf } from './bagNotifications';
import type { Subscription } from './subscription';

/** A flight is a number on one day. */
const isSameFlight = (one: JsonRecord, other: JsonRecord): boolean =>
  textOf(one.number) === textOf(other.number) &&
  textOf(one.departureDate).slice(0, 10) === textOf(other.departureDate).slice(0, 10);

/** Who follows a trip follows each of its flights, also those that it was changed to. */
const toFlights =
  (trips: TripBook) =>
  (subscription: Subscription): Subscription[] => {
    const { _id, flightData, deviceData } = subscription;
    if (flightData.number) return [subscription];
    const flights = trips.byCode(textOf(flightData.pnr))?.legs.flatMap((leg) => leg.flights) ?? [];
    return flights
      .filter((flight) => !isCrossing(flight))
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
      }));
  };

/**
 * Takes a trip off the list with its flights, or a single flight, of whatever trip it is. A flight that another trip
 * takes too is still followed for that one.
 */
function without(list: Subscription[], flightData: JsonRecord, trips: TripBook): Subscription[] {
  if (!flightData.pnr) {
    return list
      .flatMap(toFlights(trips))
      .filter((known) => !isSameFlight(known.flightData, flightData));
  }
  const flights = toFlights(trips)({ _id: '', flightData, deviceData: {} });
  return list.filter(({ flightData: known }) =>
    known.pnr
      ? known.pnr !== flightData.pnr
      : !flights.some((flight) => isSameFlight(flight.flightData, known)),
  );
}

/** Each flight once, though several trips may take it. */
export const followedFlights = (list: Subscription[], trips: TripBook): Subscription[] =>
  list
    .flatMap(toFlights(trips))
    .filter(
      ({ flightData }, place, all) =>
        all.findIndex((other) => isSameFlight(other.flightData, flightData)) === place,
    );

const deviceOf = ({ headers, body }: Call): string =>
  headers.devicetoken ?? textOf(recordOf(recordOf(body).deviceData).deviceToken);

function follow(call: Call, { subscriptions, trips }: World) {
  const flightData = recordOf(recordOf(call.body).flightData);
  const device = deviceOf(call);
  if (!device) throw new Refusal(400, 'DEVICE_UNKNOWN', 'The device has no token.', 'FIX');
  const list = without(subscriptions.get(device) ?? [], flightData, trips);
  const deviceData = {
    status: 'ACTIVE',
    ...recordOf(recordOf(call.body).deviceData),
    deviceToken: device,
  };
  const subscription = { _id: randomUUID(), flightData, deviceData };
  const isOn = deviceData.status === 'ACTIVE';
  subscriptions.set(device, isOn ? [...list, subscription] : list);
  return json(subscription);
}

/** A trip leaves the device with the news of its bags. */
function unfollow(call: Call, { subscriptions, bagAlerts, trips }: World) {
  const device = deviceOf(call);
  const flightData = recordOf(recordOf(call.body).flightData);
  bagAlerts.delete(bagAlertOf(flightData.pnr, device));
  subscriptions.set(device, without(subscriptions.get(device) ?? [], flightData, trips));
  return nothing();
}

/**
 * A device is told about none but the trips of others: neither about the member's, with their bags, nor about single
 * flights.
 */
export function forgetMember(device: string, codes: string[], { subscriptions, bagAlerts }: World) {
  for (const code of codes) bagAlerts.delete(bagAlertOf(code, device));
  const list = subscriptions.get(device) ?? [];
  subscriptions.set(
    device,
    list.filter(({ flightData: { pnr } }) => pnr && !codes.includes(textOf(pnr))),
  );
}

export const notificationEndpoints: Endpoint[] = [
  {
    method: 'POST',
    name: 'addFlights',
    path: '/api/v1/app/notifications/add',
    access: 'realm',
    answer: follow,
  },
  {
    method: 'GET',
    name: 'listFlights',
    path: '/api/v1/app/notifications',
    access: 'realm',
    answer: (call, { subscriptions, trips }) =>
      json(followedFlights(subscriptions.get(deviceOf(call)) ?? [], trips)),
  },
  {
    method: 'POST',
    name: 'removeFlights',
    path: '/api/v1/app/notifications/remove',
    access: 'realm',
    answer: unfollow,
  },
];
