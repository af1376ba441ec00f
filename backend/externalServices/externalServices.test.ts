/*
 * Tests the endpoints of this folder and some related pages, mostly through one client that is
 * started once. Its state carries over from test to test, so the subscription tests use different
 * device tokens. Requests go out either by path, with send, or by endpoint name, with client.call.
 * One test calls the notification handlers directly with a state of its own, because it has to
 * change a trip between two steps.
 */
import { createAirlineState } from '../airlineState';
import { type Client, startClient, createReservationHeader } from '../testClient';
import type { Trip } from '../trips/types';
import { getSubscribedFlights, notificationEndpoints } from './notifications';

let client: Client;
beforeAll(async () => {
  // Answers that use the airline's clock, such as the check-in status in getPnrLight, depend on
  // this date.
  client = await startClient(new Date('2026-12-22T18:00:00Z'));
});

/**
 * The given headers come last, so a test can replace the authorization.
 */
const send = (method: string, path: string, body?: unknown, headers = {}) =>
  client.send(method, path, {
    body,
    headers: { authorization: client.authorization.v2, ...headers },
  });

test('a device subscribes to a flight only once, and can unsubscribe', async () => {
  const headers = { deviceToken: 'device' };
  const flightData = { number: '100', departureDate: '2026-12-24', arrivalDate: '2026-12-24' };
  const body = { flightData, deviceData: { deviceToken: 'device' } };
  const list = async () =>
    (await client.call<object[]>('GET', 'listFlights', { headers }, 'v1')).body;
  await client.call('POST', 'addFlights', { body }, 'v1');
  // The second request replaces the first subscription, because subscribe removes a matching one
  // before it adds its own.
  await client.call('POST', 'addFlights', { body }, 'v1');
  // For arrays, toMatchObject also compares the length, so a duplicate would fail here. The
  // request has no status, so ACTIVE is the default from subscribe.
  expect(await list()).toMatchObject([{ flightData, deviceData: { status: 'ACTIVE' } }]);
  await client.call('POST', 'removeFlights', { headers, body }, 'v1');
  expect(await list()).toEqual([]);
});

test('a subscription to a trip includes its flights, and single flights can be removed', async () => {
  const headers = { deviceToken: 'phone' };
  type Followed = { flightData: { number: string; departureDate: string; pnr: string } };
  // Hides the outer send: this one takes an endpoint name and identifies the device by its header.
  const send = (name: string, flightData: object) =>
    client.call('POST', name, { headers, body: { flightData } }, 'v1');
  const list = async () =>
    (await client.call<Followed[]>('GET', 'listFlights', { headers }, 'v1')).body;
  await send('addFlights', { pnr: 'PUENTE' });
  // The bridge crossing is not a flight.
  expect(await list()).toHaveLength(1);
  await send('addFlights', { pnr: 'CONEXI' });
  // The skipped entry is the flight of PUENTE, which was subscribed to first.
  const [, first, second] = await list();
  expect(second!.flightData.pnr).toBe('CONEXI');
  const { number, departureDate } = first!.flightData;
  // The suffix makes the date a different text, but only its first ten characters are compared.
  // The trip stays subscribed and the flight is muted in it.
  await send('removeFlights', { number, departureDate: `${departureDate}.000` });
  expect((await list()).map(({ flightData }) => flightData.number)).not.toContain(number);
  // This also removes a flight of the trip that was subscribed to separately.
  await send('addFlights', { number, departureDate });
  // The flight has no pnr of its own in the list. It is found because its number and day match a
  // flight of CONEXI, even though that flight was muted there.
  await send('removeFlights', { pnr: 'CONEXI' });
  expect(await list()).toMatchObject([{ flightData: { pnr: 'PUENTE' } }]);
});

test('following one flight of a trip does not end the notifications about its new flight', () => {
  // The number is numeric here and a text in the request below, which must still count as the same
  // flight.
  const makeFlight = (number: number) => ({ number, departure: '2026-12-24', origin: 'MEX' });
  const leg = { flights: [makeFlight(100), makeFlight(101)] };
  const state = createAirlineState(() => new Date());
  // The mocked trip holds the same leg object, so a later change to leg.flights is visible through
  // byCode.
  jest.spyOn(state.trips, 'byCode').mockReturnValue({ legs: [leg] } as Trip);
  const send = (name: string, flightData?: object) =>
    notificationEndpoints
      .find((endpoint) => endpoint.name === name)!
      .handler({ headers: { devicetoken: 'phone' }, body: { flightData } } as never, state);
  send('addFlights', { pnr: 'CONEXI' });
  // This mutes flight 100 in the trip's subscription and then adds a separate one for it.
  send('addFlights', { number: '100', departureDate: '2026-12-24' });
  // Flight 202 takes the place of 101, as after a change of the trip.
  leg.flights = [makeFlight(100), makeFlight(202)];
  const flights = getSubscribedFlights(state.subscriptions.get('phone')!, state.trips);
  // The trip comes first in the list and yields only 202, since 100 is muted there. Then 100
  // follows from its own subscription. If the trip had been replaced by its single flights, 202
  // would be missing.
  expect(flights.map(({ flightData }) => flightData.number)).toEqual(['202', '100']);
});

test('the light reservation contains the check-in status of the passengers', async () => {
  const { body } = await send('GET', '/api/v1/app/mytrips/getPnrLight?pnr=ABORDA&lastName=RIVERA');
  expect(body).toMatchObject({
    reservationCode: 'ABORDA',
    passengers: [{ checkinStatusPerLegs: [{ checkinStatus: 'CHECKIN' }] }],
    bookedLegCollection: [{ segments: [{ windowStatus: 'CKI' }] }],
  });
});

