import { findCompany } from '../members/companies';
import { airportOf, BORDER_TERMINAL, distanceInKm } from '../network/airports';
import { crossAfter } from '../network/bridge';
import { addDays, dateOf, DAY, HOUR, MINUTE, minuteOf, toLocal } from '../network/clock';
import type { Flight } from '../network/flight';
import { flightMinutes } from '../network/routes';
import { cabinOf, rowsOf } from '../seats/cabins';
import { type Infant, type Leg, legCodeOf, type Traveller, type Trip } from '../trips/types';
import type { World } from '../world';
import type { DemoLeg, DemoTraveller, DemoTrip } from './trips';

const TIME_TO_CHANGE = 95 * MINUTE;
/** Second flights of a leg have numbers of their own. */
const SECOND_FLIGHTS = 500;
/** The member in whose profile some of the trips stand. */
const ANA = '100200302';

/** Adds the flights to the timetable, so that flight status and seat maps know them too. */
function createFlights({ timetable, now }: World, leg: DemoLeg, number: number): Flight[] {
  const stops = leg.route.split('-').filter((airport) => airport !== BORDER_TERMINAL);
  let departsAt = now().getTime() + leg.leavesIn;
  const flights = stops.slice(1).map((destination, index) => {
    const origin = stops[index]!;
    const rounded = Math.round(departsAt / (5 * MINUTE)) * 5 * MINUTE;
    const local = toLocal(rounded, airportOf(origin).zone);
    const isFirst = index === 0;
    const flight = timetable.addFlight({
      number: number + index * SECOND_FLIGHTS,
      origin,
      destination,
      date: dateOf(local),
      departsAtMinute: minuteOf(local),
      minutes: flightMinutes(distanceInKm(airportOf(origin), airportOf(destination))),
      aircraft: (isFirst && leg.aircraft) || '738',
      operator: (isFirst && leg.operator) || 'QV',
      plan: leg.plan ?? 'as-planned',
    });
    departsAt = flight.arrivesAt + TIME_TO_CHANGE;
    return flight;
  });
  return leg.route.endsWith(BORDER_TERMINAL) ? crossAfter(flights) : flights;
}

function createLeg(world: World, demo: DemoLeg, number: number): Leg {
  const flights = createFlights(world, demo, number);
  return {
    code: legCodeOf(flights),
    flights,
    fareType: demo.fareType ?? 'COACH_CL',
    ...demo.special,
  };
}

const infantOf = (world: World, dateOfBirth: string): Infant => ({
  firstName: 'Bruno',
  lastName: 'Rivera',
  ticketNumber: world.trips.nextTicketNumber(),
  details: { dateOfBirth, gender: 'M' },
});

const WOMEN = ['Ana', 'Emma', 'Rosa', 'Nora', 'Inés'];

function detailsOf(demo: DemoTrip, { name, isChild, services = [] }: DemoTraveller, today: string) {
  const isAna = name === 'Ana Rivera';
  return {
    ...(demo.isKnown !== false && {
      dateOfBirth: isChild ? addDays(today, -7 * 365) : '1993-07-25',
      gender: WOMEN.includes(name.split(' ')[0]!) ? 'F' : 'M',
    }),
    ...(isAna && { email: 'ana.rivera@example.com' }),
    ...(isAna && demo.isInProfile && { frequentFlyerNumber: ANA, frequentFlyerProgram: 'QV' }),
    ssrRemarks: { _meta: { class: 'SSRRemarks' }, ssrCodes: services },
  };
}

function createTraveller(
  world: World,
  demo: DemoTrip,
  legs: Leg[],
  person: DemoTraveller,
  index: number,
): Traveller {
  const [firstName = '', lastName = ''] = person.name.split(' ');
  const today = world.now().toISOString().slice(0, 10);
  const isFirst = index === 0;
  return {
    id: String(index + 1),
    firstName,
    lastName,
    paxType: person.isChild ? 'CHILD' : 'ADULT',
    ticketNumber: world.trips.nextTicketNumber(),
    details: detailsOf(demo, person, today),
    ...(isFirst && demo.hasInfant && { infant: infantOf(world, addDays(today, -300)) }),
    seats: new Map(),
    extras: (demo.extras ?? []).map((type) => ({ type, quantity: 1, legCode: legs[0]!.code })),
    upgradedSegments: new Set(),
    checkedInLegs: new Set(),
    ...(isFirst && demo.isInProfile && { tier: 'GOLD', hasBenefitCard: true }),
  };
}

/** Everyone sits side by side in the main cabin, where the aircraft has one. */
function checkIn({ travellers }: Trip, legs: Leg[]) {
  for (const [index, traveller] of travellers.entries()) {
    for (const leg of legs) {
      traveller.checkedInLegs.add(leg.code);
      for (const { aircraft, code } of leg.flights) {
        const row = (cabinOf(aircraft) ?? []).filter((section) => section.code === 'COACH')[0];
        const seat = row && rowsOf(row)[1]?.seats[index];
        if (seat) traveller.seats.set(code, { code: seat, isPaid: false });
      }
    }
  }
}

/** Its flights count from `number` on. */
export function createDemoTrip(world: World, demo: DemoTrip, number: number): Trip {
  const now = world.now().getTime();
  const legs = demo.legs.map((leg, index) => createLeg(world, leg, number + index));
  const company = findCompany(demo.company ?? '');
  const trip: Trip = {
    code: demo.code,
    store: demo.store ?? 'mx',
    createdAt: now - 5 * DAY,
    legs,
    travellers: demo.travellers.map((person, index) =>
      createTraveller(world, demo, legs, person, index),
    ),
    status: demo.status ?? 'PAID',
    ...(demo.status && { expiresAt: now + 47 * HOUR + 30 * MINUTE }),
    ...(company && { company }),
    members: new Set(demo.isInProfile ? [ANA] : []),
  };
  checkIn(trip, legs.slice(0, demo.checkedInLegs ?? 0));
  return trip;
}
