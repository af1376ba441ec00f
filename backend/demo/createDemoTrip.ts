import { findCompany } from '../members/companies';
import { getAirport, BORDER_TERMINAL, distanceInKm } from '../network/airports';
import { appendBridgeCrossing } from '../network/bridge';
import { addDays, getDatePart, DAY, HOUR, MINUTE, getMinuteOfDay, toLocal } from '../network/clock';
import type { Flight } from '../network/flight';
import { flightMinutes } from '../network/routes';
import type { Timetable } from '../network/timetable';
import { addPrices, getCurrency } from '../sales/money';
import { getCabinSections, getRows } from '../seats/cabins';
import { getAncillaryPrice } from '../trips/cartPrice';
import { type Infant, type Leg, getLegCode, type Traveler, type Trip } from '../trips/types';
import { applyMembership } from '../trips/membership';
import type { AirlineState } from '../airlineState';
import type { DemoLeg, DemoTraveler, DemoTrip } from './demoTrip';
import { knownBirthday } from './members';
import type { NumberedTrip } from './trips';

const CONNECTION_TIME_MS = 95 * MINUTE;
const MINUTES_FOR_A_STOP = 70;

/** Later flights of a leg have their own series of numbers. */
export const getFlightNumbers = ({ route }: DemoLeg, first: number): number[] =>
  flownStops(route)
    .slice(1)
    .map((_stop, index) => first + index * 500);

const flownStops = (route: string): string[] =>
  route.split('-').filter((airport) => airport !== BORDER_TERMINAL);

const STEP = 5 * MINUTE;

/**
 * Returns the departure time, moved earlier if another flight of the route has the same one,
 * because both would have the same code.
 */
function findDeparture(
  timetable: Timetable,
  number: number,
  { route: [from, to], moment }: { route: [string, string]; moment: number },
) {
  const { zone } = getAirport(from);
  for (let departsAt = Math.round(moment / STEP) * STEP; ; departsAt -= STEP) {
    const local = toLocal(departsAt, zone);
    const [date, departsAtMinute] = [getDatePart(local), getMinuteOfDay(local)];
    const isTaken = timetable
      .onRoute(from, to, date)
      .some((flight) => flight.departsAtMinute === departsAtMinute && flight.number !== number);
    if (!isTaken) return { date, departsAtMinute };
  }
}

/**
 * Travelers of other trips may have booked a previous flight with this number. That flight keeps
 * it.
 */
const freeNumber = (
  timetable: Timetable,
  number: number,
  departure: { date: string; departsAtMinute: number },
): number =>
  timetable
    .byFlightNumber(number, departure.date)
    .some(({ departsAtMinute }) => departsAtMinute !== departure.departsAtMinute)
    ? freeNumber(timetable, number + 1000, departure)
    : number;

function createFlights({ timetable, now }: AirlineState, leg: DemoLeg, number: number): Flight[] {
  const stops = flownStops(leg.route);
  const numbers = getFlightNumbers(leg, number);
  let departsAt = now().getTime() + leg.leavesIn;
  const flights = stops.slice(1).map((destination, index) => {
    const origin = stops[index]!;
    const departure = findDeparture(timetable, numbers[index]!, {
      route: [origin, destination],
      moment: departsAt,
    });
    const isFirst = index === 0;
    const flight = timetable.addFlight({
      ...departure,
      number: freeNumber(timetable, numbers[index]!, departure),
      origin,
      destination,
      minutes:
        flightMinutes(distanceInKm(getAirport(origin), getAirport(destination))) +
        (leg.stop ? MINUTES_FOR_A_STOP : 0),
      stop: leg.stop,
      aircraft: (isFirst && leg.aircraft) || '738',
      operator: (isFirst && leg.operator) || 'QV',
      plan: leg.plan ?? 'as-planned',
    });
    departsAt = flight.arrivesAt + CONNECTION_TIME_MS;
    return flight;
  });
  return leg.route.endsWith(BORDER_TERMINAL) ? appendBridgeCrossing(flights) : flights;
}

function createLeg(state: AirlineState, demoLeg: DemoLeg, number: number): Leg {
  const flights = createFlights(state, demoLeg, number);
  return {
    code: getLegCode(flights),
    flights,
    fareType: demoLeg.fareType ?? 'COACH_CL',
    ...demoLeg.special,
  };
}

const createInfant = (state: AirlineState, name: string, dateOfBirth: string): Infant => ({
  firstName: name.split(' ')[0]!,
  lastName: name.split(' ')[1]!,
  ticketNumber: state.trips.nextTicketNumber(),
  details: { dateOfBirth, gender: 'M' },
});

