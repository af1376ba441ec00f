import { randomUUID } from 'node:crypto';
import { type JsonRecord, recordOf, textOf } from '../jsonRecords';
import { json, nothing, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import type { World } from '../world';

const FLIGHT_FIELDS = ['number', 'departureDate', 'arrivalDate'];

const isSameFlight = (one: JsonRecord, other: JsonRecord): boolean =>
  other.pnr
    ? one.pnr === other.pnr
    : FLIGHT_FIELDS.every((field) => textOf(one[field]) === textOf(other[field]));

const deviceOf = ({ headers, body }: Call): string =>
  headers.devicetoken ?? textOf(recordOf(recordOf(body).deviceData).deviceToken);

function follow(call: Call, { subscriptions }: World) {
  const flightData = recordOf(recordOf(call.body).flightData);
  const device = deviceOf(call);
  if (!device) throw new Refusal(400, 'DEVICE_UNKNOWN', 'The device has no token.', 'FIX');
  const list = (subscriptions.get(device) ?? []).filter(
    (known) => !isSameFlight(known.flightData, flightData),
  );
  const deviceData = {
    status: 'ACTIVE',
    ...recordOf(recordOf(call.body).deviceData),
    deviceToken: device,
  };
  const subscription = { _id: randomUUID(), flightData, deviceData };
  subscriptions.set(device, [...list, subscription]);
  return json(subscription);
}

function unfollow(call: Call, { subscriptions }: World) {
  const device = deviceOf(call);
  const flightData = recordOf(recordOf(call.body).flightData);
  const list = subscriptions.get(device) ?? [];
  subscriptions.set(
    device,
    list.filter((known) => !isSameFlight(known.flightData, flightData)),
  );
  return nothing();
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
    answer: (call, { subscriptions }) => json(subscriptions.get(deviceOf(call)) ?? []),
  },
  {
    method: 'POST',
    name: 'removeFlights',
    path: '/api/v1/app/notifications/remove',
    access: 'realm',
    answer: unfollow,
  },
];
