import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { bookingEndpoints } from './booking/endpoints';
import { contentEndpoints } from './content/endpoints';
import { DemoTrips } from './demo/demoTrips';
import { accountEndpoints } from './members/accountEndpoints';
import { profileEndpoints } from './members/profileEndpoints';
import { networkEndpoints } from './network/endpoints';
import type { FlightUpdate } from './network/timetable';
import { attestationEndpoints } from './externalServices/attestation';
import { bagEndpoints } from './externalServices/bagNotifications';
import { carRental } from './externalServices/carRental';
import { geocodingEndpoints } from './externalServices/geocoding';
import { itineraryImageEndpoints } from './externalServices/itineraryImage';
import { notificationEndpoints } from './externalServices/notifications';
import { restoreSnapshot, restoreProfiles, takeSnapshot } from './persistence/snapshot';
import { readStateFile, StateFile } from './persistence/stateFile';
import { personalizationEndpoints } from './externalServices/personalization';
import { lightReservationEndpoint } from './externalServices/lightReservation';
import { walletPassEndpoints } from './externalServices/walletPasses';
import { passEndpoints } from './passes/boardingPasses';
import { accessEndpoints } from './server/access';
import { imageEndpoints } from './pictures/endpoints';
import type { Endpoint } from './server/endpoints';
import { createListener } from './server/listener';
import { tripEndpoints } from './trips/endpoints';
import { fontEndpoint } from './web/fonts';
import { guideEndpoint } from './web/guide';
import { siteEndpoints } from './web/sitePages';
import { cashPaymentEndpoint } from './web/cashPayment';
import { createAirlineState } from './airlineState';

export interface Airline {
  listen: (port?: number, host?: string) => Promise<string>;
  close: () => Promise<void>;
  changeFlight: (code: string, update: FlightUpdate) => void;
}

const endpoints: Endpoint[] = [
  ...contentEndpoints,
  ...networkEndpoints,
  ...accountEndpoints,
  ...profileEndpoints,
  ...bookingEndpoints,
  ...tripEndpoints,
  ...passEndpoints,
  ...notificationEndpoints,
  ...imageEndpoints,
  ...attestationEndpoints,
  ...bagEndpoints,
  ...itineraryImageEndpoints,
  ...walletPassEndpoints,
  carRental,
  ...geocodingEndpoints,
  lightReservationEndpoint,
  ...personalizationEndpoints,
  guideEndpoint,
  cashPaymentEndpoint,
  fontEndpoint,
  ...siteEndpoints,
];

interface Options {
  now?: () => Date;
  file?: string;
}

export function createAirline({ now = () => new Date(), file }: Options = {}): Airline {
  const state = createAirlineState(now);
  const saved = file && readStateFile(file);
  restoreSnapshot(saved, state);
  const demoTrips = new DemoTrips(state);
  restoreProfiles(saved, state);
  const stateFile = file ? new StateFile(file, () => takeSnapshot(state, demoTrips)) : undefined;
  // Write as soon as an order completes: a confirmed payment must survive a crash.
  state.orders.onCompleted = () => stateFile?.write();
  const listener = createListener([...accessEndpoints(endpoints), ...endpoints], state);
  const server = createServer(async (request, response) => {
    demoTrips.resetEnded();
    await listener(request, response);
    if (request.method !== 'GET') stateFile?.scheduleWrite();
  });
  // 0 keeps idle connections open until the client closes them. With a timeout, a request that
  // arrives just as the server closes its connection is lost.
  server.keepAliveTimeout = 0;
  return {
    listen: (port = 0, host = '127.0.0.1') =>
      new Promise((resolve, reject) => {
        server.once('error', reject);
        server.listen(port, host, () => {
          resolve(`http://${host}:${(server.address() as AddressInfo).port}`);
        });
      }),
    close: () =>
      new Promise((resolve, reject) => {
        stateFile?.close();
        server.close((error) => (error ? reject(error) : resolve()));
        server.closeAllConnections();
      }),
    changeFlight(code, update) {
      state.timetable.updateFlight(code, update);
      state.trips
        .all()
        .flatMap(({ legs }) => legs.flatMap(({ flights }) => flights))
        .filter((flight) => flight.code === code)
        .forEach((flight) => Object.assign(flight, update));
    },
  };
}
