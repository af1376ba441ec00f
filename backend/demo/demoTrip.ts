import type { Operator, Plan } from '../network/routes';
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
  plan?: Plan;
  special?: Partial<Leg>;
}

export interface DemoTraveller {
  name: string;
  isChild?: boolean;
  /** The name of the infant on the traveller's lap. */
  infant?: string;
  /** Requests for help and special products, by the codes of all airlines. */
  services?: string[];
  /** Everything is filled in that the border of the USA asks for. */
  hasPapers?: boolean;
  areDocumentsVerified?: boolean;
}

export interface DemoTrip {
  code: string;
  about: string;
  legs: DemoLeg[];
  travellers: DemoTraveller[];
  status?: Trip['status'];
  store?: string;
  /** Legs, from the first on, for which everyone is checked in. */
  checkedInLegs?: number;
  /** Left out, check-in asks for birth date and gender. */
  isKnown?: boolean;
  /** Number of the company on whose account the trip was booked. */
  company?: string;
  /** Extras that everyone has paid, by product code. */
  extras?: string[];
  /** Seats on the first flight that were paid with the booking, one a traveller. */
  paidSeats?: string[];
  /** Number of the member who travels first, and in whose profile the trip stands. */
  member?: string;
  /** How long the trip stays after its situation has ended, before it starts anew. */
  staysFor?: number;
}

/** The member in whose profile most of the trips stand. */
export const ANA = '100200302';
export const SOFIA = '100200300';

export const ana: DemoTraveller = { name: 'Ana Rivera' };
export const luis: DemoTraveller = { name: 'Luis Rivera' };
export const emma: DemoTraveller = { name: 'Emma Rivera', isChild: true };
export const anaWithBruno: DemoTraveller = { ...ana, infant: 'Bruno Rivera' };

const NAMES = ['Ana', 'Luis', 'Rosa', 'Iván', 'Nora', 'Saúl', 'Inés', 'Joel'];
export const group = (size: number): DemoTraveller[] =>
  NAMES.slice(0, size).map((name) => ({ name: `${name} Rivera` }));
