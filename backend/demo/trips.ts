import { addDays, dateOf, DAY, HOUR, toLocal } from '../network/clock';
import { airportOf, distanceInKm } from '../network/airports';
import { flightMinutes, type Operator, type Plan } from '../network/routes';
import type { Flight } from '../network/flight';
import type { FareType } from '../sales/fares';
import { type Infant, type Leg, legCodeOf, type Traveller, type Trip } from '../trips/types';
import type { World } from '../world';

const MINUTE = 60_000;

interface DemoLeg {
  /** Airports in flying order; those in between are changed at. */
  route: string;
  /** From now to the departure. */
  leavesIn: number;
  fareType?: FareType;
  aircraft?: string;
  operator?: Operator;
  plan?: Plan;
  special?: Partial<Leg>;
}

export interface DemoTrip {
  code: string;
  about: string;
  legs: DemoLeg[];
  travellers: string[];
  status?: Trip['status'];
  isCheckedIn?: boolean;
  hasInfant?: boolean;
  /** Left out, check-in asks for birth date and gender. */
  isKnown?: boolean;
}

const RETURN: Omit<DemoLeg, 'route'> = { leavesIn: 6 * DAY };

/** Reservations that are always in the same state, counted from the start of the server. */
export const DEMO_TRIPS: DemoTrip[] = [
  {
    code: 'ABIERT',
    about: 'Check-in is open; round trip to Cancun',
    legs: [
      { route: 'MEX-CUN', leavesIn: 20 * HOUR },
      { route: 'CUN-MEX', ...RETURN },
    ],
    travellers: ['Ana Rivera', 'Luis Rivera'],
  },
  {
    code: 'PRONTO',
    about: 'Check-in opens in half an hour',
    legs: [{ route: 'MEX-GDL', leavesIn: 48 * HOUR + 30 * MINUTE }],
    travellers: ['Ana Rivera'],
  },
  {
    code: 'ABORDA',
    about: 'Checked in, boarding now',
    legs: [{ route: 'MEX-MTY', leavesIn: 40 * MINUTE, aircraft: 'JC2' }],
    travellers: ['Ana Rivera'],
    isCheckedIn: true,
  },
  {
    code: 'LLEGAD',
    about: 'Landed an hour ago',
    legs: [{ route: 'GDL-MEX', leavesIn: -(2 * HOUR + 20 * MINUTE) }],
    travellers: ['Ana Rivera'],
    isCheckedIn: true,
  },
  {
    code: 'APARTA',
    about: 'Fare held, not yet paid',
    legs: [{ route: 'MEX-OAX', leavesIn: 30 * DAY }],
    travellers: ['Ana Rivera'],
    status: 'ON_HOLD',
  },
  {
    code: 'ESPERA',
    about: 'On stand-by for a seat',
    legs: [
      {
        route: 'MEX-TIJ',
        leavesIn: 9 * HOUR,
        special: { isOnStandBy: true, isOnUpgradeList: true },
      },
    ],
    travellers: ['Ana Rivera'],
  },
  {
    code: 'SOCIOS',
    about: 'Flown and checked in by a partner',
    legs: [{ route: 'MEX-ATL', leavesIn: 22 * HOUR, operator: 'DL', special: { handledBy: 'DL' } }],
    travellers: ['Ana Rivera'],
  },
  {
    code: 'VISADO',
    about: 'To the USA: passport, visa, address, contact and health forms',
    legs: [{ route: 'MEX-JFK', leavesIn: 18 * HOUR, special: { asksHealthForms: true } }],
    travellers: ['Ana Rivera'],
    isKnown: false,
  },
  {
    code: 'FAMILI',
    about: 'Check-in is open for a family with a child and an infant',
    legs: [{ route: 'MEX-MID', leavesIn: 26 * HOUR, fareType: 'COACH_QV' }],
    travellers: ['Ana Rivera', 'Luis Rivera', 'Emma Rivera*'],
    hasInfant: true,
  },
  {
    code: 'CAMBIA',
    about: 'Three weeks ahead: seats, bags and upgrades can be changed',
    legs: [
      { route: 'MEX-MAD', leavesIn: 21 * DAY, aircraft: '789' },
      { route: 'MAD-MEX', leavesIn: 33 * DAY, aircraft: '788' },
    ],
    travellers: ['Ana Rivera', 'Luis Rivera'],
  },
  {
    code: 'CONEXI',
    about: 'Changes terminals at Mexico City; check-in is open',
    legs: [{ route: 'BJX-MEX-CUN', leavesIn: 23 * HOUR, operator: 'Q7', aircraft: 'E90' }],
    travellers: ['Ana Rivera'],
  },
  {
    code: 'NUEVOH',
    about: 'The airline changed the schedule',
    legs: [{ route: 'MEX-PVR', leavesIn: 12 * DAY, special: { isRescheduled: true } }],
    travellers: ['Ana Rivera'],
  },
  {
    code: 'TARDEE',
    about: 'Leaves late today',
    legs: [{ route: 'MEX-VER', leavesIn: 5 * HOUR, plan: 'delayed' }],
    travellers: ['Ana Rivera'],
    isCheckedIn: true,
  },
  {
    code: 'CANCEL',
    about: 'The flight was cancelled',
    legs: [{ route: 'MEX-SJD', leavesIn: 8 * HOUR, plan: 'cancelled' }],
    travellers: ['Ana Rivera'],
  },
  {
    code: 'ALIADO',
    about: 'Check-in runs through the alliance',
    legs: [
      {
        route: 'MEX-CDG',
        leavesIn: 16 * HOUR,
        aircraft: '789',
        special: { seamlessCheckin: true },
      },
    ],
    travellers: ['Ana Rivera'],
  },
];

