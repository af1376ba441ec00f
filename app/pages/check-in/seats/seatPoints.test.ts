import { upsellSeat } from '#/models/cart/cartFixtures';
import { makeCart } from '#/models/trips/fixtures';

import { getPointsSpentOnOtherItems } from './seatPoints';

test('a traveler who changes seats gets back the points of their old seat only', () => {
  const createSeatedTraveler = (seat: string) =>
    makeCart()
      .getAllTravelers()
      .first()!
      .addSegmentChoice(upsellSeat(seat, 350, 800), null, 'MEX_GDL', true);
  const travelers = [createSeatedTraveler('5A'), createSeatedTraveler('5B')];
  expect(getPointsSpentOnOtherItems(travelers, 0, 'MEX_GDL')).toBe(800);
  expect(getPointsSpentOnOtherItems(travelers, 0, 'GDL_MEX')).toBe(1600);
});
