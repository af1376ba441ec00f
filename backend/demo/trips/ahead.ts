/*
 * Plain data for demo trips with time left before departure, in two lists: those that are booked,
 * and those that still wait for payment. The offsets decide what a trip can show, so a departure
 * moved closer may open check-in and spoil the case that `about` describes.
 */
import checkInHours from '../../../app/static/seeds/checkInHours.json';
import { DAY, HOUR, MINUTE } from '../../network/clock';
import { ANA_MEMBER_NUMBER, ana, type DemoTrip, luis } from '../demoTrip';

/**
 * PRONTO is tied to the check-in hours from the seed file instead of a fixed offset, so it follows
 * when they change: with a value of 48 the flight would leave in 48.5 hours, and check-in opens
 * after 30 minutes. Its reset delay of 15 minutes then leaves the trip in place with check-in
 * open, where DemoTrips would otherwise replace it as soon as the status changed.
 */
export const tripsAhead: DemoTrip[] = [
  {
    code: 'CAMBIA',
    about: 'Three weeks ahead: seats, bags, upgrades and dates can be changed',
    legs: [
      { route: 'MEX-MAD', leavesIn: 21 * DAY, aircraft: '789' },
      { route: 'MAD-MEX', leavesIn: 33 * DAY, aircraft: '788' },
    ],
    travelers: [ana, luis],
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'SEMANA',
    about: 'In five days, at home and back: extras can be added, check-in is still closed',
    legs: [
      { route: 'MEX-MTY', leavesIn: 5 * DAY, aircraft: '738' },
      { route: 'MTY-MEX', leavesIn: 7 * DAY, aircraft: 'JC2' },
    ],
    travelers: [ana, luis],
  },
  {
    code: 'ENLACE',
    about: 'In nine days, three people with a connection: seats can be changed',
    legs: [{ route: 'MTY-MEX-CUN', leavesIn: 9 * DAY }],
    travelers: [ana, luis, { name: 'Rosa Rivera' }],
  },
  {
    code: 'MEJORA',
    about:
      'In four days, three people with a connection on a Basic fare: a seat in front brings all a better fare',
    legs: [{ route: 'MTY-MEX-CUN', leavesIn: 4 * DAY, fareType: 'COACH_EC' }],
    travelers: [ana, luis, { name: 'Rosa Rivera' }],
  },
  {
    code: 'PRONTO',
    about: 'Check-in opens in half an hour',
    legs: [{ route: 'MEX-GDL', leavesIn: checkInHours.home * HOUR + 30 * MINUTE }],
    travelers: [ana],
    resetDelayMs: 15 * MINUTE,
  },
  {
    code: 'NUEVOH',
    about: 'The airline moved the flight; the new time can be accepted',
    legs: [{ route: 'MEX-PVR', leavesIn: 12 * DAY, special: { movedBy: 50 * MINUTE } }],
    travelers: [ana],
  },
];

/**
 * Two kinds of hold appear here, ON_HOLD and ON_HOLD_FARELOCK, each with a near and a distant
 * departure. NOPAGA is the special case: its flights are 12 and 22 hours away, and the plan
 * cancels just the second, so an unpaid trip meets a cancellation.
 */
export const holds: DemoTrip[] = [
  {
    code: 'APARTA',
    about: 'Reserved, not yet paid',
    legs: [{ route: 'MEX-OAX', leavesIn: 30 * DAY }],
    travelers: [ana],
    status: 'ON_HOLD',
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'PORPAG',
    about: 'Reserved, not yet paid, and leaves in five days',
    legs: [{ route: 'MEX-TAM', leavesIn: 5 * DAY }],
    travelers: [ana, luis],
    status: 'ON_HOLD',
  },
  {
    code: 'TARIFA',
    about: 'Fare locked, not yet paid',
    legs: [
      { route: 'MEX-LIM', leavesIn: 45 * DAY },
      { route: 'LIM-MEX', leavesIn: 52 * DAY },
    ],
    travelers: [ana, luis],
    status: 'ON_HOLD_FARELOCK',
  },
  {
    code: 'FIJADA',
    about: 'Fare locked and a bag added, not yet paid, and leaves in six days',
    legs: [{ route: 'MEX-ACA', leavesIn: 6 * DAY }],
    travelers: [ana],
    extras: ['0CD'],
    status: 'ON_HOLD_FARELOCK',
    member: ANA_MEMBER_NUMBER,
  },
  {
    code: 'DOLARS',
    about: 'Reserved in the storefront of the USA, to be paid on the web site',
    legs: [{ route: 'LAX-MEX', leavesIn: 28 * DAY }],
    travelers: [ana],
    status: 'ON_HOLD',
    store: 'us',
  },
  {
    code: 'NOPAGA',
    about: 'Reserved, not yet paid, and the way back was canceled',
    legs: [
      { route: 'MEX-ZIH', leavesIn: 12 * HOUR },
      { route: 'ZIH-MEX', leavesIn: 22 * HOUR, plan: 'cancelled' },
    ],
    travelers: [ana],
    status: 'ON_HOLD',
  },
];
