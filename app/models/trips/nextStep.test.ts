import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';

import {
  formatBoardingFlightGate,
  formatBoardingFlightTime,
  boardsDayBefore,
  getBoardingTime,
} from './boardingTexts';
import { makeLeg, makeLegIn, makeTrip, segmentRecord } from './fixtures';
import { canBuyAncillaries, canChangeFlight, canCheckIn, getUnusableFlights } from './legOptions';
import {
  getActiveSegment,
  getShouldBeVisibleInHome,
  getShownStatus,
  hasLanded,
} from './legProgress';
import { getNextStep, type NextStep } from './nextStep';
import { PNRUIModel } from './PNRUIModel';
import { getDescriptionToast } from './scheduleTexts';

beforeEach(() => setClock('2026-12-24T12:00:00Z'));
afterAll(() => setClock());

const checkedIn = { firstName: 'Ana', checkinStatus: true };
const waiting = { firstName: 'Leo' };

const stepOf = (
  leg = makeLegIn(20),
  { travelers = [waiting], ...trip }: Parameters<typeof makeTrip>[0] = {},
  hasStoredPasses = false,
): NextStep => getNextStep(makeTrip({ legs: [leg], travelers, ...trip }), leg, hasStoredPasses);

test.each<[string, NextStep['kind'], NextStep]>([
  ['check-in is open', 'checkIn', stepOf()],
  [
    'check-in has opened since the phone was online',
    'checkIn',
    stepOf(makeLegIn(20, { checkinStatus: 'CLOSED_DOMESTIC_WINDOW' }), {
      updatedTime: '2026-12-21T12:00:00Z',
    }),
  ],
  [
    'the phone is ahead of the airline',
    'wait',
    stepOf(makeLegIn(20, { checkinStatus: 'CLOSED_DOMESTIC_WINDOW' })),
  ],
  [
    'who stands by has to wait longer',
    'tooEarly',
    stepOf(makeLegIn(36, { standByReservation: true, closedForEarlyChk: true })),
  ],
  ['all are checked in', 'passes', stepOf(makeLegIn(20), { travelers: [checkedIn] })],
  [
    'the airport has closed check-in',
    'passes',
    stepOf(makeLegIn(0.5, { checkinStatus: 'CLOSED' }), {}, true),
  ],
  ['who comes too late has not', 'closed', stepOf(makeLegIn(0.1, { checkinStatus: 'CLOSED' }))],
  [
    'the airport hands out the passes',
    'counter',
    stepOf(makeLegIn(20), { tsaRequired: true }, true),
  ],
  [
    'only the counter can check a child in who flies alone',
    'checkIn',
    stepOf(makeLegIn(20), { travelers: [{ ...waiting, ssrRemarks: { ssrCodes: ['UMNR'] } }] }),
  ],
  [
    'the counter sees the papers of all who have tried',
    'papers',
    stepOf(makeLegIn(20), { travelers: [{ ...waiting, ineligibleReasons: ['DOCUMENTS'] }] }),
  ],
  [
    'check-in was refused for another reason',
    'checkIn',
    stepOf(makeLegIn(20), { travelers: [{ ...waiting, ineligibleReasons: ['STAFF'] }] }),
  ],
  ['a flight is yet to be confirmed', 'held', stepOf(makeLegIn(20, { checkinStatus: 'HELD' }))],
  [
    'the flight is cancelled',
    'lost',
    stepOf(makeLegIn(20, { flightStatus: 'CANCELLED' }), {}, true),
  ],
  [
    'nobody can tell a phone whether the flight is late',
    'passes',
    stepOf(makeLegIn(-0.1), { travelers: [checkedIn] }),
  ],
  ['nobody has checked in before the planned time is over', 'closed', stepOf(makeLegIn(-0.1))],
  ['the travellers have left', 'none', stepOf(makeLegIn(-1), { travelers: [checkedIn] })],
  [
    'a partner has flown them',
    'none',
    stepOf(makeLegIn(-1, { checkinStatus: 'CLOSED_NOT_OPERATED_BY_QV' })),
  ],
])('when %s, the next step is "%s"', (_case, kind, step) => expect(step.kind).toBe(kind));

