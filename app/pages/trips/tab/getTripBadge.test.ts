import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { getTripBadge } from './getTripBadge';

const textOf = (...trip: Parameters<typeof getTripBadge>) => getTripBadge(...trip)?.text;

test.each([
  ['open', 20, 'OPEN', false, 'NATIVE_CHECK_IN_AVAILABLE'],
  ['in its last minutes', 0.4, 'FINAL', false, 'NATIVE_CHECK_IN_AVAILABLE'],
  ['done, while the others board', 0.7, 'BOARDING', true, 'NATIVE_HOME_CHECKIN_COMPLETE'],
  ['yet to open', 60, 'CLOSED_DOMESTIC_WINDOW', false, undefined],
  ['over, although the last news said it was open', -1, 'OPEN', true, undefined],
])('a trip whose check-in is %s', (_case, hours, status, isCheckedIn, text) => {
  const pnr = makeTrip({
    legs: [makeLegIn(hours, { checkinStatus: status })],
    travelers: [{ firstName: 'Ana', checkinStatus: isCheckedIn }],
  });
  expect(textOf(pnr, { kind: 'paid' }, false)).toBe(text);
});

test('who stands by for a seat checks in here also for a flight of a partner, and is done once on the list', () => {
  const textWhen = (onStandByList: boolean) => {
    const status = 'CLOSED_GROUND_HANDLING_BY_AF';
    const leg = makeLegIn(5, { checkinStatus: status, standByReservation: true, onStandByList });
    return textOf(makeTrip({ legs: [leg] }), { kind: 'paid' }, false);
  };
  expect(textWhen(false)).toBe('NATIVE_CHECK_IN_AVAILABLE');
  expect(textWhen(true)).toBe('NATIVE_HOME_CHECKIN_COMPLETE');
});

test('a check-in is not done as long as one of two who stand by is missing on the list', () => {
  const leg = makeLegIn(5, {
    checkinStatus: 'OPEN',
    standByReservation: true,
    onStandByList: true,
  });
  const travelers = [{ firstName: 'Ana', onStandByList: true }, { firstName: 'Luis' }];
  const pnr = makeTrip({ legs: [leg], travelers });
  expect(textOf(pnr, { kind: 'paid' }, false)).toBe('NATIVE_CHECK_IN_AVAILABLE');
});

test('a cancelled flight takes its own check-in away, and not that of the way back', () => {
  const out = makeLegIn(5, { checkinStatus: 'OPEN', segment: { flightStatus: 'CANCELLED' } });
  const badge = (...legs: number[]) =>
    textOf(makeTrip({ legs: [out, ...legs] }), { kind: 'paid' }, false);
  expect([badge(), badge(30)]).toEqual([undefined, 'NATIVE_CHECK_IN_AVAILABLE']);
});

test('a trip waits for its payment only as long as it is held', () => {
  const pnr = makeTrip({ legs: [makeLegIn(20, { checkinStatus: 'OPEN' })] });
  expect(textOf(pnr, { kind: 'held' }, false)).toBe('NATIVE_MY_TRIPS_ON_HOLD');
  // Who is signed in hears that check-in is open, too.
  expect(textOf(pnr, { kind: 'held' }, true)).toBe('NATIVE_MY_TRIPS_ON_HOLD_CKI');
  expect(textOf(pnr, { kind: 'being-paid' }, true)).toBeUndefined();
  expect(textOf(pnr, { kind: 'lapsed' }, true)).toBeUndefined();
});
