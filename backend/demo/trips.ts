import { DAY, HOUR, MINUTE } from '../network/clock';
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
  plan?: Plan;
  special?: Partial<Leg>;
}

export interface DemoTraveller {
  name: string;
  isChild?: boolean;
  /** Requests for help, by the codes of all airlines. */
  services?: string[];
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
  hasInfant?: boolean;
  /** Left out, check-in asks for birth date and gender. */
  isKnown?: boolean;
  /** Number of the company on whose account the trip was booked. */
  company?: string;
  /** Extras that everyone has paid, by product code. */
  extras?: string[];
  /** Stands in the profile of the member Ana Rivera. */
  isInProfile?: boolean;
  /** How long the trip stays after its situation has ended, before it starts anew. */
  staysFor?: number;
}

const ana: DemoTraveller = { name: 'Ana Rivera' };
const luis: DemoTraveller = { name: 'Luis Rivera' };
const emma: DemoTraveller = { name: 'Emma Rivera', isChild: true };
const group = ['Ana', 'Luis', 'Rosa', 'Iván', 'Nora', 'Saúl', 'Inés', 'Joel'].map((name) => ({
  name: `${name} Rivera`,
}));

/** Reservations that are always in the same situation, however long the server has been running. */
export const DEMO_TRIPS: DemoTrip[] = [
  {
    code: 'ABIERT',
    about: 'Check-in is open; round trip to Cancun',
    legs: [
      { route: 'MEX-CUN', leavesIn: 20 * HOUR },
      { route: 'CUN-MEX', leavesIn: 6 * DAY },
    ],
    travellers: [ana, luis],
    isInProfile: true,
  },
  {
    code: 'PRONTO',
    about: 'Check-in opens in half an hour',
    legs: [{ route: 'MEX-GDL', leavesIn: 48 * HOUR + 30 * MINUTE }],
    travellers: [ana],
    staysFor: 15 * MINUTE,
  },
  {
    code: 'ABORDA',
    about: 'Checked in with priority boarding, boarding now',
    legs: [{ route: 'MEX-MTY', leavesIn: 40 * MINUTE, aircraft: 'JC2' }],
    travellers: [ana],
    checkedInLegs: 1,
    extras: ['PRI'],
    isInProfile: true,
  },
  {
    code: 'LLEGAD',
    about: 'Landed an hour ago',
    legs: [{ route: 'GDL-MEX', leavesIn: -(2 * HOUR + 20 * MINUTE) }],
    travellers: [ana],
    checkedInLegs: 1,
    isInProfile: true,
  },
  {
    code: 'REGRES',
    about: 'Halfway: the outbound flight is over, check-in for the return is open',
    legs: [
      { route: 'MEX-PVR', leavesIn: -3 * DAY },
      { route: 'PVR-MEX', leavesIn: 15 * HOUR },
    ],
    travellers: [ana, luis],
    checkedInLegs: 1,
  },
  {
    code: 'CAMBIA',
    about: 'Three weeks ahead: seats, bags, upgrades and dates can be changed',
    legs: [
      { route: 'MEX-MAD', leavesIn: 21 * DAY, aircraft: '789' },
      { route: 'MAD-MEX', leavesIn: 33 * DAY, aircraft: '788' },
    ],
    travellers: [ana, luis],
    isInProfile: true,
  },
  {
    code: 'FAMILI',
    about: 'Check-in is open for a family with a child and an infant, in QV Plus',
    legs: [{ route: 'MEX-MID', leavesIn: 26 * HOUR, fareType: 'COACH_QV' }],
    travellers: [ana, luis, emma],
    hasInfant: true,
  },
  {
    code: 'BASICO',
    about: 'Check-in is open on a Basic fare: seats and bags cost extra',
    legs: [{ route: 'MEX-MTY', leavesIn: 19 * HOUR, fareType: 'COACH_EC', aircraft: '738' }],
    travellers: [ana],
  },
  {
    code: 'ALTIVA',
    about: 'Check-in is open in the premium cabin',
    legs: [{ route: 'MEX-LAX', leavesIn: 21 * HOUR, fareType: 'FIRST_FL', aircraft: '738' }],
    travellers: [ana],
  },
  {
    code: 'VISADO',
    about: 'To the USA: passport, visa, address, contact and health forms',
    legs: [{ route: 'MEX-JFK', leavesIn: 18 * HOUR, special: { asksHealthForms: true } }],
    travellers: [ana],
    isKnown: false,
  },
  {
    code: 'HABANA',
    about: 'To Cuba, which asks for a tourist card',
    legs: [{ route: 'MEX-HAV', leavesIn: 17 * HOUR }],
    travellers: [ana],
  },
  {
    code: 'CONEXI',
    about: 'Changes terminals at Mexico City; check-in is open',
    legs: [{ route: 'BJX-MEX-CUN', leavesIn: 23 * HOUR, operator: 'Q7', aircraft: 'E90' }],
    travellers: [ana],
  },
  {
    code: 'PUENTE',
    about: 'To San Diego over the border bridge, with the pass; check-in is open',
    legs: [{ route: 'GDL-TIJ-TJX', leavesIn: 22 * HOUR }],
    travellers: [ana, luis],
    extras: ['029'],
  },
  {
    code: 'APARTA',
    about: 'Reserved, not yet paid',
    legs: [{ route: 'MEX-OAX', leavesIn: 30 * DAY }],
    travellers: [ana],
    status: 'ON_HOLD',
    isInProfile: true,
  },
  {
    code: 'TARIFA',
    about: 'Fare locked, not yet paid',
    legs: [
      { route: 'MEX-LIM', leavesIn: 45 * DAY },
      { route: 'LIM-MEX', leavesIn: 52 * DAY },
    ],
    travellers: [ana, luis],
    status: 'ON_HOLD_FARELOCK',
  },
  {
    code: 'DOLARS',
    about: 'Reserved in the storefront of the USA, to be paid on the web site',
    legs: [{ route: 'LAX-MEX', leavesIn: 28 * DAY }],
    travellers: [ana],
    status: 'ON_HOLD',
    store: 'us',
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
    travellers: [ana],
  },
  {
    code: 'SOCIOS',
    about: 'Flown and checked in by a partner',
    legs: [{ route: 'MEX-ATL', leavesIn: 22 * HOUR, operator: 'DL', special: { handledBy: 'DL' } }],
    travellers: [ana],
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
    travellers: [ana],
  },
  {
    code: 'EMPRES',
    about: 'Booked by the company Cobre Alto, which pays for a bag and the better seats',
    legs: [{ route: 'MEX-CUL', leavesIn: 20 * HOUR, aircraft: '738' }],
    travellers: [ana],
    company: '204518',
  },
  {
    code: 'NEGOCI',
    about: 'Booked by a company that is not named; checked in',
    legs: [{ route: 'MEX-HMO', leavesIn: 6 * HOUR, aircraft: '738' }],
    travellers: [ana],
    company: '204519',
    checkedInLegs: 1,
  },
  {
    code: 'MASCOT',
    about: 'One travels with a pet in the cabin, one with a wheelchair: the counter checks them in',
    legs: [{ route: 'MEX-VER', leavesIn: 24 * HOUR }],
    travellers: [
      { ...ana, services: ['PETC'] },
      { ...luis, services: ['WCHR'] },
    ],
  },
  {
    code: 'GRUPOS',
    about: 'Eight people, too many for check-in in the app',
    legs: [{ route: 'MEX-HUX', leavesIn: 25 * HOUR }],
    travellers: group,
  },
  {
    code: 'NUEVOH',
    about: 'The airline changed the schedule',
    legs: [{ route: 'MEX-PVR', leavesIn: 12 * DAY, special: { isRescheduled: true } }],
    travellers: [ana],
  },
  {
    code: 'TARDEE',
    about: 'Leaves late today',
    legs: [{ route: 'MEX-VER', leavesIn: 5 * HOUR, plan: 'delayed' }],
    travellers: [ana],
    checkedInLegs: 1,
  },
  {
    code: 'CANCEL',
    about: 'The flight was cancelled',
    legs: [{ route: 'MEX-SJD', leavesIn: 8 * HOUR, plan: 'cancelled' }],
    travellers: [ana],
  },
];
