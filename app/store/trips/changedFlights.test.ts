import { runInThisContext } from 'node:vm';

import { createDemoTrip } from '../../../backend/demo/createDemoTrip';
import type { NumberedTrip } from '../../../backend/demo/trips';
import { HOUR, MINUTE } from '../../../backend/network/clock';
import type { FareType } from '../../../backend/sales/fares';
import { getTravelersReadyForCheckIn } from '../../../backend/trips/checkIn';
import { assertCartOpen } from '../../../backend/trips/legStatus';
import type { Trip } from '../../../backend/trips/types';
import type { AirlineState } from '../../../backend/airlineState';

import { setClock } from '#/platform/clock';
import { connectToAirline } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

const mockWorlds: AirlineState[] = [];
jest.mock('../../../backend/airlineState', () => ({
  createAirlineState: (now: () => Date) => {
    const { createAirlineState } = jest.requireActual('../../../backend/airlineState');
    mockWorlds.push(createAirlineState(now));
    return mockWorlds.at(-1);
  },
}));

const NOW = '2026-12-22T15:00:00Z';
const CARD = { ccNumber: '4111111111111111', expiryDate: '2030-01', securityCode: '123' };

/** The site is no part of the app, whose requests are counted. */
const browse = runInThisContext('fetch') as typeof fetch;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let number = 8001;

beforeAll(async () => {
  setClock(NOW);
  airline = await connectToAirline({ now: () => new Date(NOW) });
  store = await (await import('../createAppStore')).createAppStore();
});
afterAll(() => {
  setClock();
  return airline.close();
});

type Change = 'cancelled' | 'late' | 'moved' | 'own';
type State = 'nobody' | 'half' | 'all' | 'on the way';

/** What was paid for the second flight: Ana's seat and priority boarding, and Luis' place in front. */
const PAID = { seat: 340, priority: 180, upgrade: 2400 };
type Bought = keyof typeof PAID;

const codeOf = (value: number) =>
  `T${[...String(value)].map((digit) => 'ABCDEFGHIJ'[Number(digit)]).join('')}Z`;

const SHARED_NUMBER = 7901;

/** Two people with a connection, in any situation that the day of travel may bring. All such trips share its flights. */
const bookTrip = (change: Change, state: State, fareType: FareType, bought: Bought[]): Trip => {
  const world = mockWorlds[0]!;
  number += 2;
  const leavesIn = state === 'on the way' ? -HOUR : 5 * HOUR;
  const demo = {
    code: codeOf(number),
    about: '',
    legs: [{ route: 'MTY-MEX-CUN', leavesIn, fareType }],
    travellers: [{ name: 'Ana Rivera' }, { name: 'Luis Rivera' }],
  };
  const trip = world.trips.add(createDemoTrip(world, { ...demo, number: SHARED_NUMBER }));
  const [leg, [ana, luis]] = [trip.legs[0]!, trip.travellers];
  const [first, last] = leg.flights;
  if (state !== 'nobody') ana!.checkedInLegs.add(leg.code);
  if (state === 'all' || state === 'on the way') luis!.checkedInLegs.add(leg.code);
  if (bought.includes('seat')) ana!.seats.set(last!.code, { code: '8A', isPaid: true });
  if (bought.includes('priority')) {
    ana!.extras.push({ type: 'PRI', quantity: 1, segmentCode: last!.code });
  }
  if (bought.includes('upgrade')) luis!.upgradedSegments.add(last!.code);
  if (change === 'moved') leg.movedBy = 50 * MINUTE;
  if (change === 'cancelled') last!.plan = 'cancelled';
  if (change === 'late') (state === 'on the way' ? last! : first!).plan = 'delayed';
  return trip;
};

/** What the airline would not do now for a trip whose check-in somebody opens. */
const listRefusals = (trip: Trip): ('checkIn' | 'extras')[] => {
  const world = mockWorlds[0]!;
  const { legs, store: market } = trip;
  const cart = world.trips.openCart({ trip, kind: 'checkin', legs, store: market, language: 'es' });
  try {
    assertCartOpen(cart, world.now().getTime());
  } catch {
    return ['checkIn', 'extras'];
  }
  return getTravelersReadyForCheckIn(cart, world).length > 0 ? [] : ['checkIn'];
};

const readTrip = async (code: string) => {
  const { findTrips } = await import('./tripActions');
  const found = await store.dispatch(findTrips({ lastName: 'Rivera', code }));
  const pnr = Array.isArray(found) ? found[0]! : undefined;
  if (!pnr) throw new Error(`The trip ${code} was not found`);
  return { pnr, leg: pnr.getAllLegs()[0]! };
};