/** The flights of the demo trips start at this number. */
const FIRST_NUMBER = 7000;
const SECOND_FLIGHTS = 500;

const TIME_TO_CHANGE = 95 * MINUTE;

/** Adds the flights to the timetable, so that flight status and seat maps know them too. */
function createFlights({ timetable, now }: World, leg: DemoLeg, number: number): Flight[] {
  const airportCodes = leg.route.split('-');
  let departsAt = now().getTime() + leg.leavesIn;
  return airportCodes.slice(1).map((destination, index) => {
    const origin = airportCodes[index]!;
    const rounded = Math.round(departsAt / (5 * MINUTE)) * 5 * MINUTE;
    const local = toLocal(rounded, airportOf(origin).zone);
    const isFirst = index === 0;
    const flight = timetable.addFlight({
      number: number + index * SECOND_FLIGHTS,
      origin,
      destination,
      date: dateOf(local),
      departsAtMinute: Number(local.slice(11, 13)) * 60 + Number(local.slice(14, 16)),
      minutes: flightMinutes(distanceInKm(airportOf(origin), airportOf(destination))),
      aircraft: (isFirst && leg.aircraft) || '738',
      operator: (isFirst && leg.operator) || 'QV',
      plan: leg.plan ?? 'as-planned',
    });
    departsAt = flight.arrivesAt + TIME_TO_CHANGE;
    return flight;
  });
}

const infantOf = (world: World, birthday: string): Infant => ({
  firstName: 'Bruno',
  lastName: 'Rivera',
  ticketNumber: world.trips.nextTicketNumber(),
  details: { dateOfBirth: birthday, gender: 'M' },
});

function createTraveller(world: World, trip: DemoTrip, name: string, index: number): Traveller {
  const [firstName = '', lastName = ''] = name.replace('*', '').split(' ');
  const isChild = name.endsWith('*');
  const today = world.now().toISOString().slice(0, 10);
  const isFirst = index === 0;
  return {
    id: String(index + 1),
    firstName,
    lastName,
    paxType: isChild ? 'CHILD' : 'ADULT',
    ticketNumber: world.trips.nextTicketNumber(),
    details: {
      ...(trip.isKnown !== false && {
        dateOfBirth: isChild ? addDays(today, -7 * 365) : '1993-07-25',
        gender: firstName === 'Luis' ? 'M' : 'F',
      }),
      ...(isFirst && { email: 'ana.rivera@example.com' }),
      ...(isFirst &&
        trip.isKnown !== false && {
          frequentFlyerNumber: '100200302',
          frequentFlyerProgram: 'QV',
        }),
      ssrRemarks: { _meta: { class: 'SSRRemarks' }, ssrCodes: [] },
    },
    ...(isFirst && trip.hasInfant && { infant: infantOf(world, addDays(today, -300)) }),
    seats: new Map(),
    extras: [],
    upgradedSegments: new Set(),
    checkedInLegs: new Set(),
    ...(isFirst && { tier: 'GOLD', hasBenefitCard: true }),
  };
}

function assignSeats(trip: Trip) {
  for (const [index, traveller] of trip.travellers.entries()) {
    for (const leg of trip.legs) {
      traveller.checkedInLegs.add(leg.code);
      const seat = { code: `${15 + index}C`, isPaid: false };
      leg.flights.forEach((flight) => traveller.seats.set(flight.code, seat));
    }
  }
}

export function addDemoTrips(world: World) {
  const now = world.now().getTime();
  let number = FIRST_NUMBER;
  for (const demo of DEMO_TRIPS) {
    const legs = demo.legs.map((leg): Leg => {
      number += 1;
      const flights = createFlights(world, leg, number);
      return {
        code: legCodeOf(flights),
        flights,
        fareType: leg.fareType ?? 'COACH_CL',
        ...leg.special,
      };
    });
    const trip = world.trips.add({
      code: demo.code,
      store: 'mx',
      createdAt: now - 3 * DAY,
      legs,
      travellers: demo.travellers.map((name, index) => createTraveller(world, demo, name, index)),
      status: demo.status ?? 'PAID',
      ...(demo.status === 'ON_HOLD' && { expiresAt: now + 47 * HOUR + 30 * MINUTE }),
      members: new Set(['100200302']),
    });
    if (demo.isCheckedIn) assignSeats(trip);
  }
}
