/*
 * Plain data for two groups of demo trips: travelers on waiting lists, and flights where another
 * airline takes part. The `special` settings of a leg carry most of the differences, and the
 * offsets keep nearly all first flights within a day.
 */
import checkInHours from '../../../app/static/seeds/checkInHours.json';
import { DAY, HOUR } from '../../network/clock';
import { ana, type DemoTrip, luis } from '../demoTrip';

/**
 * ESPERA and LISTAS share these settings and differ in that LISTAS is checked in already.
 */
const onBothWaitingLists = { isStandBy: true, hasUpgradeList: true };

/**
 * TEMPRA adds 12 hours to the stand-by limit from the seed file, so it stays too early to check in
 * for half a day even if that limit changes.
 */
export const tripsOnWaitingLists: DemoTrip[] = [
  {
    code: 'ESPERA',
    about: 'Booked on stand-by: check-in puts the travelers on the list',
    legs: [{ route: 'MEX-TIJ', leavesIn: 9 * HOUR, special: onBothWaitingLists }],
    travelers: [ana, luis],
  },
  {
    code: 'LISTAS',
    about: 'Checked in, and waiting for a seat and for the premium cabin',
    legs: [{ route: 'MEX-GDL', leavesIn: 8 * HOUR, special: onBothWaitingLists }],
    travelers: [ana],
    checkedInLegs: 1,
  },
  {
    code: 'LLENAS',
    about: 'On stand-by, but nobody else may join the list',
    legs: [
      { route: 'MEX-MTY', leavesIn: 10 * HOUR, special: { isStandBy: true, isStandByFull: true } },
    ],
    travelers: [ana],
  },
  {
    code: 'TEMPRA',
    about: 'On stand-by, too early to check in',
    legs: [
      {
        route: 'MEX-MID',
        leavesIn: (checkInHours.standBy + 12) * HOUR,
        special: { isStandBy: true },
      },
    ],
    travelers: [ana],
  },
];

/**
 * `operator` says who flies and `handledBy` who checks in, and they vary independently: SOCIOS
 * sets both to DL, AJENOS has just an operator, and EUROPA names a different handler for each of
 * its three legs.
 */
export const tripsWithPartners: DemoTrip[] = [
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
    travelers: [ana],
  },
  {
    code: 'SOCIOS',
    about: 'Flown and checked in by Delta',
    legs: [{ route: 'MEX-ATL', leavesIn: 22 * HOUR, operator: 'DL', special: { handledBy: 'DL' } }],
    travelers: [ana],
  },
  {
    code: 'AJENOS',
    about: 'Flown by Air France, which checks in on its own web site',
    legs: [{ route: 'MEX-CDG', leavesIn: 23 * HOUR, operator: 'AF' }],
    travelers: [ana],
  },
  {
    code: 'EUROPA',
    about: 'Counters of Air France, KLM and Lufthansa check in, one a flight',
    legs: [
      { route: 'MEX-CDG', leavesIn: 20 * HOUR, special: { handledBy: 'AF' } },
      { route: 'CDG-AMS', leavesIn: 4 * DAY, special: { handledBy: 'KL' } },
      { route: 'AMS-FCO', leavesIn: 6 * DAY, special: { handledBy: 'LH' } },
    ],
    travelers: [ana, luis],
  },
];
