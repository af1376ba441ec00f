import { BaseModel } from '#/models/base/BaseModel';
import { mergeReservation } from '#/models/trips/mergeReservation';
import { readHold } from '#/models/trips/onHold';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { setClock } from '#/platform/clock';

import { derivePurchaseStatus } from './purchaseStatus';

beforeEach(() => setClock('2026-12-22T12:00:00Z'));
afterEach(() => setClock());

const read = (hoursToExpire: number) =>
  new PNRUIModel({ pnrCode: 'APARTA', ...readHold(new BaseModel({ hoursToExpire })) });

const createHold = (hold = {}) => ({ status: 'ON_HOLD', isCanceled: false, ...hold });

const after = (hold: PNRUIModel, moment: string) => {
  setClock(moment);
  const { hoursToExpire, hoursReadAt } = hold;
  const status = derivePurchaseStatus({ reservation: createHold({ hoursToExpire, hoursReadAt }) });
  return status.kind === 'held' ? status.hoursLeft : status.kind;
};

test.each(['manage', 'member'] as const)(
  'the deadline from the %s response is also kept offline',
  (source) => {
    const stored = read(47);
    setClock('2026-12-23T12:00:00Z');
    const merged = mergeReservation(stored, read(23), source);
    expect(after(merged, '2026-12-23T12:20:00Z')).toBe(23);
    expect(after(merged, '2026-12-23T17:00:00Z')).toBe(18);
    expect(after(merged, '2026-12-24T11:55:00Z')).toBe(0);
    expect(after(merged, '2026-12-24T12:05:00Z')).toBe('overdue');
  },
);

test.each(['checkin', 'manage', 'member'] as const)(
  'a hold that the %s response calls canceled does not look paid',
  (source) => {
    const stored = read(47).change({ reservationStatus: 'ON_HOLD' });
    const canceled = new PNRUIModel({ pnrCode: 'APARTA', reservationStatus: 'CANCELLED' });
    const { reservationStatus: status = '', ...hold } = mergeReservation(stored, canceled, source);
    const reservation = { ...hold, status, isCanceled: false };
    expect(derivePurchaseStatus({ reservation })).toEqual({ kind: 'expired' });
  },
);

test('a hold with an exact deadline ends then, and one that is rounded down to 0 hours lasts another hour', () => {
  const [exact, rounded] = [read(1.25), read(0)];
  expect([after(exact, '2026-12-22T12:01:00Z'), after(rounded, '2026-12-22T12:01:00Z')]).toEqual([
    1, 0,
  ]);
  expect(after(exact, '2026-12-22T13:10:00Z')).toBe(0);
  expect(after(exact, '2026-12-22T13:16:00Z')).toBe('overdue');
  expect(after(rounded, '2026-12-22T13:01:00Z')).toBe('overdue');
});

const hold = { reason: 'declined-card', until: '2026-12-22T18:00:00Z' } as const;
const until = Date.parse(hold.until);

test.each([
  ['a booking that was paid at once', { booked: {} }, { kind: 'paid' }],
  [
    'one whose trip has not come yet',
    { booked: { hold } },
    { kind: 'held', reason: 'declined-card', hoursLeft: 6, until },
  ],
  [
    'one that is kept for less time, as its flight leaves soon',
    { booked: { hold }, reservation: createHold({ hoursToExpire: 2.5 }) },
    { kind: 'held', hoursLeft: 2, until: Date.parse('2026-12-22T14:30:00Z') },
  ],
  [
    'one that was paid elsewhere since',
    { booked: { hold }, reservation: createHold({ status: 'PAID' }) },
    { kind: 'paid' },
  ],
  [
    'one that the airline gave up before its time',
    { booked: { hold }, reservation: createHold({ hoursToExpire: -1 }) },
    { kind: 'expired' },
  ],
  [
    'one that was canceled before the app has read its trip',
    { booked: { hold }, reservation: createHold({ status: 'CANCELLED' }) },
    { kind: 'expired', reason: 'declined-card' },
  ],
  [
    'one of whose trip only the summary has come, without a status',
    { booked: { hold }, reservation: createHold({ status: '' }) },
    { kind: 'held', reason: 'declined-card' },
  ],
  [
    'a booking paid at once, whose trip has no status',
    { booked: {}, reservation: createHold({ status: '' }) },
    { kind: 'paid' },
  ],
  [
    'a payment under way as the time runs out',
    { payment: 'being-paid', reservation: createHold({ hoursToExpire: -2 }) },
    { kind: 'being-paid' },
  ],
  [
    'a payment that was refused',
    { payment: 'refused', reservation: createHold({ status: 'ON_HOLD_FARELOCK' }) },
    { kind: 'held', reason: 'fare-lock' },
  ],
  ['a cancelled flight', { reservation: createHold({ isCanceled: true }) }, { kind: 'cancelled' }],
  ['a trip that is not on this device', {}, { kind: 'unknown' }],
] as const)('%s', (_case, news, status) => {
  expect(derivePurchaseStatus(news)).toMatchObject(status);
});
