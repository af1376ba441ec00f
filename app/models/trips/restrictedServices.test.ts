import { makeCart, makeLeg, makeTrip, segmentRecord } from './fixtures';
import {
  getTravelersAtAirport,
  getSsrRestrictedTravelers,
  shouldShowSsrPTBBMessage,
} from './restrictedServices';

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

it('leaves out who stays at home, and nobody whom the counter checks in', () => {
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

it('tells of priority boarding where it was bought, and not on the other flight', () => {
  const [first, second] = ['MTY_MEX_QV_2026-12-24_0800', 'MEX_CUN_QV_2026-12-24_1100'];
  const leg = makeLeg({}, [
    segmentRecord({ segmentCode: first }),
    segmentRecord({ segmentCode: second }),
  ]);
  const make = (bought: object) => {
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
  const tell = (segmentCode?: string, bought: object = { segmentCode: second }) =>
    shouldShowSsrPTBBMessage(make(bought), true, { legCode: leg.legCode, segmentCode });
  expect([first, second, undefined].map((code) => tell(code))).toEqual([false, true, true]);
  // The airline may only say so of the whole leg.
  expect(tell(first, {})).toBe(true);
  const ofTrip = (isTold: boolean) => shouldShowSsrPTBBMessage(make({}), isTold);
  expect([ofTrip(true), ofTrip(false)]).toEqual([true, false]);
});
