import { cartRecord, product, readCart, travelerRecord } from '#/models/cart/cart.fixture';

import { getInsuranceTotal, isInsured, listUninsured, setInsurance } from './travelInsurance';

test('whoever has an insurance already is neither asked nor charged, and the others start without an answer', () => {
  const paid = { _meta: { class: 'PaidTravelerAncillary' }, type: 'SVI', quantity: 1 };
  const cart = readCart(
    cartRecord([
      travelerRecord(0, [0], { ancillaries: { _collection: [paid] } }),
      travelerRecord(1, [0], { ancillaries: {} }),
      travelerRecord(2, [0], { ancillaries: {} }),
    ]),
  );
  const insurance = { product: product('SVI', 21), offer: {} };
  expect(listUninsured(cart).map(({ who }) => who)).toEqual([1, 2]);
  expect(isInsured(cart)).toBe(false);
  expect(getInsuranceTotal(cart, insurance)).toBe(42);

  const insured = setInsurance(cart, insurance, true);
  expect(isInsured(insured)).toBe(true);
  expect(isInsured(setInsurance(insured, insurance, false))).toBe(false);
});
