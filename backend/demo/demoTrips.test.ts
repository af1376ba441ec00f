import type { Flight } from '../network/flight';
import { type Client, startClient, createReservationHeader } from '../testClient';
import { createAirlineState } from '../airlineState';
import { DemoTrips } from './demoTrips';
import { DEMO_TRIPS } from './trips';

interface Found {
  _collection: {
    legs: { _collection: { checkinStatus: string; flightStatus: string; boardingTime: string }[] };
    carts: { _collection: { _meta: { cartId: string }; travelerInfo: object }[] };
  }[];
}

const start = new Date('2026-12-22T18:00:00Z');
const days = (count: number) => new Date(start.getTime() + count * 86_400_000);
let client: Client;
beforeEach(async () => {
  client = await startClient(start);
});
afterEach(() => client.close());

async function find(code: string, lastName = 'Rivera') {
  await client.fetchAccessToken();
  const headers = createReservationHeader(lastName, code);
  const { body } = await client.call<Found>('GET', 'pnr', { headers });
  const [trip] = body._collection;
  return { ...trip!, headers, legs: trip!.legs._collection };
}
const fetchSituations = () =>
  Promise.all(
    DEMO_TRIPS.map(async ({ code, travelers }) => {
      const { legs } = await find(code, travelers[0]!.name.split(' ')[1]);
      return [code, ...legs.flatMap((leg) => [leg.checkinStatus, leg.flightStatus])];
    }),
  );

test('every demo trip is still in its situation after nine days', async () => {
  const first = await fetchSituations();
  client.clock.now = days(9);
  expect(await fetchSituations()).toEqual(first);
});

test('the flights of demo trips always have different codes', () => {
  const startHours = Array.from({ length: 30 }, (_, index) => index * 5.3);
  const shared = startHours.flatMap((hours) => {
    let now = days(hours / 24);
    const state = createAirlineState(() => now);
    const demoTrips = new DemoTrips(state);
    const sharesCode = ({ origin, destination, date, code }: Flight) =>
      state.timetable.onRoute(origin, destination, date).filter((flight) => flight.code === code)
        .length > 1;
    return [0, 6, 9].flatMap((later) => {
      now = days((hours + later) / 24);
      demoTrips.resetEnded();
      const flights = state.trips.all().flatMap(({ legs }) => legs.flatMap((leg) => leg.flights));
      return flights.filter(sharesCode).map(({ code }) => code);
    });
  });
  expect(shared).toEqual([]);
});

test('a demo trip that was changed takes place, and is then created again', async () => {
  const { carts, headers, legs } = await find('ABIERT');
  const { _meta, travelerInfo } = carts._collection[0]!;
  const order = { body: { cartId: _meta.cartId, travelerInfo }, headers };
  expect((await client.call('POST', 'checkinPurchaseOrder', order)).status).toBe(200);
  client.clock.now = days(2);
  const later = (await find('ABIERT')).legs[0]!;
  expect([later.boardingTime, later.flightStatus]).toEqual([legs[0]!.boardingTime, 'ARRIVED']);
  client.clock.now = days(9);
  expect((await find('ABIERT')).legs[0]!.flightStatus).toBe('ON_TIME');
});
