import { createAirlineState } from '../airlineState';
import { createDemoTrip } from '../demo/createDemoTrip';
import { DEMO_TRIPS } from '../demo/trips';
import { DAY } from '../network/clock';
import type { Flight } from '../network/flight';
import { planChange } from '../trips/otherFlights';
import { changeNotes } from './changeNotes';
import type { PageContext } from './pageContext';

test('the premium cabin of each flight of a connection is compared with the flight it replaces', () => {
  const state = createAirlineState(() => new Date('2026-12-22T18:00:00Z'));
  const trip = createDemoTrip(state, {
    ...DEMO_TRIPS[0]!,
    legs: [{ route: 'GDL-MEX-MTY', leavesIn: DAY, fareType: 'FIRST_FL', aircraft: 'JC2' }],
  });
  const leg = trip.legs[0]!;
  const getCabinNotes = (flights: Flight[]) => {
    const transferPlan = planChange(state, trip, leg, flights)!;
    const offer = { flights, transferPlan, isAlreadyBooked: false };
    const notes = changeNotes({ state, language: 'en' } as PageContext, trip, leg, offer, 0);
    return [...notes.matchAll(/you travel in ([^.]+)/g)].map(([, cabins]) => cabins);
  };
  expect(getCabinNotes(leg.flights)).toEqual([]);
  expect(getCabinNotes(leg.flights.toReversed())).toEqual([
    'Altiva, not in Altiva Light',
    'Altiva Light, not in Altiva',
  ]);
});
