import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';

import {
  formatBoardingFlightGate,
  formatBoardingFlightTime,
  boardsDayBefore,
  getBoardingTime,
} from './boardingTexts';
import { makeCart, makeLeg, makeLegIn, makeTrip, segmentRecord } from './fixtures';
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
const notCheckedIn = { firstName: 'Leo' };

const getStep = (
  leg = makeLegIn(20),
  { travelers = [notCheckedIn], ...trip }: Parameters<typeof makeTrip>[0] = {},
  hasStoredPasses = false,
): NextStep => getNextStep(makeTrip({ legs: [leg], travelers, ...trip }), leg, hasStoredPasses);

test.each<[string, NextStep['kind'], NextStep]>([
  ['check-in is open', 'checkIn', getStep()],
  [
    'check-in has opened since the phone was online',
    'checkIn',
    getStep(makeLegIn(20, { checkinStatus: 'CLOSED_DOMESTIC_WINDOW' }), {
      updatedTime: '2026-12-21T12:00:00Z',
    }),
  ],
  [
    'check-in should be open, but the server has just said that it is not',
    'wait',
    getStep(makeLegIn(20, { checkinStatus: 'CLOSED_DOMESTIC_WINDOW' })),
  ],
  [
    'standby travelers have to wait longer',
    'standbyTooEarly',
    getStep(makeLegIn(36, { standByReservation: true, closedForEarlyChk: true })),
  ],
  [
    'the standby list is full',
    'standByListFull',
    getStep(
      makeLegIn(20, { standByReservation: true, checkInRestrictedByStandbyConstraint: true }),
    ),
  ],
  ['all are checked in', 'passes', getStep(makeLegIn(20), { travelers: [checkedIn] })],
  [
    'check-in has closed and the device has passes',
    'passes',
    getStep(makeLegIn(0.5, { checkinStatus: 'CLOSED' }), {}, true),
  ],
  [
    'check-in has closed and no traveler has a pass',
    'tooLate',
    getStep(makeLegIn(0.1, { checkinStatus: 'CLOSED' })),
  ],
  [
    'the airport hands out the passes',
    'passesAtCounter',
    getStep(makeLegIn(20), { tsaRequired: true }, true),
  ],
  [
    'only the counter can check in an unaccompanied child',
    'checkInAtCounter',
    getStep(makeLegIn(20), {
      travelers: [{ ...notCheckedIn, ssrRemarks: { ssrCodes: ['UMNR'] } }],
    }),
  ],
  [
    'the counter has to see the documents of all travelers',
    'showDocuments',
    getStep(makeLegIn(20), { travelers: [{ ...notCheckedIn, ineligibleReasons: ['DOCUMENTS'] }] }),
  ],
  [
    'the counter has to see the documents of one traveler and the pet of another',
    'showDocuments',
    getStep(makeLegIn(20), {
      travelers: [
        { ...notCheckedIn, ineligibleReasons: ['DOCUMENTS'] },
        { firstName: 'Emma', ssrRemarks: { ssrCodes: ['PETC'] } },
      ],
    }),
  ],
  [
    'check-in was refused for another reason',
    'checkIn',
    getStep(makeLegIn(20), { travelers: [{ ...notCheckedIn, ineligibleReasons: ['STAFF'] }] }),
  ],
  [
    'a flight is yet to be confirmed',
    'unconfirmed',
    getStep(makeLegIn(20, { checkinStatus: 'HELD' })),
  ],
  [
    'the flight is canceled',
    'rebook',
    getStep(makeLegIn(20, { flightStatus: 'CANCELLED' }), {}, true),
  ],
  [
    'the flight should have just left, but may be late',
    'passes',
    getStep(makeLegIn(-0.1), { travelers: [checkedIn] }),
  ],
  [
    'the flight should have just left, and no traveler is checked in',
    'tooLate',
    getStep(makeLegIn(-0.1)),
  ],
  ['the flight has left', 'none', getStep(makeLegIn(-1), { travelers: [checkedIn] })],
  [
    'the flight of a partner airline has left',
    'none',
    getStep(makeLegIn(-1, { checkinStatus: 'CLOSED_NOT_OPERATED_BY_QV' })),
  ],
])('when %s, the next step is "%s"', (_case, kind, step) => expect(step.kind).toBe(kind));

