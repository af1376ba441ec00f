import { makeCart, makeLeg, makeTrip, segmentRecord } from './fixtures';
import {
  getTravelersAtAirport,
  getSsrRestrictedTravelers,
  shouldShowSsrPTBBMessage,
} from './restrictedServices';

const withRemarks = (...remarks: string[][]) =>
  remarks.map((ssrCodes, index) => ({ firstName: `P${index}`, ssrRemarks: { ssrCodes } }));

it('returns the first reason of each traveler, and only one reason for a large group', () => {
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

it('leaves out travelers who were not selected, unless the counter has to check them in', () => {
  const cart = makeCart([
    { firstName: 'Ana', isSelectedToCheckin: true },
    { firstName: 'Luis', specialServiceAvailable: true },
    { firstName: 'Emma', checkinStatus: true },
    { firstName: 'Rosa', ssrRemarks: { ssrCodes: ['WCHR'] } },
  ]);
  expect(getTravelersAtAirport(cart).map(({ firstName }) => firstName)).toEqual([
    'Ana',
    'Emma',
    'Rosa',
  ]);
});

it('shows priority boarding only on the flight for which it was bought', () => {
  const [first, second] = ['MTY_MEX_QV_2026-12-24_0800', 'MEX_CUN_QV_2026-12-24_1100'];
  const leg = makeLeg({}, [
    segmentRecord({ segmentCode: first }),
    segmentRecord({ segmentCode: second }),
  ]);
  const createTrip = (bought: object) => {
    const paid = { ancillaryClass: 'PaidTravelerAncillary', type: 'PRI', quantity: 1, ...bought };
    const travelers = [
      {
        isSelectedToCheckin: true,
        ssrRemarks: { ssrCodes: ['PTBB'] },
        ancillaries: { items: [paid] },
      },
    ];
    return makeTrip({ legs: [leg], travelers });
  };
  const shouldShow = (segmentCode?: string, bought: object = { segmentCode: second }) =>
    shouldShowSsrPTBBMessage(createTrip(bought), true, { legCode: leg.legCode, segmentCode });
  expect([first, second, undefined].map((code) => shouldShow(code))).toEqual([false, true, true]);
  // The server may only know that it was bought for the whole leg.
  expect(shouldShow(first, {})).toBe(true);
  const shouldShowForTrip = (isEnabled: boolean) =>
    shouldShowSsrPTBBMessage(createTrip({}), isEnabled);
  expect([shouldShowForTrip(true), shouldShowForTrip(false)]).toEqual([true, false]);
});
