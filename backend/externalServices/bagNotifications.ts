/*
 * Switches bag alerts on and off for a reservation on a device, and tells whether stations support
 * them. The POST handler changes the shared state.bagAlerts and the status handler reads it. Both
 * build the key with getBagAlertKey, so an alert is found only with the same reservation code and
 * device token.
 */
import { toRecord, toText } from '../jsonRecords';
import { json } from '../server/responses';
import type { Endpoint } from '../server/endpoints';
import { airports } from '../network/airports';

const BAGS = '/api/v1/app/bagnotifyadd';

/** Only Mexican airports scan bags. */
const isScanned = (code: string): boolean => airports.get(code)?.country === 'MX';

/**
 * The order of the parts matters: notifications.ts also passes the reservation code first when it
 * ends alerts.
 */
export const getBagAlertKey = (pnr: unknown, device: unknown): string =>
  [pnr, device].map(toText).join('/');

export const bagEndpoints: Endpoint[] = [
  {
    method: 'POST',
    path: `${BAGS}/add`,
    access: 'token',
    handler({ body }, { bagAlerts }) {
      const flight = toRecord(toRecord(body).flightData);
      const device = toRecord(toRecord(body).deviceData);
      const key = getBagAlertKey(flight.pnr, device.deviceToken);
      // Any other status, even a missing one, switches the alert on.
      if (device.statusBags === 'NOT_ACTIVE') bagAlerts.delete(key);
      else bagAlerts.add(key);
      return json({ data: { statusBags: device.statusBags ?? 'ACTIVE' } });
    },
  },
  {
    method: 'GET',
    path: `${BAGS}/availableStations`,
    access: 'token',
    handler({ query }) {
      const stations = (query.get('stations') ?? '').split(',');
      // One station outside Mexico is enough for NOT_ACTIVE, as with CUN,JFK.
      return json({ data: { statusBags: stations.every(isScanned) ? 'ACTIVE' : 'NOT_ACTIVE' } });
    },
  },
  {
    method: 'GET',
    path: `${BAGS}/statusBagNotify/:pnr/:token/:from/:to/:number`,
    access: 'token',
    handler: ({ params }, { bagAlerts }) =>
      json({
        data: {
          statusBags: bagAlerts.has(getBagAlertKey(params.pnr, params.token))
            ? 'ACTIVE'
            : 'NOT_ACTIVE',
        },
      }),
  },
];
