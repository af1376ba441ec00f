import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { getTripBadge } from './getTripBadge';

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
  expect(getTripBadge(pnr, { isPaid: true })?.text).toBe(text);
});

test('a trip waits for its payment only as long as it is held', () => {
  const pnr = makeTrip({ legs: [makeLegIn(100)] });
  const textOf = (hoursToExpire: number | null) =>
    getTripBadge(pnr, { isPaid: false, hoursToExpire })?.text;
  expect(textOf(2)).toBe('NATIVE_MY_TRIPS_ON_HOLD');
  expect(textOf(null)).toBe('NATIVE_MY_TRIPS_ON_HOLD');
  expect(textOf(-1)).toBeUndefined();
});
