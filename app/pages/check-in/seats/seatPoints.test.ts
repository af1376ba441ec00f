import { upsellSeat } from '#/models/cart/cart.fixture';
import { makeCart } from '#/models/trips/fixtures';

import { getPointsSpentOnOtherItems } from './seatPoints';

test('who takes another seat gets the points of the old one back, not those of the others', () => {
  const sit = (seat: string) =>
    makeCart()
      .getAllTravelers()
      .first()!
      .addSegmentChoice(upsellSeat(seat, 350, 800), null, 'MEX_GDL', true);
  const travelers = [sit('5A'), sit('5B')];
  expect(getPointsSpentOnOtherItems(travelers, 0, 'MEX_GDL')).toBe(800);
  expect(getPointsSpentOnOtherItems(travelers, 0, 'GDL_MEX')).toBe(1600);
});
