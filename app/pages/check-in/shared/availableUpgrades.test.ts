import { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';

import { findCheapestUpgrade } from './availableUpgrades';

test('the lowest price ignores offers without a price', () => {
  const offers = [undefined, 900, 700].map((total, index) =>
    CabinUpgradeAncillaryUIModel.create({
      segmentCode: String(index),
      currency: total === undefined ? undefined : { total },
    }),
  );
  expect(findCheapestUpgrade(offers)?.currency?.total).toBe(700);
  expect(findCheapestUpgrade(offers.slice(0, 1))).toBe(offers[0]);
});
