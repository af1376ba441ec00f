import { getAirport } from '../network/airports';
import { MINUTE, splitOffset, toLocal } from '../network/clock';
import { type LiveFlight, liveFlight, localArrival, localDeparture } from '../network/liveFlight';
import { isDomestic, getRouteMarket, getRegionCode, servesMeals } from '../network/market';
import type { Flight } from '../network/flight';
import {
  FARES,
  type FareType,
  hasPremiumCabin,
  isAltivaLight,
  isAltivaOne,
  isBasic,
  isPremium,
} from '../sales/fares';
import { getCheckinStatus, isTooEarlyForStandBy, getManageStatus } from './legStatus';
import {
  getDestination,
  getFirstFlight,
  type Leg,
  getLegCode,
  getOrigin,
  type Trip,
} from './types';
import { getWaitingTravelers, getWaitingPassengers } from './waitingLists';

export const collection = <Item>(name: string, items: Item[], fields: object = {}) => ({
  _meta: { class: `${name}Collection` },
  ...fields,
  _collection: items,
});

export function getAmenities({
  aircraft,
  origin,
  destination,
}: Pick<Flight, 'aircraft' | 'origin' | 'destination'>) {
  const isWide = aircraft === '788' || aircraft === '789';
  const food = servesMeals(getRouteMarket(origin, destination)) ? 'OC' : 'SN';
  const main = isWide
    ? ['AD', 'HC', 'USB', 'PS11', 'BTL', 'QVS']
    : aircraft === 'AT7'
      ? ['SD', 'SN']
      : ['SD', food, 'USB', 'QVS', 'FM'];
  const premium = isWide
    ? ['ADP', 'HCP', 'FB', 'AC', 'USB', aircraft === '789' ? 'PS18' : 'PS16', 'SKP', 'XB']
    : // Altiva Light has main-cabin seats with an empty seat between them.
      [isAltivaLight({ aircraft }) ? 'PL' : 'WS', 'ADP', 'OCP', 'USB', 'SKP', 'XB'];
  return {
    amenitiesMainCabin: { complimentaryFeatures: main, paidFeatures: ['WF'] },
    amenitiesPremiumCabin: { complimentaryFeatures: premium, paidFeatures: ['WF'] },
  };
}

/** Describes a flight with a stop as two flights with the same number. */
function stopRecords(flight: Flight) {
  if (!flight.stop) return { thruFlightStops: 0 };
  const stopMinutes = 45;
  const flying = flight.minutes - stopMinutes;
  const landsAt = flight.departsAt + Math.round(flying * 0.4) * MINUTE;
  const { zone, terminals } = getAirport(flight.stop);
  const first = {
    departureAirport: flight.origin,
    departureAirportCode: flight.origin,
    arrivalAirport: flight.stop,
    boardingTerminal: flight.departureTerminal,
    departureDateTime: flight.departure,
    arrivalDateTime: toLocal(landsAt, zone),
    stopDuration: stopMinutes,
  };
  const second = {
    departureAirport: flight.stop,
    departureAirportCode: flight.stop,
    arrivalAirport: flight.destination,
    boardingTerminal: terminals[0]!.name,
    departureDateTime: toLocal(landsAt + stopMinutes * MINUTE, zone),
    arrivalDateTime: flight.arrival,
  };
  const shared = {
    segmentCode: flight.code,
    aircraftType: flight.aircraft,
    marketingCarrier: 'QV',
    marketingFlightCode: String(flight.number),
    operatingCarrier: flight.operator,
    operatingFlightCode: String(flight.number),
  };
  return {
    thruFlightStops: 1,
    thruFlightStopsSegments: [
      { ...shared, ...first },
      { ...shared, ...second },
    ],
  };
}

const zoneFields = (flight: Flight) => {
  const from = getAirport(flight.origin).zone;
  const to = getAirport(flight.destination).zone;
  const departure = splitOffset(from, flight.departsAt);
  const arrival = splitOffset(to, flight.arrivesAt);
  return {
    rawOffset: departure.raw,
    dstOffset: departure.dst,
    arrivalRawOffset: arrival.raw,
    arrivalDstOffset: arrival.dst,
    timeZoneId: from,
    timeZoneName: from,
    arrivalTimeZoneId: to,
  };
};

export function segmentRecord(flight: Flight, next?: Flight) {
  const hasPremium = hasPremiumCabin(flight);
  return {
    _meta: { class: 'Segment' },
    segmentCode: flight.code,
    departureAirport: flight.origin,
    departureTerminal: flight.departureTerminal,
    boardingTerminal: flight.departureTerminal,
    departureDateTime: flight.departure,
    arrivalAirport: flight.destination,
    arrivalTerminal: flight.arrivalTerminal,
    arrivalDateTime: flight.arrival,
    ...zoneFields(flight),
    flightDurationInMinutes: flight.minutes,
    layoverToNextSegmentsInMinutes: next ? (next.departsAt - flight.arrivesAt) / MINUTE : 0,
    aircraftType: flight.aircraft,
    operatingCarrier: flight.operator,
    operatingFlightCode: String(flight.number),
    marketingCarrier: 'QV',
    marketingFlightCode: String(flight.number),
    ...getAmenities(flight),
    isAltivaAvailable: hasPremium,
    isAltivaLight: hasPremium && isAltivaLight(flight),
    isAltivaOne: hasPremium && isAltivaOne(flight),
    ...stopRecords(flight),
    regionCode: getRegionCode(flight.origin, flight.destination),
    domestic: isDomestic(flight.origin, flight.destination),
  };
}

