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

/** An ancillary without a leg and a segment is for the whole trip. */
export interface Ancillary {
  type: string;
  quantity: number;
  legCode?: string;
  segmentCode?: string;
  benefitCodeId?: string;
  isPaidByCompany?: boolean;
  /** It costs nothing, because the cabin, the seat or the kit includes it. */
  isIncluded?: boolean;
  /** Number of the member who paid with points. */
  pointsOf?: string;
}

/** A seat that was free can be exchanged for another one. */
export interface AssignedSeat {
  code: string;
  isPaid: boolean;
  /**
   * The price that was paid, in the currency of the trip. The current price may differ, because it
   * depends on the member's tier and on the market.
   */
  price?: Price;
  pointsOf?: string;
  /** The seat next to it, which stays empty. */
  keptFree?: string;
  /**
   * The paid main-cabin seat that the traveler has given up for an upgrade. If the upgrade is
   * refunded, so is this seat.
   */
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
  seats: Map<string, AssignedSeat>;
  extras: Ancillary[];
  upgradedSegments: Set<string>;
  /** Upgrades that cost nothing, because a free change has led to more flights than before. */
  freeUpgrades?: Set<string>;
  checkedInLegs: Set<string>;
  /**
   * Legs for which the traveler has tried to check in, but the counter has to check the documents
   * first.
   */
  counterLegs?: Set<string>;
  tier?: SeatTier;
  partnerCards?: Member['cobrandCards'];
  areDocumentsVerified?: boolean;
}

export interface Leg {
  code: string;
  flights: Flight[];
  fareType: FareType;
  /**
   * Set after a change: the highest fare that each type of passenger has paid for the leg, in the
   * currency of the store.
   */
  paidFares?: Partial<Record<PaxType, number>>;
  /** Another airline, whose counter checks the travelers in. */
  handledBy?: 'AF' | 'DL' | 'KL' | 'LF' | 'LH';
  /** The travelers have no seat, and join the standby list when they check in. */
  isStandBy?: boolean;
  isStandByFull?: boolean;
  /** The travelers join the waiting list for the premium cabin when they check in. */
  hasUpgradeList?: boolean;
  /** Check-in is temporarily interrupted. */
  isCheckinHeld?: boolean;
  /**
   * By how many milliseconds the airline has moved the flights. Removed when the travelers accept
   * the new time.
   */
  movedBy?: number;
  /** The leg can be changed once for free, because the airline has changed an earlier one. */
  isFreeToMove?: boolean;
  seamlessCheckin?: boolean;
  asksHealthForms?: boolean;
}

export interface Trip {
  code: string;
  store: string;
  createdAt: number;
  legs: Leg[];
  travellers: Traveler[];
  status: 'PAID' | 'ON_HOLD' | 'ON_HOLD_FARELOCK';
  discount?: number;
  /** Price of the seats and ancillaries that were booked together with an unpaid hold. */
  owedExtras?: Price;
  /** The travelers themselves have changed a flight. */
  hasChanged?: boolean;
  /** Refund of the last change, in the currency of the store. */
  returned?: number;
  charged?: { total: number; card: string };
  /** When an unpaid hold expires, in milliseconds. */
  expiresAt?: number;
  /** Reference numbers for the payment in a store. They remain after the payment. */
  shopPayment?: ShopPayment;
  company?: Company;
  members: Set<string>;
}

export const getLegCode = (flights: Flight[]): string => flights.map(({ code }) => code).join('_');

export const isDomesticItinerary = ({ legs }: { legs: Pick<Leg, 'flights'>[] }): boolean =>
  legs.every(({ flights }) => isDomestic(flights[0]!.origin, flights.at(-1)!.destination));

export const getSegmentCodes = (leg: Leg): string[] => leg.flights.map(({ code }) => code);

export const getFirstFlight = ({ flights }: Pick<Leg, 'flights'>): Flight =>
  flights.find((flight) => !isBridgeCrossing(flight)) ?? flights[0]!;

export const getOrigin = ({ flights }: Leg): string => flights[0]!.origin;
export const getDestination = ({ flights }: Leg): string => flights.at(-1)!.destination;

/** Codes that the airline adds by itself. The app sends them back together with the requested ones. */
export const ADDED_SERVICES = { priorityBoarding: 'PTBB', verifiedDocuments: 'ADOC' };

export function requestedServices({ details }: Pick<Traveler, 'details'>): string[] {
  const { ssrCodes } = toRecord(details.ssrRemarks);
  const addedCodes = Object.values(ADDED_SERVICES);
  return Array.isArray(ssrCodes)
    ? ssrCodes.map(toText).filter((code) => !addedCodes.includes(code))
    : [];
}

export const getPaxTypes = ({ paxType, infant }: Traveler): PaxType[] =>
  infant ? [paxType, 'INFANT'] : [paxType];

export type LegFlights = Pick<Leg, 'flights'>;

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
