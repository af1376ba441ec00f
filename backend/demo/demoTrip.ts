import type { Operator, SimulatedStatus } from '../network/routes';
import type { FareType } from '../sales/fares';
import type { Leg, Trip } from '../trips/types';

export interface DemoLeg {
  /** Airport codes, separated by hyphens. Those in the middle are connections. */
  route: string;
  leavesIn: number;
  fareType?: FareType;
  aircraft?: string;
  operator?: Operator;
  /** Airport of a stop on the way, without a change of flight. */
  stop?: string;
  plan?: SimulatedStatus;
  special?: Partial<Leg>;
}

export interface DemoTraveler {
  name: string;
  isChild?: boolean;
  infant?: string;
  services?: string[];
  hasTravelDocuments?: boolean;
  areDocumentsVerified?: boolean;
}

export interface DemoTrip {
  code: string;
  about: string;
  legs: DemoLeg[];
  travelers: DemoTraveler[];
  status?: Trip['status'];
  store?: string;
  /** Number of legs, from the first one, for which the travelers are checked in. */
  checkedInLegs?: number;
  /** If false, check-in asks for the birth date and the gender. */
  hasPersonalDetails?: boolean;
  company?: string;
  extras?: string[];
  paidSeats?: string[];
  member?: string;
  /** How long the trip stays in its final situation before it is created again. */
  resetDelayMs?: number;
}

export const ANA_MEMBER_NUMBER = '100200302';
export const SOFIA_MEMBER_NUMBER = '100200300';

export const ana: DemoTraveler = { name: 'Ana Rivera' };
export const luis: DemoTraveler = { name: 'Luis Rivera' };
export const emma: DemoTraveler = { name: 'Emma Rivera', isChild: true };
export const anaWithBruno: DemoTraveler = { ...ana, infant: 'Bruno Rivera' };

const NAMES = ['Ana', 'Luis', 'Rosa', 'Iván', 'Nora', 'Saúl', 'Inés', 'Joel'];
export const group = (size: number): DemoTraveler[] =>
  NAMES.slice(0, size).map((name) => ({ name: `${name} Rivera` }));