const getLegType = (flights: Flight[]) =>
  flights.length > 1 ? 'CONNECTING' : flights[0]!.stop ? 'THRU' : 'NON-STOP';

export const journeyFields = (flights: Flight[]) => ({
  legCode: getLegCode(flights),
  legType: getLegType(flights),
  totalFlightTimeInMinutes: (flights.at(-1)!.arrivesAt - flights[0]!.departsAt) / MINUTE,
});

export const fareFields = (fareType: FareType, isUpgraded = false) => ({
  bookingClass: isUpgraded ? 'F' : FARES[fareType].bookingClass,
  fareBasisCode: `${FARES[fareType].bookingClass}${fareType.slice(-2)}0QV`,
  fareFamily: FARES[fareType].family,
  fareAndCabinName: FARES[fareType].name,
  cabin: isUpgraded || isPremium(fareType) ? 'J' : 'Y',
});

/** Unlike other times, `boardingTime` has no date. */
const boardingClock = (flight: Flight, { boardsAt }: LiveFlight): string =>
  localDeparture(flight, boardsAt).slice(11, 16);

function tripSegment(leg: Leg, index: number, isUpgraded: boolean, now: number) {
  const flight = leg.flights[index]!;
  const live = liveFlight(flight, now);
  const segment = segmentRecord(flight, leg.flights[index + 1]);
  const fare = fareFields(leg.fareType, isUpgraded);
  const isInAltivaLight = segment.isAltivaLight && fare.cabin === 'J';
  return {
    ...segment,
    // For Altiva Light, too, the app lists the amenities of the main cabin.
    ...(isInAltivaLight && { amenitiesMainCabin: segment.amenitiesPremiumCabin }),
    ...fare,
    flightStatus: live.status,
    segmentStatus: live.status === 'CANCELLED' ? 'WK' : leg.movedBy ? 'SC' : 'HK',
    checkinStatus: getCheckinStatus(leg, now),
    estimatedDepartureTime: localDeparture(flight, live.departsAt),
    estimatedArrivalTime: localArrival(flight, live.arrivesAt),
    boardingTime: boardingClock(flight, live),
    boardingGate: flight.gate,
    capacity: 160,
  };
}

export function legRecord(trip: Trip, leg: Leg, now: number) {
  const first = getFirstFlight(leg);
  const live = liveFlight(first, now);
  const isUpgraded = ({ code }: Flight) =>
    trip.travellers.every(({ upgradedSegments }) => upgradedSegments.has(code));
  const manageStatus = getManageStatus(leg, now);
  return {
    _meta: { class: 'BookedLeg' },
    segments: collection(
      'BookedSegment',
      leg.flights.map((flight, index) => ({
        _meta: { class: 'BookedSegment' },
        checkinIneligibleReasons: [],
        segment: tripSegment(leg, index, isUpgraded(flight), now),
      })),
      journeyFields(leg.flights),
    ),
    boardingTime: boardingClock(first, live),
    boardingTerminal: first.departureTerminal,
    boardingGate: first.gate,
    checkinStatus: getCheckinStatus(leg, now),
    manageStatus,
    windowStatus: manageStatus === 'OPEN' ? 'MYB' : 'CKI',
    scheduledDepartureTime: first.departure,
    estimatedDepartureTime: localDeparture(first, live.departsAt),
    flightStatus: live.status,
    onUpgradeList: getWaitingTravelers(trip, leg, 'altiva').length > 0,
    onStandByList: getWaitingTravelers(trip, leg, 'main').length > 0,
    paxOnUpgradeList: getWaitingPassengers([trip], leg.code, 'altiva').length,
    paxOnStandByList: getWaitingPassengers([trip], leg.code, 'main').length,
    checkInRestrictedByStandbyConstraint: leg.isStandByFull ?? false,
    standByReservation: leg.isStandBy ?? false,
    standByListPaxLimit: 20,
    regionKey: getRegionCode(getOrigin(leg), getDestination(leg)),
    marketFlight: getRouteMarket(getOrigin(leg), getDestination(leg)),
    // With a Basic fare, seat selection costs extra.
    seatSelectionType: isBasic(leg.fareType) ? 'BUY_BACK' : 'SHOW_SEATMAP',
    closedForEarlyChk: isTooEarlyForStandBy(leg, now),
    groundHandled: getCheckinStatus(leg, now).startsWith('CLOSED_GROUND'),
    seamlessCheckin: leg.seamlessCheckin ?? false,
    isFreeToMove: leg.isFreeToMove,
  };
}

export function segmentStatusRecord(flight: Flight, now: number, next?: Flight) {
  const live = liveFlight(flight, now);
  return {
    _meta: { class: 'SegmentStatus' },
    status: live.status,
    segment: { ...segmentRecord(flight, next), flightStatus: live.status },
    boardingGate: flight.gate,
    boardingTerminal: flight.departureTerminal,
    boardingTime: boardingClock(flight, live),
    arrivalGate: flight.arrivalGate,
    arrivalTerminal: flight.arrivalTerminal,
    estimatedDepartureTime: localDeparture(flight, live.departsAt),
    estimatedArrivalTime: localArrival(flight, live.arrivesAt),
    outGate: {
      accuracy: now >= live.departsAt ? 'ACTUAL' : 'ESTIMATED',
      dateTimeLocal: localDeparture(flight, live.departsAt),
      dateTimeUtc: new Date(live.departsAt).toISOString(),
      sourceType: 'AIRLINE',
    },
  };
}

export const flightStatusRecord = (flights: Flight[], now: number) =>
  collection(
    'SegmentStatus',
    flights.map((flight, index) => segmentStatusRecord(flight, now, flights[index + 1])),
    journeyFields(flights),
  );
