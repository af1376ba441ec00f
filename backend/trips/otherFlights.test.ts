import { createAirlineState } from '../airlineState';
import { changeLeg } from './changeLeg';
import { listOtherFlights } from './otherFlights';
import { getLegCode, type Leg, type Traveler, type Trip } from './types';

test('travelers who will miss a connection can keep their first flight, their seats, and their check-in', () => {
  const now = Date.parse('2027-01-20T16:30:00Z');
  const state = createAirlineState(() => new Date(now));
  const booked = state.timetable.journeys('JFK', 'MTY', '2027-01-20')[0]!;
  const [first, missed] = [{ ...booked[0]!, plan: 'delayed' as const }, booked[1]!];
  const leg: Leg = { code: getLegCode(booked), fareType: 'COACH_CL', flights: [first, missed] };
  const ana = {
    details: {},
    extras: [],
    seats: new Map([first, missed].map(({ code }) => [code, { code: '8A', isPaid: true }])),
    upgradedSegments: new Set(),
    checkedInLegs: new Set([leg.code]),
  } as unknown as Traveler;
  const trip = state.trips.add({
    code: 'PERDID',
    status: 'PAID',
    store: 'mx',
    createdAt: now,
    legs: [leg],
    travellers: [ana],
  } as unknown as Trip);

  const { flights, transferPlan } = listOtherFlights(state, trip, leg, first.date)[0]!;
  expect(flights.map(({ code }) => code)).toEqual([first.code, 'MEX_MTY_QV_2027-01-20_1820']);
  changeLeg(trip, leg, flights, transferPlan, { now, tripRepository: state.trips });
  expect(ana.seats.get(first.code)?.code).toBe('8A');
  expect([...ana.checkedInLegs]).toEqual([getLegCode(flights)]);
});
