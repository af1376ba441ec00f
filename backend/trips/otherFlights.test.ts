import { createAirlineState } from '../airlineState';
import { changeLeg } from './changeLeg';
import { listOtherFlights } from './otherFlights';
import { getLegCode, type Leg, type Traveler, type Trip } from './types';

test('travelers who will miss a connection can keep their first flight, their seats, and their check-in', () => {
  const now = Date.parse('2027-01-20T16:30:00Z');
  const state = createAirlineState(() => new Date(now));
  const first = {
    ...state.timetable.byCode('JFK_MEX_QV_2027-01-20_1145')!,
    plan: 'delayed' as const,
  };
  const missed = state.timetable.byCode('MEX_MTY_QV_2027-01-20_1640')!;
  const booked = [first, missed];
  const leg: Leg = { code: getLegCode(booked), fareType: 'COACH_CL', flights: booked };
  const ana = {
    details: {},
    extras: [],
    seats: new Map([first, missed].map(({ code }) => [code, { code: '8A', isPaid: true }])),
    upgradedSegments: new Set(),
    checkedInLegs: new Set([leg.code]),
  } as unknown as Traveler;
  const luis = { ...ana, checkedInLegs: new Set(), counterLegs: new Set([leg.code]) };
  const trip = state.trips.add({
    code: 'PERDID',
    status: 'PAID',
    store: 'mx',
    createdAt: now,
    legs: [leg],
    travellers: [ana, luis],
  } as unknown as Trip);

  const { flights, transferPlan } = listOtherFlights(state, trip, leg, first.date)[0]!;
  expect(flights.map(({ code }) => code)).toEqual([first.code, 'MEX_MTY_QV_2027-01-20_1950']);
  changeLeg(trip, leg, flights, transferPlan, { now, tripRepository: state.trips });
  expect(ana.seats.get(first.code)?.code).toBe('8A');
  expect([...ana.checkedInLegs]).toEqual([getLegCode(flights)]);
  expect([...luis.counterLegs]).toEqual([getLegCode(flights)]);
});
