import {
  cartRecord,
  getSegmentCode,
  money,
  readCart,
  travelerRecord,
} from '#/models/cart/cartFixtures';

import { restoreUnpaidExtras } from './restoreUnpaidExtras';

test('a traveler who is left out of an upgrade still has the extras selected before when checking in with the others', () => {
  const select = (cart: typeof opened, ...ids: string[]) =>
    cart.updateCartTravelers(['1', '2'].map((id) => ({ id, status: ids.includes(id) })));
  const travelers = [0, 1].map((index) => travelerRecord(index, [0], { ancillaries: null }));
  const opened = readCart(cartRecord(travelers));
  const bag = { _ravlinJSON: {}, type: '0CD', currency: money(500) };
  const before = opened.setTravelerAncillary(1, bag, { legCode: getSegmentCode(0), quantity: 1 });
  const upgraded = restoreUnpaidExtras(select(opened, '1'), select(before, '1'));
  const joined = select(upgraded, '1', '2');
  expect(joined.getTotalPriceForAllAncillaryForTravelers()).toBe(500);
});
