import { BaseModel } from '#/models/base/BaseModel';
import { setClock } from '#/platform/clock';

import { mergeReservation } from './mergeReservation';
import { getHoursLeft, readHold } from './onHold';
import { PNRUIModel } from './PNRUIModel';

afterEach(() => setClock());

const read = (hoursToExpire: number) =>
  new PNRUIModel({ pnrCode: 'APARTA', ...readHold(new BaseModel({ hoursToExpire })) });

test.each(['manage', 'member'] as const)(
  'the time to pay that %s tells runs on without network',
  (source) => {
    setClock('2026-12-22T12:00:00Z');
    const held = read(47);
    setClock('2026-12-23T12:00:00Z');
    const told = mergeReservation(held, read(23), source);
    const after = (moment: string) => {
      setClock(moment);
      return getHoursLeft(told);
    };
    expect(after('2026-12-23T12:20:00Z')).toBe(23);
    expect(after('2026-12-23T17:00:00Z')).toBe(18);
    expect(after('2026-12-24T11:55:00Z')).toBe(0);
    expect(after('2026-12-24T12:05:00Z')).toBe(-1);
  },
);

test('a hold that the airline tells to the minute ends then', () => {
  setClock('2026-12-22T12:00:00Z');
  const held = read(1.25);
  expect(getHoursLeft(held)).toBe(1);
  setClock('2026-12-22T13:10:00Z');
  expect(getHoursLeft(held)).toBe(0);
  setClock('2026-12-22T13:16:00Z');
  expect(getHoursLeft(held)).toBe(-1);
  // Whoever has just paid is not told to book anew.
  const { hoursToExpire, hoursReadAt } = held;
  expect(getHoursLeft({ hoursToExpire, hoursReadAt, hasPayment: true })).toBe(0);
});

test('a last hour that the airline rounds down to 0 is not over', () => {
  setClock('2026-12-22T12:00:00Z');
  const held = read(0);
  expect(getHoursLeft(held)).toBe(0);
  setClock('2026-12-22T13:01:00Z');
  expect(getHoursLeft(held)).toBe(-1);
});
