import type { Operator, SimulatedStatus } from '../network/routes';
import type { FareType } from '../sales/fares';
import type { Leg, Trip } from '../trips/types';

export interface DemoLeg {
  /** Airports in flying order; those in between are changed at. */
  route: string;
  /** From now to the departure. */
  leavesIn: number;
  fareType?: FareType;
  aircraft?: string;
  operator?: Operator;
  /** Where the same flight lands in between. */
  stop?: string;
  plan?: SimulatedStatus;
  special?: Partial<Leg>;
}

export interface DemoTraveler {
  name: string;
  isChild?: boolean;
  /** The name of the infant on the traveller's lap. */
  infant?: string;
  /** Requests for help and special products, by the codes of all airlines. */
  services?: string[];
  /** Everything is filled in that the border of the USA asks for. */
  hasTravelDocuments?: boolean;
  areDocumentsVerified?: boolean;
}

export interface DemoTrip {
  code: string;
  about: string;
  legs: DemoLeg[];
  travellers: DemoTraveler[];
  status?: Trip['status'];
  store?: string;
  /** Legs, from the first on, for which everyone is checked in. */
  checkedInLegs?: number;
  /** Left out, check-in asks for birth date and gender. */
  hasPersonalDetails?: boolean;
  /** Number of the company on whose account the trip was booked. */
  company?: string;
  /** Extras that everyone has paid, by product code. */
  extras?: string[];
  /** Seats on the first flight that were paid with the booking, one a traveller. */
  paidSeats?: string[];
  /** Number of the member who travels first, and in whose profile the trip stands. */
  member?: string;
  /** How long the trip stays after its situation has ended, before it starts anew. */
  resetDelayMs?: number;
}

/** The member in whose profile most of the trips stand. */
export const ANA_MEMBER_NUMBER = '100200302';
export const SOFIA_MEMBER_NUMBER = '100200300';

export const ana: DemoTraveler = { name: 'Ana Rivera' };
export const luis: DemoTraveler = { name: 'Luis Rivera' };
export const emma: DemoTraveler = { name: 'Emma Rivera', isChild: true };
export const anaWithBruno: DemoTraveler = { ...ana, infant: 'Bruno Rivera' };

const NAMES = ['Ana', 'Luis', 'Rosa', 'Iván', 'Nora', 'Saúl', 'Inés', 'Joel'];
export const group = (size: number): DemoTraveler[] =>
  NAMES.slice(0, size).map((name) => ({ name: `${name} Rivera` }));