test('who has yet to check in can, beside the passes of the others', () => {
  const travelers = [checkedIn, waiting];
  expect(stepOf(makeLegIn(20), { travelers })).toMatchObject({ kind: 'passes', left: ['Leo'] });
  const closed = makeLegIn(0.1, { checkinStatus: 'CLOSED' });
  expect(stepOf(closed, { travelers })).toMatchObject({ left: undefined, late: ['Leo'] });
});

test('who has yet to check in can, also where only a summary of the trip is known', () => {
  const leg = makeLegIn(20);
  const [segmentCode] = leg.getSegmentCodes();
  const passengers = ['CHECKIN', ''].map((checkinStatus) => ({
    checkinStatusPerLegs: [{ segmentCode, checkinStatus }],
  }));
  const summary = new PNRUIModel({ legs: [leg], passengers });
  expect(getNextStep(summary, leg, false)).toMatchObject({ kind: 'passes', left: [] });
});

test.each([
  ['05:05', 'ON_TIME', 'held'],
  ['05:15', 'BOARDING', 'closed'],
])(
  'a flight is being confirmed until it boards, when only the counter can still help: at %s',
  (clock, status, kind) => {
    setClock(`2026-12-24T${clock}:00-06:00`);
    const flight = { departureDateTime: '2026-12-24T05:55:00', boardingTime: '05:10' };
    const leg = makeLeg({ checkinStatus: 'HELD' }, [flight]);
    expect([getShownStatus(leg), stepOf(leg).kind]).toEqual([status, kind]);
  },
);

test('of two who stand by the second can join the list too', () => {
  const leg = makeLegIn(20, { standByReservation: true, onStandByList: true });
  const listed = { firstName: 'Ana', onStandByList: true };
  const onList = stepOf(leg, { travelers: [listed, listed] });
  expect([onList, stepOf(leg, { travelers: [listed, waiting] })].map(({ kind }) => kind)).toEqual([
    'standByList',
    'checkIn',
  ]);
  const withPass = { ...listed, checkinStatus: true };
  expect(stepOf(leg, { travelers: [withPass, waiting] })).toMatchObject({ left: ['Leo'] });
});

test('the pass for the first flight stays when only the second one is cancelled', () => {
  const cancel = (...cancelled: boolean[]) => {
    const flights = cancelled.map((isCancelled, place) => ({
      departureDateTime: `2026-12-24T${place === 0 ? '08' : '11'}:30:00`,
      ...(isCancelled && { flightStatus: 'CANCELLED' }),
    }));
    return stepOf(makeLeg({}, flights), { travelers: [checkedIn] });
  };
  expect(cancel(false, true)).toEqual({ kind: 'lost', hasPasses: true });
  expect(cancel(true, false)).toEqual({ kind: 'lost', hasPasses: false });
});

test.each([
  ['with time to change', 'CUN', '11:30', undefined],
  ['with no time to reach the next one', 'CUN', '11:40', 'missed'],
  ['before the way over the bridge', 'TJX', '12:30', undefined],
])('a first flight that lands late, %s', (_case, to, landsAt, reason) => {
  const leg = makeLeg({}, [
    {
      departureAirport: 'GDL',
      arrivalAirport: 'MEX',
      estimatedArrivalTime: `2026-12-24T${landsAt}:00`,
      layoverToNextSegmentsInMinutes: 120,
    },
    {
      departureAirport: 'MEX',
      arrivalAirport: to,
      departureDateTime: '2026-12-24T12:00:00',
      arrivalDateTime: '2026-12-24T14:00:00',
    },
  ]);
  const pnr = makeTrip({ legs: [leg] });
  expect(getUnusableFlights(pnr)?.reason).toBe(reason);
  // First they choose another flight.
  expect(canCheckIn(pnr, leg)).toBe(!reason);
});