test('names the travelers who can still check in, here or at the counter, beside the passes of the others', () => {
  const travelers = [checkedIn, notCheckedIn];
  expect(getStep(makeLegIn(20), { travelers })).toMatchObject({
    kind: 'passes',
    remaining: ['Leo'],
  });
  const closed = makeLegIn(0.1, { checkinStatus: 'CLOSED' });
  expect(getStep(closed, { travelers })).toMatchObject({
    remaining: undefined,
    atCounter: ['Leo'],
  });
  const withPet = { firstName: 'Emma', ssrRemarks: { ssrCodes: ['PETC'] } };
  expect(getStep(makeLegIn(20), { travelers: [...travelers, withPet] })).toMatchObject({
    remaining: ['Leo'],
    atCounter: ['Emma'],
  });
});

test('offers only the passes to travelers who checked in elsewhere, and whom the server no longer sends', () => {
  const leg = makeLegIn(20);
  const carts = [makeCart([notCheckedIn], { legCode: leg.legCode, numTravelers: 0 })];
  expect(getStep(leg, { carts }, true)).toMatchObject({ kind: 'passes', remaining: undefined });
});

test('offers check-in beside the passes even if only a summary of the trip is known', () => {
  const leg = makeLegIn(20);
  const [segmentCode] = leg.getSegmentCodes();
  const passengers = ['CHECKIN', ''].map((checkinStatus) => ({
    checkinStatusPerLegs: [{ segmentCode, checkinStatus }],
  }));
  const summary = new PNRUIModel({ legs: [leg], passengers });
  expect(getNextStep(summary, leg, false)).toMatchObject({ kind: 'passes', remaining: [] });
});

test.each([
  ['05:05', 'ON_TIME', 'unconfirmed'],
  ['05:15', 'BOARDING', 'tooLate'],
])(
  'at %s, an unconfirmed flight has the status %s and the next step "%s"',
  (clock, status, kind) => {
    setClock(`2026-12-24T${clock}:00-06:00`);
    const flight = { departureDateTime: '2026-12-24T05:55:00', boardingTime: '05:10' };
    const leg = makeLeg({ checkinStatus: 'HELD' }, [flight]);
    expect([getShownStatus(leg), getStep(leg).kind]).toEqual([status, kind]);
  },
);

test('a second standby traveler can still join the standby list', () => {
  const leg = makeLegIn(20, { standByReservation: true, onStandByList: true });
  const listed = { firstName: 'Ana', onStandByList: true };
  const onList = getStep(leg, { travelers: [listed, listed] });
  expect(
    [onList, getStep(leg, { travelers: [listed, notCheckedIn] })].map(({ kind }) => kind),
  ).toEqual(['standByList', 'checkIn']);
  const withPass = { ...listed, checkinStatus: true };
  expect(getStep(leg, { travelers: [withPass, notCheckedIn] })).toMatchObject({
    remaining: ['Leo'],
  });
});

test('keeps the pass for the first flight when only the second one is canceled', () => {
  const cancel = (...cancelled: boolean[]) => {
    const flights = cancelled.map((isCancelled, index) => ({
      departureDateTime: `2026-12-24T${index === 0 ? '08' : '11'}:30:00`,
      ...(isCancelled && { flightStatus: 'CANCELLED' }),
    }));
    return getStep(makeLeg({}, flights), { travelers: [checkedIn] });
  };
  expect(cancel(false, true)).toEqual({ kind: 'rebook', hasPasses: true });
  expect(cancel(true, false)).toEqual({ kind: 'rebook', hasPasses: false });
});

test.each([
  ['with time to change', 'CUN', '11:30', undefined],
  ['with too little time to change', 'CUN', '11:40', 'missed'],
  ['before a walk across the border bridge', 'TJX', '12:30', undefined],
])('a first flight that lands late %s', (_case, to, landsAt, reason) => {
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
  // Travelers who miss a flight have to select another one before they check in.
  expect(canCheckIn(pnr, leg)).toBe(!reason);
});

test.each([
  ['while still in the air', '2026-12-24T18:05:00Z', 'FLOWN', true],
  ['after landing', '2026-12-24T18:40:00Z', 'ARRIVED', false],
  ['on the next day', '2026-12-25T18:40:00Z', 'ARRIVED', false],
])(
  'a traveler who misses a connection selects another flight %s',
  (_case, time, status, hasPasses) => {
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
    expect(getStep(leg, { travelers: [checkedIn] })).toEqual({ kind: 'rebook', hasPasses });
    expect([hasLanded(leg), getShouldBeVisibleInHome(pnr, leg)]).toEqual([false, true]);
  },
);

