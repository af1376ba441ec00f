import { cartRecord, product, readCart, travelerRecord } from '#/models/cart/cart.fixture';

import {
  addInsurance,
  getInsuranceTotal,
  isInsured,
  listForParty,
  nameUninsured,
  removeInsurance,
} from './travelInsurance';

test('whoever has an insurance already, such as that of a kit, is neither asked nor charged, and the others are named', () => {
  const paid = (type: string) => ({
    ancillaries: {
      _collection: [{ _meta: { class: 'PaidTravelerAncillary' }, type, quantity: 1 }],
    },
  });
  const cart = readCart(
    cartRecord([
      travelerRecord(0, [0], paid('SVI')),
      travelerRecord(3, [0], paid('QVS')),
      travelerRecord(1, [0], { ancillaries: {} }),
      travelerRecord(2, [0], { ancillaries: {} }),
    ]),
  );
  const insurance = { product: product('SVI', 21), offer: {} };
  expect(listForParty(cart).map(({ who }) => who)).toEqual([2, 3]);
  const names = [2, 3].map((who) => cart.travelerInfo.get(who)!.getTravelerName());
  expect(nameUninsured(cart)).toBe(names.join(', '));
  expect(isInsured(cart)).toBe(false);
  expect(getInsuranceTotal(cart, insurance)).toBe(42);

  const insured = addInsurance(cart, insurance);
  expect(isInsured(insured)).toBe(true);
  expect(isInsured(removeInsurance(insured))).toBe(false);
});

test('whom the insurer does not take is not charged but named, and "No" leaves nobody an insurance', () => {
  const born = (dateOfBirth: string) => ({ ancillaries: {}, dateOfBirth });
  const cart = readCart(
    cartRecord([
      travelerRecord(0, [0], born('1940-01-01')),
      travelerRecord(1, [0], {
        ...born('1990-01-01'),
        infant: { firstName: 'LEO', lastName: 'ÁVILA' },
      }),
    ]),
  );
  const insurance = { product: product('SVI', 21), offer: {} };
  expect(getInsuranceTotal(cart, insurance)).toBe(21);
  const insured = addInsurance(cart, insurance);
  expect([insured.getAmountDue(), isInsured(insured)]).toEqual([21, true]);
  expect(nameUninsured(insured)).toBe('Person 0 Ávila, Leo Ávila');
  expect(removeInsurance(insured).getAmountDue()).toBe(0);
});