/** A page of the airline's site. Its form is sent with all that is hidden in it, and a card. */
const open = async (path: string, shown?: string): Promise<string> => {
  const hidden = (shown ?? '').matchAll(/type="hidden" name="(payment|price)" value="([^"]+)"/g);
  const form = {
    ...CARD,
    ...Object.fromEntries([...hidden].map(([, key, value]) => [key, value])),
  };
  const isSent = shown !== undefined;
  const answer = await browse(new URL(path, process.env.EXPO_PUBLIC_AIRLINE_URL), {
    method: isSent ? 'POST' : 'GET',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: isSent ? new URLSearchParams(form).toString() : undefined,
  });
  return answer.text();
};

const siteOf = ({ code }: Trip) =>
  `/es-mx/administra-tu-viaje/cambios?last-name=Rivera&pnr=${code}`;

/** The flights on offer for a leg, non-stop ones first: where they lead and what they cost. */
const listFlights = async (trip: Trip, leg = 0) => {
  const page = await open(`${siteOf(trip)}&leg=${leg}`);
  const cards = page.matchAll(
    /class="card" href="([^"]+)".*?class="end">([^<]*)<.*?quiet">([^<]*)</gs,
  );
  return [...cards]
    .map(([, href, price, kind]) => ({
      path: new URL(href!.replaceAll('&amp;', '&'), `http://site${siteOf(trip)}`),
      price: price!,
      isDirect: kind!.endsWith('Sin escalas'),
    }))
    .sort((one, other) => Number(other.isDirect) - Number(one.isDirect));
};

const take = async ({ path }: { path: URL }) => {
  const address = path.pathname + path.search;
  return open(address, await open(address));
};

const CHANGES: Change[] = ['cancelled', 'late', 'moved', 'own'];
const STATES: State[] = ['nobody', 'half', 'all', 'on the way'];
const CASES = CHANGES.flatMap((change) => STATES.map((state) => [change, state] as const));

describe.each(['COACH_EC', 'COACH_CF'] as const)('with the fare %s', (fareType) => {
  it.each(CASES)(
    'a flight that is changed (%s) while %s checked in: the app offers what the airline grants',
    async (change, state) => {
      const { canBuyAncillaries, canChangeFlight, canCheckIn } =
        await import('#/models/trips/legOptions');
      const trip = bookTrip(change, state, fareType, ['seat', 'priority', 'upgrade']);
      const { pnr, leg } = await readTrip(trip.code);
      const isOwed = change !== 'own';
      const isOffered = isOwed || (fareType === 'COACH_CF' && state !== 'on the way');
      expect(canChangeFlight(pnr, leg)).toBe(isOffered);
      expect((await open(siteOf(trip))).includes('leg=0')).toBe(isOffered);
      const refused = listRefusals(trip);
      const offers = { checkIn: canCheckIn(pnr, leg), extras: canBuyAncillaries(leg) };
      expect(refused.filter((name) => offers[name])).toEqual([]);
      if (!isOffered) return;

      const [flight] = await listFlights(trip);
      const done = await take(flight!);
      expect(done).toContain('Listo, cambiamos tu vuelo');
      const after = await readTrip(trip.code);
      expect(after.leg.legCode).not.toBe(leg.legCode);
      // On the way nobody can check in again.
      const isKept = state === 'on the way';
      expect(
        trip.travellers.map(({ checkedInLegs }) => checkedInLegs.has(trip.legs[0]!.code)),
      ).toEqual([isKept, isKept]);
      expect(canCheckIn(after.pnr, after.leg)).toBe(after.leg.checkinStatus === 'OPEN');
      // A single flight in place of two has no second one for which something was paid.
      const isLost = flight!.isDirect && !isKept;
      const sum = PAID.seat + PAID.priority + PAID.upgrade;
      expect(trip.returned).toBe(isLost ? sum : undefined);
    },
  );
});

it('whoever has looked at seats and then changes the flight finds those of the new one', async () => {
  const { openManagedTrip } = await import('#/flows/actions/manageLeg');
  const trip = bookTrip('own', 'nobody', 'COACH_CF', []);
  await readTrip(trip.code);
  const listFlightsOfCart = async () => {
    const cart = await store.dispatch(openManagedTrip({ componentId: '', pnrCode: trip.code }));
    return cart?.travelerInfo.first()!.segmentCodesByBookingClass(() => true);
  };
  await listFlightsOfCart();
  const [flight] = await listFlights(trip);
  await take(flight!);
  expect(await listFlightsOfCart()).toEqual(trip.legs[0]!.flights.map(({ code }) => code));
});

