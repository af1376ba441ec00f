import { makeTrip } from './fixtures';
import { getSsrRestrictedTravelers, isForCounter } from './restrictedServices';

const withRemarks = (...remarks: string[][]) =>
  remarks.map((ssrCodes, index) => ({ firstName: `P${index}`, ssrRemarks: { ssrCodes } }));

it('tells of each traveller the first reason, and of a large group only that', () => {
  const find = (...remarks: string[][]) =>
    getSsrRestrictedTravelers(makeTrip({ travelers: withRemarks(...remarks) })).map(
      ({ ssrCode, id }) => [ssrCode, id],
    );
  expect(find(['VGML', 'WCHR', 'AVIH'], [], ['UMNR'])).toEqual([
    ['WCHR', '1'],
    ['UMNR', '3'],
  ]);
  expect(find(...Array.from({ length: 7 }, () => []))).toEqual([]);
  expect(find(...Array.from({ length: 8 }, () => ['WCHR']))).toEqual([['OVER7', undefined]]);
  expect(getSsrRestrictedTravelers(makeTrip({ travelers: [] }))).toEqual([]);
});

it('leaves a trip to the counter only when nobody of it can check in here', () => {
  const isLeft = (...remarks: string[][]) =>
    isForCounter(makeTrip({ travelers: withRemarks(...remarks) }));
  expect(isLeft(['UMNR'])).toBe(true);
  expect(isLeft(['WCHR'], [])).toBe(false);
  expect(isLeft(...Array.from({ length: 8 }, () => []))).toBe(true);
});
