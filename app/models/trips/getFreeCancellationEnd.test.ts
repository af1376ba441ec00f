import { setClock } from '#/platform/clock';

import { getFreeCancellationEnd } from './getFreeCancellationEnd';
import { PNRUIModel } from './PNRUIModel';

afterEach(() => setClock());

test.each([
  ['was bought today', '2027-01-01T12:00:00Z', undefined, true],
  ['was bought two days ago', '2026-12-30T12:00:00Z', undefined, false],
  ['is not paid', '2027-01-01T12:00:00Z', 'ON_HOLD', false],
  ['has no date', undefined, undefined, false],
])('a ticket that %s', (_what, creationDate, reservationStatus, isFree) => {
  setClock('2027-01-01T18:00:00Z');
  const getEnd = (departureDateTime: string) =>
    getFreeCancellationEnd(
      new PNRUIModel({
        creationDate,
        reservationStatus,
        legs: [{ segmentCollection: { segments: [{ segment: { departureDateTime } }] } }] as never,
      }),
    )?.toISOString();
  expect(getEnd('2027-01-20T10:00:00')).toBe(isFree ? '2027-01-02T12:00:00.000Z' : undefined);
  expect(getEnd('2027-01-07T10:00:00')).toBeUndefined();
});