test.each([
  ['in the air, as the next flight leaves', '2026-12-24T18:05:00Z', 'FLOWN', true],
  ['where that one left without them', '2026-12-24T18:40:00Z', 'ARRIVED', false],
  ['there the day after', '2026-12-25T18:40:00Z', 'ARRIVED', false],
])('who misses a connection chooses another flight, %s', (_case, time, status, hasPasses) => {
  setClock(time);
  const first = { departureAirport: 'GDL', arrivalAirport: 'MEX', flightStatus: 'DELAYED' };
  const leg = makeLeg({}, [
    {
      ...first,
      estimatedDepartureTime: '2026-12-24T10:45:00',
      estimatedArrivalTime: '2026-12-24T12:15:00',
      layoverToNextSegmentsInMinutes: 120,
    },
    { departureDateTime: '2026-12-24T12:00:00', arrivalDateTime: '2026-12-24T14:00:00' },
  ]);
  const pnr = makeTrip({ legs: [leg], travelers: [checkedIn] });
  expect(getUnusableFlights(pnr)?.flights).toEqual([leg.segments[1]]);
  expect(getShownStatus(leg, getActiveSegment(leg))).toBe(status);
  expect(stepOf(leg, { travelers: [checkedIn] })).toEqual({ kind: 'lost', hasPasses });
  expect([hasLanded(leg), getShouldBeVisibleInHome(pnr, leg)]).toEqual([false, true]);
});

test.each([5, -1, -30])(
  'a leg that the airline cancels as a whole, %s hours before it was to leave',
  (hours) => {
    const segment = { fareFamily: 'BASIC' };
    const leg = makeLegIn(hours, { flightStatus: 'CANCELLED', segment });
    const pnr = makeTrip({ legs: [leg] });
    expect(getUnusableFlights(pnr)?.flights).toEqual(leg.segments);
    expect([canCheckIn(pnr, leg), canBuyAncillaries(leg), canChangeFlight(pnr, leg)]).toEqual([
      false,
      false,
      true,
    ]);
    expect([hasLanded(leg), getShouldBeVisibleInHome(pnr, leg)]).toEqual([false, true]);
  },
);

test('check-in goes on while somebody walks over the bridge to the flight', () => {
  const walk = { departureAirport: 'TJX', arrivalAirport: 'TIJ' };
  const leg = makeLeg({}, [
    { ...walk, departureDateTime: '2026-12-24T05:30:00', flightStatus: 'ARRIVED' },
    { departureAirport: 'TIJ', departureDateTime: '2026-12-24T08:30:00', flightStatus: 'ON_TIME' },
  ]);
  expect(stepOf(leg).kind).toBe('checkIn');
});

test('only the way that has other times is to be accepted', () => {
  jest.spyOn(TranslateManager, 'get').mockImplementation((key) => key);
  const toLegs = (statuses: string[], hours = 90) =>
    statuses.map((segmentStatus) => makeLegIn(hours, { segment: { segmentStatus } }));
  const describe = (...statuses: string[]) => getDescriptionToast({ allLegs: toLegs(statuses) });
  expect(describe('HK', 'HK')).toBeUndefined();
  expect(describe('SC', 'HK')).toBe('NATIVE_TOAST_DESCRIPTION_THREE');
  expect(describe('HK', 'SC')).toBe('NATIVE_TOAST_DESCRIPTION_FOUR');
  expect(describe('SC', 'SC')).toBe('NATIVE_TOAST_DESCRIPTION_ONE');
  const allLegs = [...toLegs(['SC'], -5), ...toLegs(['HK'])];
  expect(getDescriptionToast({ allLegs })).toBeUndefined();
});

test('check-in that is not open yet is waited for, and a partner has its own', () => {
  const own = makeLegIn(72, { checkinStatus: 'CLOSED_DOMESTIC_WINDOW' });
  expect(stepOf(own).kind).toBe('wait');
  const partner = makeLegIn(72, { checkinStatus: 'CLOSED_NOT_OPERATED_BY_QV' });
  expect(stepOf(partner)).toMatchObject({ kind: 'partner', canCheckIn: false });
});

test('a pass is needed until the last flight of a leg has left', () => {
  const [first, second] = [
    segmentRecord({
      departureDateTime: '2026-12-24T04:00:00',
      arrivalDateTime: '2026-12-24T05:30:00',
    }),
    segmentRecord({
      departureDateTime: '2026-12-24T07:30:00',
      arrivalDateTime: '2026-12-24T09:00:00',
    }),
  ];
  expect(stepOf(makeLeg({}, [first, second]), { travelers: [checkedIn] }).kind).toBe('passes');
  setClock('2026-12-24T14:00:00Z');
  expect(stepOf(makeLeg({}, [first, second]), { travelers: [checkedIn] }).kind).toBe('none');
});

