import { clockOf, makeLeg, makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { now } from '#/platform/clock';

import { getTripBadges } from './getTripBadges';

const textsOf = (...trip: Parameters<typeof getTripBadges>) =>
  getTripBadges(...trip).map(({ text }) => text);

test.each([
  ['open', 20, 'OPEN', false, ['NATIVE_CHECK_IN_AVAILABLE']],
  ['in its last minutes', 0.4, 'FINAL', false, ['NATIVE_CHECK_IN_AVAILABLE']],
  ['done, while the others board', 0.7, 'BOARDING', true, ['NATIVE_HOME_CHECKIN_COMPLETE']],
  ['yet to open', 60, 'CLOSED_DOMESTIC_WINDOW', false, []],
  ['over, although the last news said it was open', -1, 'OPEN', true, []],
])('a trip whose check-in is %s', (_case, hours, status, isCheckedIn, texts) => {
  const pnr = makeTrip({
    legs: [makeLegIn(hours, { checkinStatus: status })],
    travelers: [{ firstName: 'Ana', checkinStatus: isCheckedIn }],
  });
  expect(textsOf(pnr, { kind: 'paid' }, false)).toEqual(texts);
});

test('who stands by for a seat checks in here also for a flight of a partner, and is done once on the list', () => {
  const textOf = (onStandByList: boolean) => {
    const status = 'CLOSED_GROUND_HANDLING_BY_AF';
    const leg = makeLegIn(5, { checkinStatus: status, standByReservation: true, onStandByList });
    return textsOf(makeTrip({ legs: [leg] }), { kind: 'paid' }, false);
  };
  expect(textOf(false)).toEqual(['NATIVE_CHECK_IN_AVAILABLE']);
  expect(textOf(true)).toEqual(['NATIVE_HOME_CHECKIN_COMPLETE']);
});

test('a check-in is not done as long as one of two who stand by is missing on the list', () => {
  const leg = makeLegIn(5, {
    checkinStatus: 'OPEN',
    standByReservation: true,
    onStandByList: true,
  });
  const travelers = [{ firstName: 'Ana', onStandByList: true }, { firstName: 'Luis' }];
  const pnr = makeTrip({ legs: [leg], travelers });
  expect(textsOf(pnr, { kind: 'paid' }, false)).toEqual(['NATIVE_CHECK_IN_AVAILABLE']);
});

test('a late flight is told beside its check-in', () => {
  const leg = makeLegIn(3, { checkinStatus: 'OPEN', flightStatus: 'DELAYED' });
  const pnr = makeTrip({ legs: [leg], travelers: [{ firstName: 'Ana', checkinStatus: true }] });
  expect(textsOf(pnr, { kind: 'paid' }, false)).toEqual([
    'TRANSACT_FS_DELAYED',
    'NATIVE_HOME_CHECKIN_COMPLETE',
  ]);
});

test('a second flight that is late is told too', () => {
  const flights = ['ON_TIME', 'DELAYED'].map((flightStatus, place) => ({
    flightStatus,
    departureDateTime: clockOf(now().toISOString(), 180 * (place + 1), -6 * 3600),
  }));
  const pnr = makeTrip({ legs: [makeLeg({ checkinStatus: 'CLOSED' }, flights)] });
  expect(textsOf(pnr, { kind: 'paid' }, false)).toEqual(['TRANSACT_FS_DELAYED']);
});

test('a cancelled flight takes its own check-in away, and not that of the way back', () => {
  const out = makeLegIn(5, { checkinStatus: 'OPEN', segment: { flightStatus: 'CANCELLED' } });
  const badges = (...legs: number[]) =>
    textsOf(makeTrip({ legs: [out, ...legs] }), { kind: 'paid' }, false);
  expect(badges()).toEqual(['TRANSACT_FS_CANCELLED']);
  expect(badges(30)).toEqual(['TRANSACT_FS_CANCELLED', 'NATIVE_CHECK_IN_AVAILABLE']);
});

test('a trip waits for its payment only as long as it is held', () => {
  const pnr = makeTrip({ legs: [makeLegIn(20, { checkinStatus: 'OPEN' })] });
  expect(textsOf(pnr, { kind: 'held' }, false)).toEqual(['NATIVE_MY_TRIPS_ON_HOLD']);
  // Who is signed in hears that check-in is open, too.
  expect(textsOf(pnr, { kind: 'held' }, true)).toEqual(['NATIVE_MY_TRIPS_ON_HOLD_CKI']);
  expect(textsOf(pnr, { kind: 'being-paid' }, true)).toEqual([]);
  expect(textsOf(pnr, { kind: 'lapsed' }, true)).toEqual([]);
});
