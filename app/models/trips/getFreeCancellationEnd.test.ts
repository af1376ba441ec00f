import { setClock } from '#/platform/clock';

import { getFreeCancellationEnd } from './getFreeCancellationEnd';
import { PNRUIModel } from './PNRUIModel';

afterEach(() => setClock());

const cashPayment = { payUntil: '', total: 500, currencyCode: 'MXN', references: [] };

test.each([
  ['was bought today', '2027-01-01T12:00:00Z', {}, true],
  ['was bought two days ago', '2026-12-30T12:00:00Z', {}, false],
  ['is not paid', '2027-01-01T12:00:00Z', { reservationStatus: 'ON_HOLD' }, false],
  ['was paid in a shop later', '2027-01-01T12:00:00Z', { cashPayment }, false],
  ['has no date', undefined, {}, false],
])('a ticket that %s', (_what, creationDate, payment, isFree) => {
  setClock('2027-01-01T18:00:00Z');
  const getEnd = (departureDateTime: string) =>
    getFreeCancellationEnd(
      new PNRUIModel({
        creationDate,
        ...payment,
        legs: [{ segmentCollection: { segments: [{ segment: { departureDateTime } }] } }] as never,
      }),
    )?.toISOString();
  expect(getEnd('2027-01-20T10:00:00')).toBe(isFree ? '2027-01-02T12:00:00.000Z' : undefined);
  expect(getEnd('2027-01-07T10:00:00')).toBeUndefined();
});