test.each([5, -1, -30])(
  'a leg that was canceled as a whole can be changed %s hours before its departure',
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

test('check-in stays open while the traveler walks across the border bridge to the flight', () => {
  const walk = { departureAirport: 'TJX', arrivalAirport: 'TIJ' };
  const leg = makeLeg({}, [
    { ...walk, departureDateTime: '2026-12-24T05:30:00', flightStatus: 'ARRIVED' },
    { departureAirport: 'TIJ', departureDateTime: '2026-12-24T08:30:00', flightStatus: 'ON_TIME' },
  ]);
  expect(getStep(leg).kind).toBe('checkIn');
});

test('the notice of a schedule change names only the leg that has changed', () => {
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

test('travelers wait for check-in to open, or check in with the partner airline', () => {
  const norvaneLeg = makeLegIn(72, { checkinStatus: 'CLOSED_DOMESTIC_WINDOW' });
  expect(getStep(norvaneLeg).kind).toBe('wait');
  const checkinStatus = 'CLOSED_NOT_OPERATED_BY_QV';
  const partner = makeLegIn(72, { checkinStatus });
  expect(getStep(partner)).toMatchObject({ kind: 'partner', canCheckIn: false });
  const atConnection = makeLeg({ checkinStatus }, [
    { departureDateTime: '2026-12-24T03:00:00', arrivalDateTime: '2026-12-24T05:00:00' },
    { departureDateTime: '2026-12-24T08:00:00' },
  ]);
  expect(getStep(atConnection).kind).toBe('none');
});

test('travelers need their passes until the last flight of the leg has left', () => {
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
  expect(getStep(makeLeg({}, [first, second]), { travelers: [checkedIn] }).kind).toBe('passes');
  setClock('2026-12-24T14:00:00Z');
  expect(getStep(makeLeg({}, [first, second]), { travelers: [checkedIn] }).kind).toBe('none');
});

test.each([
  ['GDL', 'TIJ', 'passes'],
  ['TIJ', 'GDL', 'none'],
])('after a flight from %s to %s, the next step at the border bridge is "%s"', (from, to, kind) => {
  const ancillaryClass = 'PaidTravelerAncillary';
  const getStepAfterLanding = (hours: number) => {
    const leg = makeLegIn(-2 - hours, { from, to });
    const bridge = {
      type: '029',
      qrcode: 'ZIV',
      quantity: 1,
      legCode: leg.legCode,
      ancillaryClass,
    };
    const ancillaries = { items: [bridge] };
    return getStep(leg, { travelers: [{ ...checkedIn, ancillaries }] }).kind;
  };
  expect([getStepAfterLanding(1.5), getStepAfterLanding(2.5)]).toEqual([kind, 'none']);
});

test('a traveler who is still in the air has not arrived, even if the walk across the border bridge should be over', () => {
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
])(
  'formats the boarding time "%s" as "%s", and as "%s" in the United States',
  (time, usual, american) => {
    expect([formatBoardingFlightTime(time), formatBoardingFlightTime(time, 'us')]).toEqual([
      usual,
      american,
    ]);
  },
);

test('shows the gate once it is known, and a later boarding time for a late flight', () => {
  expect([' TBD ', 'GATE', null, 'A12 '].map(formatBoardingFlightGate)).toEqual([
    '-',
    '-',
    '-',
    'A12',
  ]);
  const [flight] = makeLeg({}, [{ estimatedDepartureTime: '2026-12-24T09:15:00' }]).segments;
  expect(getBoardingTime(flight!)).toBe('08:45');
});

test('a flight with a long delay does not board at the time that was planned', () => {
  setClock('2026-12-24T08:00:00-06:00');
  const times = { boardingTime: '07:45', estimatedDepartureTime: '2026-12-24T11:30:00' };
  const leg = makeLeg({}, [times]);
  expect([getBoardingTime(leg.segments[0]!), getShownStatus(leg)]).toEqual(['11:00', 'ON_TIME']);
});

test.each([
  ['2026-12-24T00:25:00', '11:40PM', true],
  ['2026-12-24T00:20:00', undefined, true],
  ['2026-12-24T00:55:00', '12:10AM', false],
  ['2026-12-24T12:25:00', '11:40AM', false],
  ['2026-12-24T23:50:00', '11:05PM', false],
])(
  'a flight that leaves at %s and boards at %s boards on the day before: %s',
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
