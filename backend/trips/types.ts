import plainDetails from '../../app/static/seeds/plainDetails.json';
import { toRecord, toText } from '../jsonRecords';
import type { Company } from '../members/companies';
import type { Member } from '../members/types';
import { isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { isDomestic } from '../network/market';
import type { FareType } from '../sales/fares';
import type { Price } from '../sales/money';
import type { ShopPayment } from '../sales/payment';
import type { PaxType } from '../sales/paxType';
import type { SeatTier } from '../seats/prices';

/** What travellers say about themselves, by the API's own names. */
export const DETAILS = [
  ...(Object.keys(plainDetails) as (keyof typeof plainDetails)[]),
  'phones',
  'middleName',
  'countryOfResidence',
  'stateCode',
  'travelDocument',
  'destinationAddress',
  'emergencyContact',
  'declinedEmergencyContact',
  'ssrRemarks',
  'timaticInfo',
  'visaInfo',
  'permanentResidentCardInfo',
  'infantPermanentResidentCardInfo',
  'passengerTracingContact',
  'specialServiceAvailable',
  'covidRestrictionConfirmed',
] as const;
export type Details = Partial<Record<(typeof DETAILS)[number], unknown>>;

/** An extra that a traveller holds. One without leg and segment is for the whole trip. */
export interface Ancillary {
  type: string;
  quantity: number;
  legCode?: string;
  segmentCode?: string;
  /** The tier or partner card that pays for it. */
  benefitCodeId?: string;
  isPaidByCompany?: boolean;
  /** It costs nothing beside the cabin, the seat or the kit with which it comes. */
  isIncluded?: boolean;
  /** The number of the member whose points paid for it. */
  pointsOf?: string;
}

/** A seat that cost nothing can still be changed for another one. */
export interface AssignedSeat {
  code: string;
  isPaid: boolean;
  /** What it has cost, in the currency of the trip: a member's level or another market changes the price. */
  price?: Price;
  /** The number of the member whose points paid for it. */
  pointsOf?: string;
  /** The seat beside it that nobody else gets. */
  keptFree?: string;
  /** The paid seat that the traveller has left for the cabin in front: owed again once that cabin is. */
  left?: AssignedSeat;
}

export interface Infant {
  firstName: string;
  lastName: string;
  ticketNumber: string;
  details: Details;
}

export interface Traveler {
  id: string;
  firstName: string;
  lastName: string;
  paxType: PaxType;
  ticketNumber: string;
  details: Details;
  infant?: Infant;
  /** By segment code. */
  seats: Map<string, AssignedSeat>;
  extras: Ancillary[];
  upgradedSegments: Set<string>;
  /** Those of them that came along when the airline led the traveller over another airport, and cost nothing. */
  freeUpgrades?: Set<string>;
  checkedInLegs: Set<string>;
  /** On these the traveller wanted to check in, and the counter has to see the papers first. */
  counterLegs?: Set<string>;
  /** Tier whose benefits the traveller has. */
  tier?: SeatTier;
  partnerCards?: Member['cobrandCards'];
  /** The passport and visa were looked at before a trip to the USA. */
  areDocumentsVerified?: boolean;
}

export interface Leg {
  code: string;
  flights: Flight[];
  fareType: FareType;
  /** Once its flights were changed: what each kind of traveller has paid for them by then, in the currency of the store. */
  paidFares?: Partial<Record<PaxType, number>>;
  /** Another airline's counter checks the travellers in. */
  handledBy?: 'AF' | 'DL' | 'KL' | 'LF' | 'LH';
  /** Booked without a seat: once checked in, the travellers wait for a free one. */
  isStandBy?: boolean;
  /** So many wait already that nobody else may join them. */
  isStandByFull?: boolean;
  /** Once checked in, the travellers wait for a seat in the premium cabin. */
  hasUpgradeList?: boolean;
  /** Check-in is interrupted for the moment. */
  isCheckinHeld?: boolean;
  /** By how many milliseconds the airline has moved the flights, until the travellers accept it. */
  movedBy?: number;
  /** The airline has changed the travellers' plans on an earlier leg: other flights are free here too, once. */
  isFreeToMove?: boolean;
  seamlessCheckin?: boolean;
  /** The destination asks for health declarations. */
  asksHealthForms?: boolean;
}

export interface Trip {
  code: string;
  store: string;
  createdAt: number;
  legs: Leg[];
  travellers: Traveler[];
  status: 'PAID' | 'ON_HOLD' | 'ON_HOLD_FARELOCK';
  /** Share of the fare that a coupon took off. */
  discount?: number;
  /** Seats and extras of a held trip that were chosen with it and are not paid either. */
  owedExtras?: Price;
  /** The travellers have changed a flight of their own accord. */
  hasChanged?: boolean;
  /** What the last change of a flight gave back, in the currency of the store. */
  returned?: number;
  /** What was last paid on the airline's page, in the same currency, and the last digits of the card. */
  charged?: { total: number; card: string };
  /** When a held trip lapses. */
  expiresAt?: number;
  /** How the trip is to be paid in a shop, or was. */
  shopPayment?: ShopPayment;
  /** On whose account the trip was booked. */
  company?: Company;
  /** The member in whose profile the trip stands. */
  members: Set<string>;
}

export const getLegCode = (flights: Flight[]): string => flights.map(({ code }) => code).join('_');

/** Whether no leg leads abroad. */
export const isDomesticItinerary = ({ legs }: { legs: Pick<Leg, 'flights'>[] }): boolean =>
  legs.every(({ flights }) => isDomestic(flights[0]!.origin, flights.at(-1)!.destination));

export const getSegmentCodes = (leg: Leg): string[] => leg.flights.map(({ code }) => code);

/** The first aircraft: some walk over the bridge to it. */
export const getFirstFlight = ({ flights }: Pick<Leg, 'flights'>): Flight =>
  flights.find((flight) => !isBridgeCrossing(flight)) ?? flights[0]!;

export const getOrigin = ({ flights }: Leg): string => flights[0]!.origin;
export const getDestination = ({ flights }: Leg): string => flights.at(-1)!.destination;

/** Requests for help and special products, by the codes of all airlines. */
export function requestedServices({ details }: Traveler): string[] {
  const { ssrCodes } = toRecord(details.ssrRemarks);
  return Array.isArray(ssrCodes) ? ssrCodes.map(toText) : [];
}

export const getPaxTypes = ({ paxType, infant }: Traveler): PaxType[] =>
  infant ? [paxType, 'INFANT'] : [paxType];

/** The flights of a leg, as far as extras go. */
export type LegFlights = Pick<Leg, 'flights'>;

/** An extra is for the whole trip, for one of these legs or for one of their flights. */
export function isForLegs(
  legs: LegFlights[],
  { legCode, segmentCode }: { legCode?: unknown; segmentCode?: unknown },
): boolean {
  const known = legs.flatMap(({ flights }) => [
    getLegCode(flights),
    ...flights.map(({ code }) => code),
  ]);
  return [legCode, segmentCode].every((code) => !code || known.includes(toText(code)));
}