test('each passenger with a health declaration gets a QR code, even if two have the same name', async () => {
  const path = '/api/v1/app/attestation';
  // Both requests for LUIS are identical, so storing declarations by name would lose one of them.
  for (const NombrePasajero of ['ANA', 'LUIS', 'LUIS']) {
    await send('POST', `${path}/CreateSolicitudCovid`, {
      PNR: 'VISADO',
      NombrePasajero,
      FirmaB64: 'x',
    });
  }
  const { body } = await send('POST', `${path}/GetQRCodes`, { PNR: 'VISADO' });
  expect(body).toMatchObject({
    Code: 200,
    Result: { QRs: [{ Pasajero: 'ANA' }, { Pasajero: 'LUIS' }, { Pasajero: 'LUIS' }] },
  });
  const { QRs } = (body as { Result: { QRs: { QRB64: string }[] } }).Result;
  // The names alone would also match if both passengers called LUIS got the same picture, so the
  // images are compared, too.
  expect(new Set(QRs.map(({ QRB64 }) => QRB64)).size).toBe(3);
  // This is too long for a QR code.
  const long = { PNR: 'A'.repeat(5000), NombrePasajero: 'ANA', FirmaB64: 'x' };
  // The rejection is read from the Code in the body.
  const rejected = await send('POST', `${path}/CreateSolicitudCovid`, long);
  expect(rejected.body).toMatchObject({ Code: 400 });
});

test.each([
  [
    'GET',
    '/api/v1/app/bagnotifyadd/availableStations?stations=CUN,MEX',
    { data: { statusBags: 'ACTIVE' } },
  ],
  [
    'GET',
    '/api/v1/app/bagnotifyadd/availableStations?stations=CUN,JFK',
    { data: { statusBags: 'NOT_ACTIVE' } },
  ],
  ['GET', '/api/v1/airportsregion/byIata/MEXCUN', { data: [{ subRegionFinal: 'MX' }] }],
  ['GET', '/api/v1/airportsregion/byIata/MEXXXX', { code: 'ROUTE_UNKNOWN' }],
])('%s %s returns the right data or error', async (method, path, expected) => {
  // MEXXXX is a known airport followed by the unknown code XXX.
  expect((await send(method, path)).body).toMatchObject(expected);
});

test('an itinerary can be shared as an image', async () => {
  const { body } = await send('GET', '/api/v2/app/itinerary/share?pnr=CAMBIA&language=es');
  // A PNG file starts with the byte 0x89, followed by the letters PNG in bytes 1 to 3.
  expect(Buffer.from(String(body), 'base64').subarray(1, 4).toString()).toBe('PNG');
});

test('reservation codes trigger the failures that the guide lists', async () => {
  // Any last name will do, because injectFault looks only at the code.
  const findTrip = (code: string) =>
    client.call('GET', 'pnr', { headers: createReservationHeader('X', code) });
  expect((await findTrip('FALLAS')).body).toMatchObject({ actionable: 'RETRY' });
  // Here an answer arrives, but its JSON is cut off and cannot be parsed. With CORTES no answer
  // arrives, so fetch itself fails.
  await expect(findTrip('ILEGIB')).rejects.toThrow(SyntaxError);
  await expect(findTrip('CORTES')).rejects.toThrow('fetch failed');
});

test('the sign-up page creates a member, and the booking page escapes its parameters', async () => {
  const form = new URLSearchParams({
    firstName: 'Noa',
    lastName: 'Paz',
    email: 'noa@example.com',
    dateOfBirth: '2000-01-01',
    password: 'Secreto1',
    confirmPassword: 'Secreto1',
  });
  const reply = await fetch(`${client.address}/registro`, { method: 'POST', body: form });
  expect(await reply.text()).toMatch(/<code>\d{9}<\/code>/);
  // The tag stands where the origin airport belongs.
  const page = await fetch(`${client.address}/en-us/book?itinerary=<script>_CUN_2027-01-01`);
  expect(await page.text()).not.toContain('<script>');
});

test('links to car rental open in the language of the user', async () => {
  const days = 'pickUpDateTime=2026-12-24&dropOffDateTime=2026-12-27&pickUpLocationCode=CUN';
  // Each link from the answer is opened, so this covers both the language in the link and the page
  // behind it.
  const titles = ['es', 'en'].map(async (lang) => {
    const path = `/api/v1/qv-titanium-api/vehicles/available?${days}&lang=${lang}`;
    const { body } = await client.send<{ options: { _collection: { deepLink: string }[] } }>(
      'GET',
      path,
    );
    const page = await client.send<string>('GET', body.options._collection[0]!.deepLink);
    return /<h1>([^<]*)/.exec(page.body)?.[1];
  });
  expect(await Promise.all(titles)).toEqual(['Renta de autos', 'Car rental']);
});

// The first value is already a market, while ES must first be mapped to it.
test.each(['eu', 'ES'])('a rental car has a price in euros for users from %s', async (from) => {
  const { body } = await client.send(
    'GET',
    `/api/v1/qv-titanium-api/vehicles/available?pickUpDateTime=2026-12-24&dropOffDateTime=2026-12-27&pickUpLocationCode=CUN&driverCountryCode=${from}`,
  );
  // The empty objects match any car but fix the number of cars at four.
  expect(body).toMatchObject({ options: { _collection: [{ currency: 'EUR' }, {}, {}, {}] } });
});
