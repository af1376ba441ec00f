import { makeTrip } from './fixtures';
import { getSsrRestrictedTravelers } from './restrictedServices';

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
