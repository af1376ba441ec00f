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

jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

const mockAirlineStates: AirlineState[] = [];
jest.mock('../../../backend/airlineState', () => ({
  createAirlineState: (now: () => Date) => {
    const { createAirlineState } = jest.requireActual('../../../backend/airlineState');
    mockAirlineStates.push(createAirlineState(now));
    return mockAirlineStates.at(-1);
  },
}));

const NOW = '2026-12-22T15:00:00Z';
const CARD = { ccNumber: '4111111111111111', expiryDate: '2030-01', securityCode: '123' };

/**
 * Fetches pages of the airline's site. The app's own `fetch` is replaced in tests, to count its
 * requests.
 */
const fetchSite = runInThisContext('fetch') as typeof fetch;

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

type Change = 'cancelled' | 'late' | 'moved' | 'voluntary';
type State = 'none' | 'one' | 'all' | 'all, and departed';

const PAID = { seat: 340, priority: 180, upgrade: 2400 };
type PaidItem = keyof typeof PAID;

const createReservationCode = (value: number) =>
  `T${[...String(value)].map((digit) => 'ABCDEFGHIJ'[Number(digit)]).join('')}Z`;

const SHARED_NUMBER = 7901;

const bookTrip = (
  change: Change,
  state: State,
  fareType: FareType,
  paidItems: PaidItem[],
): Trip => {
  const airlineState = mockAirlineStates[0]!;
  number += 2;
  const leavesIn = state === 'all, and departed' ? -HOUR : 5 * HOUR;
  const demo = {
    code: createReservationCode(number),
    about: '',
    legs: [{ route: 'MTY-MEX-CUN', leavesIn, fareType }],
    travelers: [{ name: 'Ana Rivera' }, { name: 'Luis Rivera' }],
  };
  const trip = airlineState.trips.add(
    createDemoTrip(airlineState, { ...demo, number: SHARED_NUMBER }),
  );
  const [leg, [ana, luis]] = [trip.legs[0]!, trip.travellers];
  const [first, last] = leg.flights;
  if (state !== 'none') ana!.checkedInLegs.add(leg.code);
  if (state === 'all' || state === 'all, and departed') luis!.checkedInLegs.add(leg.code);
  if (paidItems.includes('seat')) ana!.seats.set(last!.code, { code: '8A', isPaid: true });
  if (paidItems.includes('priority')) {
    ana!.extras.push({ type: 'PRI', quantity: 1, segmentCode: last!.code });
  }
  if (paidItems.includes('upgrade')) luis!.upgradedSegments.add(last!.code);
  if (change === 'moved') leg.movedBy = 50 * MINUTE;
  if (change === 'cancelled') last!.plan = 'cancelled';
  if (change === 'late') (state === 'all, and departed' ? last! : first!).plan = 'delayed';
  return trip;
};

const listRejections = (trip: Trip): ('checkIn' | 'extras')[] => {
  const airlineState = mockAirlineStates[0]!;
  const { legs, store: market } = trip;
  const cart = airlineState.trips.openCart({
    trip,
    kind: 'checkin',
    legs,
    store: market,
  });
  try {
    assertCartOpen(cart, airlineState.now().getTime());
  } catch {
    return ['checkIn', 'extras'];
  }
  return getTravelersReadyForCheckIn(cart, airlineState).length > 0 ? [] : ['checkIn'];
};

const fetchTrip = async (code: string) => {
  const { findTrips } = await import('./tripActions');
  const trips = await store.dispatch(findTrips({ lastName: 'Rivera', code }));
  const pnr = Array.isArray(trips) ? trips[0]! : undefined;
  if (!pnr) throw new Error(`The trip ${code} was not found`);
  return { pnr, leg: pnr.getAllLegs()[0]! };
};

const openPage = async (path: string, formPage?: string): Promise<string> => {
  const hidden = (formPage ?? '').matchAll(/type="hidden" name="(payment|price)" value="([^"]+)"/g);
  const form = {
    ...CARD,
    ...Object.fromEntries([...hidden].map(([, key, value]) => [key, value])),
  };
  const isSubmitted = formPage !== undefined;
  const response = await fetchSite(new URL(path, process.env.EXPO_PUBLIC_AIRLINE_URL), {
    method: isSubmitted ? 'POST' : 'GET',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: isSubmitted ? new URLSearchParams(form).toString() : undefined,
  });
  return response.text();
};

