import { cartRecord, product, readCart, travelerRecord } from '#/models/cart/cartFixtures';
import { writeBookedTraveler } from '#/models/trips/transformers/writeBookedTraveler';

import {
  addInsurance,
  getInsuranceTotal,
  isEveryoneInsured,
  getInsuranceAnswer,
  getTravelersForGroupInsurance,
  getUninsuredNames,
  removeInsurance,
} from './travelInsurance';

test('insured travelers are neither asked nor charged, and the uninsured ones are named', () => {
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
  expect(getTravelersForGroupInsurance(cart).map(({ travelerIndex }) => travelerIndex)).toEqual([
    2, 3,
  ]);
  const names = [2, 3].map((who) => cart.travelerInfo.get(who)!.getTravelerName());
  expect(getUninsuredNames(cart)).toBe(names.join(', '));
  expect(isEveryoneInsured(cart)).toBe(false);
  expect(getInsuranceTotal(cart, insurance)).toBe(42);

  const insured = addInsurance(cart, insurance);
  expect(isEveryoneInsured(insured)).toBe(true);
  expect(isEveryoneInsured(removeInsurance(insured))).toBe(false);
});

test('a traveler whom the insurer rejects is named and not charged, and "No" removes the insurance of all travelers', () => {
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
  expect([insured.getAmountDue(), isEveryoneInsured(insured)]).toEqual([21, true]);
  expect(getUninsuredNames(insured)).toBe('Person 0 Ávila, Leo Ávila');
  const removed = removeInsurance(insured);
  expect(removed.getAmountDue()).toBe(0);
  expect(writeBookedTraveler(removed.travelerInfo.get(1)!)).toMatchObject({
    ancillaries: { _collection: [{ quantity: 0, ancillary: { isChubbPrice: false } }] },
  });
});

test('the user decides again about the insurance of a group that somebody has joined', () => {
  const cart = readCart(
    cartRecord([0, 1].map((index) => travelerRecord(index, [0], { ancillaries: {} }))),
  );
  const select = (from: typeof cart, ...ids: string[]) =>
    from.updateCartTravelers(['1', '2'].map((id) => ({ id, status: ids.includes(id) })));
  const insured = addInsurance(select(cart, '1'), { product: product('SVI', 21), offer: {} });
  const answers = [cart, insured, select(insured, '1', '2')].map(getInsuranceAnswer);
  expect(answers).toEqual([false, true, undefined]);
});
