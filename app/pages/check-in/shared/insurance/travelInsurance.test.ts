import { cartRecord, product, readCart, travelerRecord } from '#/models/cart/cart.fixture';

import {
  addInsurance,
  getInsuranceTotal,
  isInsured,
  listUninsurable,
  listUninsured,
  removeInsurance,
} from './travelInsurance';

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

  const insured = addInsurance(cart, insurance);
  expect(isInsured(insured)).toBe(true);
  expect(isInsured(removeInsurance(insured))).toBe(false);
});

test('whom the insurer does not take is named and not charged, and "No" leaves nobody an insurance', () => {
  const born = (dateOfBirth: string) => ({ ancillaries: {}, dateOfBirth });
  const cart = readCart(
    cartRecord([
      travelerRecord(0, [0], born('1940-01-01')),
      travelerRecord(1, [0], born('1990-01-01')),
    ]),
  );
  const insurance = { product: product('SVI', 21), offer: {} };
  expect(getInsuranceTotal(cart, insurance)).toBe(21);
  expect(listUninsurable(cart)).toEqual([cart.travelerInfo.first()!.getTravelerName()]);
  const insured = addInsurance(cart, insurance);
  expect([insured.getAmountDue(), isInsured(insured)]).toEqual([21, true]);
  expect(removeInsurance(insured).getAmountDue()).toBe(0);
});