it('nobody accepts the new time of a flight that was canceled since', async () => {
  const trip = bookTrip('moved', 'nobody', 'COACH_CL', []);
  expect(await open(siteOf(trip))).toContain('Aceptar el nuevo horario');
  trip.legs[0]!.flights[0]!.plan = 'cancelled';
  expect(await open(siteOf(trip))).not.toContain('Aceptar el nuevo horario');
  expect(await open(`${siteOf(trip)}&accept=0`, '')).not.toContain('confirmado');
});

it('whoever loses the way out right before the way back moves both, free of charge', async () => {
  const { canChangeFlight } = await import('#/models/trips/legOptions');
  const world = mockWorlds[0]!;
  number += 2;
  const fareType: FareType = 'COACH_EC';
  const demo: NumberedTrip = {
    code: codeOf(number),
    about: '',
    legs: [
      { route: 'MTY-MEX', leavesIn: HOUR, fareType, plan: 'cancelled' },
      { route: 'MEX-MTY', leavesIn: 3 * HOUR, fareType },
    ],
    travellers: [{ name: 'Ana Rivera' }],
    number,
  };
  const trip = world.trips.add(createDemoTrip(world, demo));
  const { pnr } = await readTrip(trip.code);
  expect(pnr.getAllLegs().map((leg) => canChangeFlight(pnr, leg))).toEqual([true, true]);

  // Nothing flies out before the way back leaves: the page leads to that one.
  expect(await listFlights(trip)).toEqual([]);
  expect(await open(`${siteOf(trip)}&leg=0`)).toMatch(/Cambia primero ese.*leg=1/);
  const back = (await listFlights(trip, 1)).at(-1)!;
  expect(back.price).toBe('Sin costo');
  const done = await take(back);
  expect(done).toMatch(/cambios\?[^"]*leg=0[^"]*">Elegir otro vuelo/);
  const [out] = await listFlights(trip);
  expect(out!.price).toBe('Sin costo');
  expect(await take(out!)).toContain('Mover también este vuelo, sin costo');
  const [first, last] = trip.legs.map(({ flights }) => flights[0]!);
  expect(last!.departsAt).toBeGreaterThan(first!.arrivesAt);
  // The way back stays free to move for whoever opens the app only now.
  const after = (await readTrip(trip.code)).pnr;
  expect(after.getAllLegs().map((leg) => canChangeFlight(after, leg))).toEqual([false, true]);
});

it('of two flights the lost one is offered first, and accepting new times leads to those that are left', async () => {
  const world = mockWorlds[0]!;
  number += 2;
  const demo: NumberedTrip = {
    code: codeOf(number),
    about: '',
    legs: [
      { route: 'MTY-MEX', leavesIn: 5 * HOUR },
      { route: 'MEX-MTY', leavesIn: 20 * HOUR, plan: 'cancelled' },
    ],
    travellers: [{ name: 'Ana Rivera' }],
    number,
  };
  const trip = world.trips.add(createDemoTrip(world, demo));
  const offered = (await open(siteOf(trip))).matchAll(/class="(button[^"]*)" href="[^"]*leg=(\d)/g);
  expect([...offered].map(([, look, leg]) => [leg, look])).toEqual([
    ['1', 'button'],
    ['0', 'button second'],
  ]);

  trip.legs[1]!.flights[0]!.plan = 'as-planned';
  for (const leg of trip.legs) leg.movedBy = 50 * MINUTE;
  expect(await open(`${siteOf(trip)}&accept=0`, '')).toContain('También cambió el horario');
  expect(await open(`${siteOf(trip)}&accept=1`, '')).toContain('tu nuevo horario está confirmado');
});

it('what a new flight has no place for counts towards the price of the change, to the cent', async () => {
  const book = async (...bought: Bought[]) => {
    const trip = bookTrip('own', 'all', 'COACH_CF', bought);
    const [flight] = await listFlights(trip);
    return { trip, flight: flight!, price: Number(/\$([\d,.]+)/.exec(flight!.price)![1]) };
  };
  const [usual, credited] = [await book(), await book('priority')];
  expect(usual.price - credited.price).toBe(PAID.priority);
  expect(await take(credited.flight)).toContain('Listo, cambiamos tu vuelo');
  expect(credited.trip.travellers[0]!.extras).toEqual([]);
  // Flights without the seat that was paid are none to change to.
  expect((await book('seat')).flight.isDirect).toBe(false);
});
