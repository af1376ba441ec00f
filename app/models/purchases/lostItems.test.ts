import {
  cartRecord,
  getSegmentCode,
  money,
  readCart,
  travelerRecord,
} from '#/models/cart/cartFixtures';

import { findLostItems } from './lostItems';

test('a cabin upgrade that was removed is not lost, even if the airline does not name its product', () => {
  const offer = { segmentCode: getSegmentCode(0), seatsRemaining: 5, currency: money(100) };
  const traveler = travelerRecord(0, [0], { ancillaries: null });
  const saved = readCart(cartRecord([traveler], { upsellOffers: { _collection: [offer] } }));
  const sent = saved.removeCabinUpgradeForAllPassengers(saved.getUpsellOffers()[0]!);
  expect(sent.getTravelerArray()[0]!.getAncillaries()).toHaveLength(1);
  expect(findLostItems(sent.travelerInfo, saved.travelerInfo)).toEqual([]);
});
