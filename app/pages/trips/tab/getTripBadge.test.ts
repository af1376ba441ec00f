import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { getTripBadge } from './getTripBadge';

const getText = (...trip: Parameters<typeof getTripBadge>) => getTripBadge(...trip)?.text;

test.each([
  ['open for check-in', 20, 'OPEN', false, 'NATIVE_CHECK_IN_AVAILABLE'],
  ['in the last minutes of check-in', 0.4, 'FINAL', false, 'NATIVE_CHECK_IN_AVAILABLE'],
  ['checked in, while others board', 0.7, 'BOARDING', true, 'NATIVE_HOME_CHECKIN_COMPLETE'],
  ['before check-in', 60, 'CLOSED_DOMESTIC_WINDOW', false, undefined],
  ['over, although the stored status says that check-in is open', -1, 'OPEN', true, undefined],
])('the badge of a trip that is %s', (_case, hours, status, isCheckedIn, text) => {
  const pnr = makeTrip({
    legs: [makeLegIn(hours, { checkinStatus: status })],
    travelers: [{ firstName: 'Ana', checkinStatus: isCheckedIn }],
  });
  expect(getText(pnr, { kind: 'paid' }, false)).toBe(text);
});

test("standby passengers check in here even for a partner's flight, and are done once they are on the list", () => {
  const textWhen = (onStandByList: boolean) => {
    const status = 'CLOSED_GROUND_HANDLING_BY_AF';
    const leg = makeLegIn(5, { checkinStatus: status, standByReservation: true, onStandByList });
    return getText(makeTrip({ legs: [leg] }), { kind: 'paid' }, false);
  };
  expect(textWhen(false)).toBe('NATIVE_CHECK_IN_AVAILABLE');
  expect(textWhen(true)).toBe('NATIVE_HOME_CHECKIN_COMPLETE');
});

test.each([
  ['with a pet', {}, ['PETC'], 'NATIVE_CKI_APP_MSG_PRETITLE_NO_CKI'],
  ['on a full standby list', { checkInRestrictedByStandbyConstraint: true }, [], undefined],
])('the badge does not offer check-in to a traveler %s', (_case, fields, ssrCodes, text) => {
  const leg = makeLegIn(5, { standByReservation: true, ...fields });
  const pnr = makeTrip({
    legs: [leg],
    travelers: [{ firstName: 'Ana', ssrRemarks: { ssrCodes } }],
  });
  expect(getText(pnr, { kind: 'paid' }, false)).toBe(text);
});

test('check-in is not complete while one of two standby passengers is not on the list', () => {
  const leg = makeLegIn(5, {
    checkinStatus: 'OPEN',
    standByReservation: true,
    onStandByList: true,
  });
  const travelers = [{ firstName: 'Ana', onStandByList: true }, { firstName: 'Luis' }];
  const pnr = makeTrip({ legs: [leg], travelers });
  expect(getText(pnr, { kind: 'paid' }, false)).toBe('NATIVE_CHECK_IN_AVAILABLE');
});

test('a canceled flight removes its own check-in badge, but not that of the return flight', () => {
  const canceledLeg = makeLegIn(5, {
    checkinStatus: 'OPEN',
    segment: { flightStatus: 'CANCELLED' },
  });
  const badge = (...legs: number[]) =>
    getText(makeTrip({ legs: [canceledLeg, ...legs] }), { kind: 'paid' }, false);
  expect([badge(), badge(30)]).toEqual([undefined, 'NATIVE_CHECK_IN_AVAILABLE']);
});

test('a trip awaits its payment only while it is held', () => {
  const pnr = makeTrip({ legs: [makeLegIn(20, { checkinStatus: 'OPEN' })] });
  expect(getText(pnr, { kind: 'held' }, false)).toBe('NATIVE_MY_TRIPS_ON_HOLD');
  // Members are also told that check-in is open.
  expect(getText(pnr, { kind: 'held' }, true)).toBe('NATIVE_MY_TRIPS_ON_HOLD_CKI');
  expect(getText(pnr, { kind: 'being-paid' }, true)).toBeUndefined();
  expect(getText(pnr, { kind: 'expired' }, true)).toBeUndefined();
});
