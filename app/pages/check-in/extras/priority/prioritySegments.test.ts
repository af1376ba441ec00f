import {
  getPriorityTotal,
  setPriorityBoarding,
} from '#/components/extras/priority-boarding/segments';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import {
  cartRecord,
  getSegmentCode,
  money,
  product,
  readCart,
  travelerRecord,
} from '#/models/cart/cartFixtures';
import { makeLeg, makeTrip } from '#/models/trips/fixtures';

import { offer, createPaidPriority, trip } from './priorityFixtures';
import { listPrioritySegments, PRI } from './prioritySegments';

test('paid priority boarding is not sold again after its flight number has changed', () => {
  const [out, back] = ['MEX_MAD_QV_2026-12-24_0830', 'MAD_MEX_QV_2026-12-30_0830'];
  const cart = readCart(
    cartRecord([travelerRecord(0, [0], createPaidPriority('MEX_MAD_QV_2026-12-24_0512'))]),
  );
  const legs = [out, back].map((segmentCode) =>
    makeLeg({ manageStatus: 'OPEN' }, [{ segmentCode }]),
  );
  const segments = listPrioritySegments(cart, makeTrip({ legs }), product(PRI, 180));
  expect(segments.map(({ isPaid }) => isPaid)).toEqual([true, false]);
});

const listOnSale = (travelers: ReturnType<typeof travelerRecord>[]) =>
  listPrioritySegments(readCart(cartRecord(travelers)), trip, offer).map(
    ({ isEnableCarrier }) => isEnableCarrier,
  );

test('priority boarding is not sold where all travelers have selected a seat that includes it', () => {
  // Both travelers have a QV Plus seat on the first flight, and one of them also on the second.
  const isOnSale = listOnSale([
    travelerRecord(0, [0, 1], { ancillaries: {} }),
    travelerRecord(1, [0], { ancillaries: {} }),
  ]);
  expect(isOnSale).toEqual([false, true]);
});

test('priority boarding costs the price of each flight', () => {
  const currencyPerSegmentArray = [180, 250].map((total, index) => ({
    segmentCode: getSegmentCode(index),
    currency: money(total),
  }));
  const { _ravlinJSON, ...record } = product(PRI, 180);
  const priority = new AncillaryUIModel({
    ...record,
    _ravlinJSON: { ..._ravlinJSON, currencyPerSegmentArray },
  });
  const cart = readCart(cartRecord([travelerRecord(0, [], { ancillaries: {} })]));
  const segments = listPrioritySegments(cart, trip, priority).map((segment) => ({
    ...segment,
    isCheck: true,
  }));
  const changed = setPriorityBoarding(cart, priority, segments);
  expect(getPriorityTotal(segments)).toBe(430);
  expect(changed.getAmountDue()).toBe(430);
});

test('priority boarding without a price cannot be bought', () => {
  const cart = readCart(cartRecord([travelerRecord(0, [], { ancillaries: {} })]));
  const [first, second] = offer.currencyPerSegmentArray;
  const currencyPerSegmentArray = [first, { ...second, currency: { currencyCode: 'MXN' } }];
  const incomplete = Object.assign(product(PRI, 180), { currencyPerSegmentArray });
  const segments = listPrioritySegments(cart, trip, incomplete);
  expect(segments.map(({ isEnableCarrier }) => isEnableCarrier)).toEqual([true, false]);
});

test('members of the lowest tier do not have priority boarding, and can buy it', () => {
  const listOnSaleForTier = (reason: string) => {
    const benefit = { _collection: [{ code: reason, seatBenefits: { reason } }] };
    return listOnSale([travelerRecord(0, [], { ancillaries: {}, benefit })]);
  };
  expect(['CLASSIC', 'GOLD'].map(listOnSaleForTier)).toEqual([
    [true, true],
    [false, false],
  ]);
});
