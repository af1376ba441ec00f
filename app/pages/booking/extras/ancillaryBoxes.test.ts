import { getOfferProduct } from '#/models/booking/bookingOffers';
import { getBookingLegCodes } from '#/store/booking/bookingSelectors';

import { hasIncludedBridgePass } from './ancillaryBoxes';
import { setUpBookingTests } from './bookingTestUtils';

const { open, getStore } = setUpBookingTests();

test('a free bridge pass is no longer called included once the traveler has removed it', async () => {
  const { cart, offers } = await open({ from: 'TIJ' });
  const pass = getOfferProduct(offers.getAncillaryByType('029')!)!;
  const freePass = pass.change({ currency: { ...pass.currency!, total: 0 } });
  const legCodes = getBookingLegCodes(getStore().getState())!;
  const setPasses = (quantity: number) =>
    legCodes.reduce(
      (changed, legCode) => changed.setTravelerAncillary(0, freePass, quantity, legCode),
      cart,
    );
  expect([1, 0].map((quantity) => hasIncludedBridgePass(setPasses(quantity)))).toEqual([
    true,
    false,
  ]);
});