const getSitePath = ({ code }: Trip) =>
  `/es-mx/administra-tu-viaje/cambios?last-name=Rivera&pnr=${code}`;

const listFlights = async (trip: Trip, leg = 0) => {
  const page = await openPage(`${getSitePath(trip)}&leg=${leg}`);
  const cards = page.matchAll(
    /class="card" href="([^"]+)".*?class="end">([^<]*)<.*?quiet">([^<]*)</gs,
  );
  return [...cards]
    .map(([, href, price, kind]) => ({
      path: new URL(href!.replaceAll('&amp;', '&'), `http://site${getSitePath(trip)}`),
      price: price!,
      isDirect: kind!.endsWith('Sin escalas'),
    }))
    .sort((a, b) => Number(b.isDirect) - Number(a.isDirect));
};

const selectFlight = async ({ path }: { path: URL }) => {
  const url = path.pathname + path.search;
  return openPage(url, await openPage(url));
};

const CHANGES: Change[] = ['cancelled', 'late', 'moved', 'voluntary'];
const STATES: State[] = ['none', 'one', 'all', 'all, and departed'];
const CASES = CHANGES.flatMap((change) => STATES.map((state) => [change, state] as const));

describe.each(['COACH_EC', 'COACH_CF'] as const)('with the fare %s', (fareType) => {
  it.each(CASES)(
    'flight change: %s, travelers checked in: %s. The app offers only what the airline allows',
    async (change, state) => {
      const { canBuyAncillaries, canChangeFlight, canCheckIn } =
        await import('#/models/trips/legOptions');
      const trip = bookTrip(change, state, fareType, ['seat', 'priority', 'upgrade']);
      const { pnr, leg } = await fetchTrip(trip.code);
      const isFree = change !== 'voluntary';
      const isOffered = isFree || (fareType === 'COACH_CF' && state !== 'all, and departed');
      expect(canChangeFlight(pnr, leg)).toBe(isOffered);
      expect((await openPage(getSitePath(trip))).includes('leg=0')).toBe(isOffered);
      const rejections = listRejections(trip);
      const offers = { checkIn: canCheckIn(pnr, leg), extras: canBuyAncillaries(leg) };
      expect(rejections.filter((name) => offers[name])).toEqual([]);
      if (!isOffered) return;

      const [flight] = await listFlights(trip);
      const page = await selectFlight(flight!);
      expect(page).toContain('Listo, cambiamos tu vuelo');
      const changedTrip = await fetchTrip(trip.code);
      expect(changedTrip.leg.legCode).not.toBe(leg.legCode);
      // After the departure, the travelers stay checked in.
      const staysCheckedIn = state === 'all, and departed';
      expect(
        trip.travellers.map(({ checkedInLegs }) => checkedInLegs.has(trip.legs[0]!.code)),
      ).toEqual([staysCheckedIn, staysCheckedIn]);
      expect(canCheckIn(changedTrip.pnr, changedTrip.leg)).toBe(
        changedTrip.leg.checkinStatus === 'OPEN',
      );
      // A non-stop flight replaces both flights, so what was paid for the second one is refunded.
      const isRefunded = flight!.isDirect && !staysCheckedIn;
      const sum = PAID.seat + PAID.priority + PAID.upgrade;
      expect(trip.returned).toBe(isRefunded ? sum : undefined);
    },
  );
});

it('the cart of manage booking contains the new flights after a flight change', async () => {
  const { loadManageBookingCart } = await import('#/flows/actions/manageLeg');
  const trip = bookTrip('voluntary', 'none', 'COACH_CF', []);
  await fetchTrip(trip.code);
  const listFlightsOfCart = async () => {
    const cart = await store.dispatch(
      loadManageBookingCart({ componentId: '', pnrCode: trip.code }),
    );
    return cart?.travelerInfo.first()!.filterSegmentCodesByBookingClass(() => true);
  };
  await listFlightsOfCart();
  const [flight] = await listFlights(trip);
  await selectFlight(flight!);
  expect(await listFlightsOfCart()).toEqual(trip.legs[0]!.flights.map(({ code }) => code));
});

it('the new time of a flight cannot be accepted once the flight is canceled', async () => {
  const trip = bookTrip('moved', 'none', 'COACH_CL', []);
  expect(await openPage(getSitePath(trip))).toContain('Aceptar el nuevo horario');
  trip.legs[0]!.flights[0]!.plan = 'cancelled';
  expect(await openPage(getSitePath(trip))).not.toContain('Aceptar el nuevo horario');
  expect(await openPage(`${getSitePath(trip)}&accept=0`, '')).not.toContain('confirmado');
});

