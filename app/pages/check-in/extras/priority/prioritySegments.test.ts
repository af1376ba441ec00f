import { cartRecord, product, readCart, travelerRecord } from '#/models/cart/cart.fixture';
import { makeLeg, makeTrip } from '#/models/trips/fixtures';

import { listPrioritySegments, PRI } from './prioritySegments';

test('priority boarding that was paid is not sold again for its flight, whatever its number is now', () => {
  const [out, back] = ['MEX_MAD_QV_2026-12-24_0830', 'MAD_MEX_QV_2026-12-30_0830'];
  const paid = {
    _meta: { class: 'PaidTravelerAncillary' },
    type: PRI,
    quantity: 1,
    segmentCode: 'MEX_MAD_QV_2026-12-24_0512',
  };
  const cart = readCart(
    cartRecord([travelerRecord(0, [0], { ancillaries: { _collection: [paid] } })]),
  );
  const legs = [out, back].map((segmentCode) =>
    makeLeg({ manageStatus: 'OPEN' }, [{ segmentCode }]),
  );
  const segments = listPrioritySegments(cart, makeTrip({ legs }), product(PRI, 180));
  expect(segments.map(({ isPaid }) => isPaid)).toEqual([true, false]);
});
