import {
  cartRecord,
  getSegmentCode,
  money,
  productRecord,
  readCart,
  travelerRecord,
} from '#/models/cart/cartFixtures';
import { makeTrip } from '#/models/trips/fixtures';

import { findCheapestUpgrade, getAvailableUpgrades } from './availableUpgrades';

test('a cabin upgrade is on sale only if its price is known', () => {
  const prices = [
    { currency: money(900) },
    { ancillary: productRecord('UPG', 700) },
    { currency: { currencyCode: 'MXN' } },
    {},
  ];
  const offers = prices.map((price, index) => ({
    ...price,
    segmentCode: getSegmentCode(index),
    seatsRemaining: 5,
  }));
  const cart = readCart(
    cartRecord([travelerRecord(0, [0])], { upsellOffers: { _collection: offers } }),
  );
  const priced = cart.getUpsellOffers();
  expect(priced.map(({ currency }) => currency?.total)).toEqual([900, 700]);
  expect(findCheapestUpgrade(priced)).toBe(priced[1]);
});

test('a flight with two upgrade offers is on sale once, at the price of the first', () => {
  const offers = [900, 700].map((price) => ({
    segmentCode: getSegmentCode(0),
    upgradeAvailable: true,
    seatsRemaining: 5,
    currency: money(price),
  }));
  const cart = readCart(
    cartRecord([travelerRecord(0, [0])], { upsellOffers: { _collection: offers } }),
  );
  const onSale = getAvailableUpgrades(cart, makeTrip());
  expect(onSale.map(({ currency }) => currency?.total)).toEqual([900]);
});