it('both flights can be changed for free if the outbound one is canceled shortly before the return', async () => {
  const { canChangeFlight } = await import('#/models/trips/legOptions');
  const airlineState = mockAirlineStates[0]!;
  number += 2;
  const fareType: FareType = 'COACH_EC';
  const demo: NumberedTrip = {
    code: createReservationCode(number),
    about: '',
    legs: [
      { route: 'MTY-MEX', leavesIn: HOUR, fareType, plan: 'cancelled' },
      { route: 'MEX-MTY', leavesIn: 3 * HOUR, fareType },
    ],
    travelers: [{ name: 'Ana Rivera' }],
    number,
  };
  const trip = airlineState.trips.add(createDemoTrip(airlineState, demo));
  const { pnr } = await fetchTrip(trip.code);
  expect(pnr.getAllLegs().map((leg) => canChangeFlight(pnr, leg))).toEqual([true, true]);

  expect(await listFlights(trip)).toEqual([]);
  expect(await openPage(`${getSitePath(trip)}&leg=0`)).toMatch(/Cambia primero ese.*leg=1/);
  const returnFlight = (await listFlights(trip, 1)).at(-1)!;
  expect(returnFlight.price).toBe('Sin costo');
  const page = await selectFlight(returnFlight);
  expect(page).toMatch(/cambios\?[^"]*leg=0[^"]*">Elegir otro vuelo/);
  const [outboundFlight] = await listFlights(trip);
  expect(outboundFlight!.price).toBe('Sin costo');
  expect(await selectFlight(outboundFlight!)).toContain('Mover también este vuelo, sin costo');
  const [first, last] = trip.legs.map(({ flights }) => flights[0]!);
  expect(last!.departsAt).toBeGreaterThan(first!.arrivesAt);
  // The return flight can still be changed for free if the user opens the app only now.
  const changedTrip = (await fetchTrip(trip.code)).pnr;
  expect(changedTrip.getAllLegs().map((leg) => canChangeFlight(changedTrip, leg))).toEqual([
    false,
    true,
  ]);
});

it('a canceled flight is offered for change first, and accepting one new time leads to the next one', async () => {
  const airlineState = mockAirlineStates[0]!;
  number += 2;
  const demo: NumberedTrip = {
    code: createReservationCode(number),
    about: '',
    legs: [
      { route: 'MTY-MEX', leavesIn: 5 * HOUR },
      { route: 'MEX-MTY', leavesIn: 20 * HOUR, plan: 'cancelled' },
    ],
    travelers: [{ name: 'Ana Rivera' }],
    number,
  };
  const trip = airlineState.trips.add(createDemoTrip(airlineState, demo));
  const buttons = (await openPage(getSitePath(trip))).matchAll(
    /class="(button[^"]*)" href="[^"]*leg=(\d)/g,
  );
  expect([...buttons].map(([, className, leg]) => [leg, className])).toEqual([
    ['1', 'button'],
    ['0', 'button second'],
  ]);

  trip.legs[1]!.flights[0]!.plan = 'as-planned';
  for (const leg of trip.legs) leg.movedBy = 50 * MINUTE;
  expect(await openPage(`${getSitePath(trip)}&accept=0`, '')).toContain(
    'También cambió el horario',
  );
  expect(await openPage(`${getSitePath(trip)}&accept=1`, '')).toContain(
    'tu nuevo horario está confirmado',
  );
});

it('paid items that the new flight cannot offer reduce the price of the change by exactly their price', async () => {
  const book = async (...paidItems: PaidItem[]) => {
    const trip = bookTrip('voluntary', 'all', 'COACH_CF', paidItems);
    const [flight] = await listFlights(trip);
    return { trip, flight: flight!, price: Number(/\$([\d,.]+)/.exec(flight!.price)![1]) };
  };
  const [regular, credited] = [await book(), await book('priority')];
  expect(regular.price - credited.price).toBe(PAID.priority);
  expect(await selectFlight(credited.flight)).toContain('Listo, cambiamos tu vuelo');
  expect(credited.trip.travellers[0]!.extras).toEqual([]);
  // Flights without the paid seat are not offered.
  expect((await book('seat')).flight.isDirect).toBe(false);
});
