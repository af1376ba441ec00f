/*
 * Checks flight search, live status, connections and time zones. Some tests call the endpoints
 * through a client shared by the whole file, and others use `Timetable` and the clock functions
 * directly. Schedules and random values are seeded, so fixed dates give the same flights on every
 * run.
 */
import { type Client, startClient } from '../testClient';
import { fromLocal, toLocal } from './clock';
import { liveFlight } from './liveFlight';
import { Timetable } from './timetable';

interface Status {
  _collection: {
    legType: string;
    _collection: { status: string; segment: { segmentCode: string; departureDateTime: string } }[];
  }[];
}

let client: Client;
beforeAll(async () => {
  // A fixed moment, noon in Mexico City on the day before the flights searched for below.
  client = await startClient(new Date('2026-12-22T18:00:00Z'));
});

const status = (query: Record<string, string>) =>
  client.call<Status>('GET', 'flightStatus', { query: { storeCode: 'mx', ...query } });

test('lists the flights of a route by departure time, and the same ones again', async () => {
  const query = { departureDate: '2026-12-23', origin: 'MEX', destination: 'CUN' };
  const [first, second] = [await status(query), await status(query)];
  const times = first.body._collection.map(
    (group) => group._collection[0]!.segment.departureDateTime,
  );
  expect(times.length).toBeGreaterThan(4);
  // All departures are from the same airport, so sorting the local times as text sorts them by
  // time.
  expect(times).toEqual(times.toSorted());
  // A second identical search must not draw new gates, delays or cancellations.
  expect(second).toEqual(first);
});

test('finds a flight by its number, with or without the airline’s code', async () => {
  const plain = await status({ departureDate: '2026-12-23', flightNumber: '100' });
  // Covers the airline's code, the space and the leading zero, which are all dropped before the
  // lookup.
  const full = await status({ departureDate: '2026-12-23', flightNumber: 'QV 0100' });
  expect(plain.body._collection).toHaveLength(1);
  expect(full.body).toEqual(plain.body);
});

test('responds with an error if the flight number is unknown', async () => {
  const reply = await status({ departureDate: '2026-12-23', flightNumber: '99999' });
  expect(reply).toMatchObject({ status: 404, body: { code: '12330102' } });
});

test('a flight is on time or delayed, then in the air, and then arrived', () => {
  const flight = new Timetable().onRoute('MEX', 'MAD', '2027-02-01')[0]!;
  // Setting `plan` bypasses the random draw, so the test does not depend on the fate of this
  // flight.
  const plain = { ...flight, plan: 'as-planned' as const };
  const lateFlight = { ...flight, plan: 'delayed' as const };
  const hour = 3_600_000;
  // Each row is one moment relative to the planned departure, with the punctual flight first and
  // the late one second. At 30 hours before, the delay is not revealed yet, so both are on time.
  const statuses = [-30 * hour, -hour, hour, 24 * hour].map((after) =>
    [plain, lateFlight].map((planned) => liveFlight(planned, flight.departsAt + after).status),
  );
  expect(statuses.slice(0, 2)).toEqual([
    ['ON_TIME', 'ON_TIME'],
    ['ON_TIME', 'DELAYED'],
  ]);
  // The late flight is not checked here, because its delay of 20 to 95 minutes may or may not be
  // over after one hour.
  expect(statuses[2]![0]).toBe('FLOWN');
  expect(statuses[3]).toEqual(['ARRIVED', 'ARRIVED']);
});

test('sorts nearby airports by distance', async () => {
  const query = { latitude: 19.4, longitude: -99.1, radius: 300 };
  const { body } = await client.call<string[]>('GET', 'nearbyAirports', { query });
  expect(body.slice(0, 2)).toEqual(['MEX', 'NLU']);
  expect(body).toContain('QRO');
});

test.each([
  ['within Mexico', 55, 'OAX', 'TIJ'],
  ['from abroad', 90, 'SAT', 'GDL'],
])('connections %s take at least %i minutes', (_, minimum, origin, destination) => {
  const journeys = new Timetable().journeys(origin, destination, '2027-05-03');
  // Nonstop flights have no wait, so only journeys with two flights count.
  const waits = journeys
    .filter((journey) => journey.length === 2)
    .map(([first, second]) => (second!.departsAt - first!.arrivesAt) / 60_000);
  // Without this, an empty list would pass, because `Math.min()` of nothing is `Infinity`.
  expect(waits.length).toBeGreaterThan(0);
  expect(Math.min(...waits)).toBeGreaterThanOrEqual(minimum);
});

test('a connection does not stop where the journey began', () => {
  const journeys = new Timetable().journeys('GDL', 'TIJ', '2027-01-03');
  // Flight 990 from MEX to TIJ stops in GDL, so taking it after GDL to MEX would lead back to the
  // start.
  expect(journeys.flat().map(({ stop }) => stop)).not.toContain('GDL');
});

test('there is no flight on a day or at a time that does not exist', async () => {
  // 2027 is not a leap year, so the date has the right form but does not exist.
  const onDay = await status({ departureDate: '2027-02-29', flightNumber: '100' });
  expect(onDay.body).toMatchObject({ code: '12330101' });
  // The first code has an impossible date and the second an impossible time. The second is for the
  // bridge, whose crossings are built from the code without looking them up.
  const codes = ['MEX_CUN_QV_2026-13-45_0830', 'TIJ_TJX_QV_2027-02-01_9999'];
  expect(codes.map((code) => new Timetable().byCode(code))).toEqual([undefined, undefined]);
});

test.each([
  ['Europe/Madrid', '2027-03-28T03:30:00', '2027-03-28T01:30:00.000Z'],
  ['Europe/Madrid', '2027-03-27T12:00:00', '2027-03-27T11:00:00.000Z'],
  ['America/Mexico_City', '2027-07-01T08:00:00', '2027-07-01T14:00:00.000Z'],
  ['Asia/Tokyo', '2027-01-01T00:05:00', '2026-12-31T15:05:00.000Z'],
])('in %s, the local time %s is %s', (zone, local, moment) => {
  // Checks both directions. In Madrid, 03:30 on March 28 comes just after the skipped hour, and
  // the Tokyo case crosses into another year.
  expect(new Date(fromLocal(local, zone)).toISOString()).toBe(moment);
  expect(toLocal(Date.parse(moment), zone)).toBe(local);
});
