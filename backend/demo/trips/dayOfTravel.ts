/*
 * Plain data for demo trips on the day of travel, from hours before departure to after landing.
 * Offsets refer to departure, so whether a flight is in the air or has landed also depends on its
 * duration. These situations pass quickly, and DemoTrips renews the trips as they do.
 */
import { DAY, HOUR, MINUTE } from '../../network/clock';
import { ANA_MEMBER_NUMBER, ana, anaWithBruno, type DemoTrip, luis } from '../demoTrip';

/**
 * ENVUEL left 70 minutes ago and needs a route that takes longer than that. LLEGAD left 140
 * minutes ago, which fits a landing an hour ago if the flight takes about 80 minutes. In REGRES
 * the first leg is long over, yet the trip is not, because isOver wants all legs to have ended and
 * the return is still 15 hours away.
 */
export const tripsUnderWay: DemoTrip[] = [
  {
    code: 'ESCALA',
    about: 'Three people and an infant with a connection, checked in',
    legs: [{ route: 'MTY-MEX-CUN', leavesIn: 7 * HOUR }],
    travelers: [anaWithBruno, luis, { name: 'Rosa Rivera' }],
    checkedInLegs: 1,
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'DUOVIP',
    about: 'Checked in, with the next seat kept free',
    legs: [{ route: 'MEX-CUN', leavesIn: 9 * HOUR, aircraft: '738' }],
    travelers: [{ ...ana, services: ['NFST'] }],
    checkedInLegs: 1,
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'NEGOCI',
    about: 'Booked by a company that is not named; checked in',
    legs: [{ route: 'MEX-HMO', leavesIn: 6 * HOUR, aircraft: '738' }],
    travelers: [ana],
    company: '204519',
    checkedInLegs: 1,
  },
  {
    code: 'ABORDA',
    about: 'Checked in with priority boarding, boarding now',
    legs: [{ route: 'MEX-MTY', leavesIn: 40 * MINUTE, aircraft: 'JC2' }],
    travelers: [ana],
    checkedInLegs: 1,
    extras: ['PRI'],
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'ULTIMA',
    about: 'Last minutes of check-in, nobody is checked in',
    legs: [{ route: 'MEX-QRO', leavesIn: 23 * MINUTE }],
    travelers: [ana],
  },
  {
    code: 'TARDEE',
    about: 'Checked in, leaves late',
    legs: [{ route: 'MEX-VER', leavesIn: 5 * HOUR, plan: 'delayed' }],
    travelers: [ana],
    checkedInLegs: 1,
  },
  {
    code: 'CANCEL',
    about: 'The flight was canceled',
    legs: [{ route: 'MEX-SJD', leavesIn: 8 * HOUR, plan: 'cancelled' }],
    travelers: [ana],
  },
  {
    code: 'ENVUEL',
    about: 'In the air',
    legs: [{ route: 'MEX-TIJ', leavesIn: -70 * MINUTE }],
    travelers: [ana, luis],
    checkedInLegs: 1,
  },
  {
    code: 'LLEGAD',
    about: 'Landed an hour ago',
    legs: [{ route: 'GDL-MEX', leavesIn: -(2 * HOUR + 20 * MINUTE) }],
    travelers: [ana],
    checkedInLegs: 1,
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'REGRES',
    about: 'Halfway: the outbound flight is over, check-in for the return is open',
    legs: [
      { route: 'MEX-PVR', leavesIn: -3 * DAY },
      { route: 'PVR-MEX', leavesIn: 15 * HOUR },
    ],
    travelers: [ana, luis],
    checkedInLegs: 1,
  },
];
