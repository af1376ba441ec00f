/*
 * Plain data for demo trips whose next flight is close enough for check-in, each showing another
 * reason why check-in differs: the fare, the aircraft, the size of the group, a membership, or a
 * service that needs the counter. The outbound flights leave 14 to 28 hours from now. When a
 * flight leaves or its check-in status changes, DemoTrips notices the new situation and can create
 * the trip again with fresh times.
 */
import checkInHours from '../../../app/static/seeds/checkInHours.json';
import { DAY, HOUR } from '../../network/clock';
import {
  ANA_MEMBER_NUMBER,
  ana,
  anaWithBruno,
  type DemoTrip,
  emma,
  group,
  luis,
  SOFIA_MEMBER_NUMBER,
} from '../demoTrip';

/**
 * The return of VAYVEN must fall inside the check-in window and after the outbound flight at 14
 * hours. Taking 10 hours off the seed value ensures the first; the second holds only while that
 * value is well above 24. With 48, the return leaves in 38 hours, a day after the outbound. By
 * contrast, the return of ABIERT is six days away, so just one of its flights is open. SEXTET and
 * GRUPOS lie on either side of the group limit, with six and eight travelers. Travelers with a
 * service are spread copies, which leaves the shared people unchanged.
 */
export const tripsToCheckIn: DemoTrip[] = [
  {
    code: 'ABIERT',
    about: 'Round trip to Cancun',
    legs: [
      { route: 'MEX-CUN', leavesIn: 20 * HOUR },
      { route: 'CUN-MEX', leavesIn: 6 * DAY },
    ],
    travelers: [ana, luis],
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'VAYVEN',
    about: 'There and back in two days: check-in is open for both flights',
    legs: [
      { route: 'MEX-GDL', leavesIn: 14 * HOUR, aircraft: '738' },
      { route: 'GDL-MEX', leavesIn: (checkInHours.home - 10) * HOUR, aircraft: 'E90' },
    ],
    travelers: [ana, luis],
  },
  {
    code: 'FAMILI',
    about: 'A family with a child and an infant, in QV Plus',
    legs: [{ route: 'MEX-MID', leavesIn: 26 * HOUR, fareType: 'COACH_QV' }],
    travelers: [anaWithBruno, luis, emma],
  },
  {
    code: 'SEXTET',
    about: 'Six travelers',
    legs: [{ route: 'MEX-CUN', leavesIn: 27 * HOUR, aircraft: '738' }],
    travelers: group(6),
  },
  {
    code: 'GRUPOS',
    about: 'Eight people, too many for check-in in the app',
    legs: [{ route: 'MEX-HUX', leavesIn: 25 * HOUR, aircraft: 'E90' }],
    travelers: group(8),
  },
  {
    code: 'PAGADO',
    about: 'Seats and a bag were paid with the booking',
    legs: [{ route: 'MEX-CUN', leavesIn: 21 * HOUR, aircraft: '738' }],
    travelers: [ana, luis],
    paidSeats: ['8A', '8B'],
    extras: ['0CD'],
  },
  {
    code: 'BASICO',
    about: 'A Basic fare: seats and bags cost extra',
    legs: [{ route: 'MEX-MTY', leavesIn: 19 * HOUR, fareType: 'COACH_EC', aircraft: '738' }],
    travelers: [ana],
  },
  {
    code: 'TITANI',
    about: 'Last name Luna: a Titanio member and her son, whose tier and card give seats and bags',
    legs: [{ route: 'MEX-SJD', leavesIn: 22 * HOUR, aircraft: '738' }],
    travelers: [{ name: 'Sofía Luna' }, { name: 'Mateo Luna', isChild: true }],
    member: SOFIA_MEMBER_NUMBER,
  },
  {
    code: 'ALTIVA',
    about: 'The premium cabin',
    legs: [{ route: 'MEX-LAX', leavesIn: 21 * HOUR, fareType: 'FIRST_FL', aircraft: '738' }],
    travelers: [ana],
  },
  {
    code: 'LIGERA',
    about: 'An aircraft with Altiva Light, to which coach can be upgraded',
    legs: [{ route: 'MEX-TIJ', leavesIn: 24 * HOUR, aircraft: 'JC2' }],
    travelers: [ana, luis],
  },
  {
    code: 'SINMAP',
    about: 'A small aircraft without a seat map',
    legs: [{ route: 'MEX-ZIH', leavesIn: 18 * HOUR, aircraft: 'AT7', operator: 'Q7' }],
    travelers: [ana, luis],
  },
  {
    code: 'CONEXI',
    about: 'Changes terminals at Mexico City',
    legs: [{ route: 'BJX-MEX-CUN', leavesIn: 23 * HOUR, operator: 'Q7', aircraft: 'E90' }],
    travelers: [ana],
  },
  {
    code: 'PARADA',
    about: 'The same flight lands in Guadalajara on its way',
    legs: [{ route: 'MEX-TIJ', leavesIn: 28 * HOUR, stop: 'GDL' }],
    travelers: [ana],
  },
  {
    code: 'EMPRES',
    about: 'Booked by the company Cobre Alto, which pays for a bag and the better seats',
    legs: [{ route: 'MEX-CUL', leavesIn: 20 * HOUR, fareType: 'COACH_EC', aircraft: '738' }],
    travelers: [ana],
    company: '204518',
  },
  {
    code: 'MASCOT',
    about: 'One travels with a pet in the cabin, one with a wheelchair: the counter checks them in',
    legs: [{ route: 'MEX-VER', leavesIn: 24 * HOUR }],
    travelers: [
      { ...ana, services: ['PETC'] },
      { ...luis, services: ['WCHR'] },
    ],
  },
  {
    code: 'SOLITA',
    about: 'A child who flies alone: the counter checks her in',
    legs: [{ route: 'MEX-OAX', leavesIn: 22 * HOUR }],
    travelers: [{ ...emma, services: ['UMNR'] }],
  },
  {
    code: 'DETENI',
    about: 'Check-in is interrupted for the moment',
    legs: [{ route: 'MEX-MZT', leavesIn: 20 * HOUR, special: { isCheckinHeld: true } }],
    travelers: [ana],
  },
];