test.each([
  ['GDL', 'TIJ', 'passes'],
  ['TIJ', 'GDL', 'none'],
])(
  'the bridge at Tijuana asks for the boarding pass too: landed from %s in %s',
  (from, to, kind) => {
    const ancillaryClass = 'PaidTravelerAncillary';
    const stepAfter = (hours: number) => {
      const leg = makeLegIn(-2 - hours, { from, to });
      const bridge = {
        type: '029',
        qrcode: 'ZIV',
        quantity: 1,
        legCode: leg.legCode,
        ancillaryClass,
      };
      const ancillaries = { items: [bridge] };
      return stepOf(leg, { travelers: [{ ...checkedIn, ancillaries }] }).kind;
    };
    expect([stepAfter(1.5), stepAfter(2.5)]).toEqual([kind, 'none']);
  },
);

test('who is still in the air when they were to have walked over the bridge has not arrived', () => {
  const flight = {
    arrivalAirport: 'TIJ',
    departureDateTime: '2026-12-24T03:00:00',
    estimatedDepartureTime: '2026-12-24T04:30:00',
    arrivalDateTime: '2026-12-24T04:45:00',
    estimatedArrivalTime: '2026-12-24T06:15:00',
    flightStatus: 'FLOWN',
    segmentStatus: 'SC',
  };
  const walk = {
    departureAirport: 'TIJ',
    arrivalAirport: 'TJX',
    departureDateTime: '2026-12-24T05:25:00',
    arrivalDateTime: '2026-12-24T05:55:00',
    flightStatus: 'ARRIVED',
  };
  const leg = makeLeg({}, [flight, walk]);
  expect([hasLanded(leg), canChangeFlight(makeTrip({ legs: [leg] }), leg)]).toEqual([false, false]);
});

test.each([
  ['6:45AM', '06:45', '6:45 am'],
  ['6:45pm', '18:45', '6:45 pm'],
  ['11:05pm', '23:05', '11:05 pm'],
  ['12:15am', '00:15', '12:15 am'],
  ['12:15pm', '12:15', '12:15 pm'],
  ['18:45', '18:45', '6:45 pm'],
  ['', '', ''],
  ['soon', 'soon', 'soon'],
])('boarding at "%s" reads %s, and %s in the USA', (time, usual, american) => {
  expect([formatBoardingFlightTime(time), formatBoardingFlightTime(time, 'us')]).toEqual([
    usual,
    american,
  ]);
});

test('a gate is told once it is known, and boarding moves with a late flight', () => {
  expect([' TBD ', 'GATE', null, 'A12 '].map(formatBoardingFlightGate)).toEqual([
    '-',
    '-',
    '-',
    'A12',
  ]);
  const [flight] = makeLeg({}, [{ estimatedDepartureTime: '2026-12-24T09:15:00' }]).segments;
  expect(getBoardingTime(flight!)).toBe('08:45');
});

test.each([
  ['2026-12-24T00:25:00', '11:40PM', true],
  ['2026-12-24T00:20:00', undefined, true],
  ['2026-12-24T00:55:00', '12:10AM', false],
  ['2026-12-24T12:25:00', '11:40AM', false],
  ['2026-12-24T23:50:00', '11:05PM', false],
])(
  'who leaves at %s and boards at %s does so on the day before: %s',
  (leaves, boards, isBefore) => {
    const times = { estimatedDepartureTime: leaves, boardingTime: boards };
    expect(boardsDayBefore(makeLeg({}, [times]).segments[0]!)).toBe(isBefore);
  },
);

test.each([
  ['06:40', '05:55', 'BOARDING'],
  ['06:40', undefined, 'ON_TIME'],
  ['06:25', undefined, 'BOARDING'],
])('at 06:00, a flight at %s that boards at %s is %s', (leaves, boardingTime, status) => {
  const departure = `2026-12-24T${leaves}:00`;
  const flight = { departureDateTime: departure, estimatedDepartureTime: departure, boardingTime };
  expect(getShownStatus(makeLeg({}, [flight]))).toBe(status);
});