const createTravelDocuments = (today: string) => ({
  countryOfResidence: 'MX',
  travelDocument: {
    _meta: { class: 'TravelerDocument' },
    documentNumber: 'G60318275',
    expirationDate: addDays(today, 4 * 365),
    issuingCountry: 'MX',
    nationality: 'MX',
  },
  visaInfo: {
    _meta: { class: 'VisaInfo' },
    number: 'L4418093',
    expirationDate: addDays(today, 3 * 365),
    issueCity: 'Ciudad de México',
    applicableCountryCode: 'US',
    birthPlace: 'MX',
  },
  timaticInfo: { stayType: 'Vacation', returnDate: addDays(today, 10) },
  destinationAddress: {
    addressOne: '1 Ocean Drive',
    city: 'Miami',
    state: 'FL',
    country: 'US',
    zipCode: '33139',
  },
  declinedEmergencyContact: true,
});

const WOMEN = ['Ana', 'Emma', 'Rosa', 'Nora', 'Inés', 'Sofía'];

function createDetails(demo: DemoTrip, person: DemoTraveler, today: string) {
  const { name, isChild, hasTravelDocuments, services = [] } = person;
  return {
    ...(demo.hasPersonalDetails !== false && {
      dateOfBirth:
        knownBirthday(name, today) ?? (isChild ? addDays(today, -7 * 365) : '1993-07-25'),
      gender: WOMEN.includes(name.split(' ')[0]!) ? 'F' : 'M',
    }),
    ...(name === 'Ana Rivera' && { email: 'ana.rivera@example.com' }),
    ...(hasTravelDocuments && createTravelDocuments(today)),
    ssrRemarks: { _meta: { class: 'SSRRemarks' }, ssrCodes: services },
  };
}

function createTraveler(
  state: AirlineState,
  demo: DemoTrip,
  legs: Leg[],
  person: DemoTraveler,
  index: number,
): Traveler {
  const [firstName = '', lastName = ''] = person.name.split(' ');
  const today = state.now().toISOString().slice(0, 10);
  const traveler: Traveler = {
    id: String(index + 1),
    firstName,
    lastName,
    paxType: person.isChild ? 'CHILD' : 'ADULT',
    ticketNumber: state.trips.nextTicketNumber(),
    details: createDetails(demo, person, today),
    ...(person.infant && { infant: createInfant(state, person.infant, addDays(today, -300)) }),
    seats: new Map(),
    extras: (demo.extras ?? []).map((type) => ({ type, quantity: 1, legCode: legs[0]!.code })),
    upgradedSegments: new Set(),
    checkedInLegs: new Set(),
    areDocumentsVerified: person.areDocumentsVerified,
  };
  const member = index === 0 && state.members.find(demo.member ?? '');
  if (member) applyMembership(traveler, member);
  const seat = demo.paidSeats?.[index];
  if (seat) traveler.seats.set(legs[0]!.flights[0]!.code, { code: seat, isPaid: true });
  return traveler;
}

function checkIn({ travellers }: Trip, legs: Leg[], { trips }: AirlineState) {
  for (const [index, traveler] of travellers.entries()) {
    for (const leg of legs) {
      traveler.checkedInLegs.add(leg.code);
      for (const flight of leg.isStandBy ? [] : leg.flights) {
        const rows = (getCabinSections(flight.aircraft) ?? [])
          .filter(({ code }) => code === 'COACH')
          .flatMap(getRows);
        const code = rows.slice(1).flatMap(({ seats }) => seats)[index];
        if (code) trips.assignSeat(traveler, flight, { code, isPaid: false });
      }
    }
  }
}

export function createDemoTrip(state: AirlineState, demo: NumberedTrip): Trip {
  const now = state.now().getTime();
  const legs = demo.legs.map((leg, index) => createLeg(state, leg, demo.number + index));
  const company = findCompany(demo.company ?? '');
  const travelers = demo.travelers.map((person, index) =>
    createTraveler(state, demo, legs, person, index),
  );
  const store = demo.store ?? 'mx';
  const extras = travelers.flatMap((traveler) => traveler.extras);
  const trip: Trip = {
    code: demo.code,
    store,
    createdAt: now - 5 * DAY,
    legs,
    travellers: travelers,
    status: demo.status ?? 'PAID',
    ...(demo.status && {
      expiresAt: now + 47 * HOUR + 30 * MINUTE,
      owedExtras: addPrices(extras.map((extra) => getAncillaryPrice(extra, getCurrency(store)))),
    }),
    ...(company && { company }),
    members: new Set(demo.member && [demo.member]),
  };
  checkIn(trip, legs.slice(0, demo.checkedInLegs ?? 0), state);
  return trip;
}
