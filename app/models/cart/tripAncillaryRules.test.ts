import { cartRecord, productRecord, readCart, travelerRecord } from './cart.fixture';
import { removeObsoleteTripAncillaries } from './tripAncillaryRules';

const extra = (type: string, more: object = {}) => ({
  _meta: { class: 'TravelerAncillary' },
  ancillary: { ...productRecord(type, 100), ...more },
  quantity: 1,
});
const paid = { _meta: { class: 'PaidTravelerAncillary' }, type: 'SDE', quantity: 1 };

const holding = (index: number, ...extras: object[]) =>
  travelerRecord(index, [0], { ancillaries: { _collection: extras } });

test('nobody pays for what the insurance cannot cover any more', () => {
  const cart = readCart(
    cartRecord([
      holding(0, extra('SDE'), extra('SVI'), extra('DPM')),
      holding(1, extra('SEP'), extra('0CC', { groupCode: 'BG' })),
      holding(2, paid),
    ]),
  );
  const held = (isPartyInsurable: boolean) =>
    removeObsoleteTripAncillaries(cart, { isPartyInsurable })
      .cart.getTravelerArray()
      .map((traveler) =>
        traveler.ancillaries
          .extras()
          .filter(({ isPaid, quantity }) => isPaid || quantity > 0)
          .map((item) => item.getType()),
      );
  expect(held(true)).toEqual([['SVI', 'DPM'], ['SEP', '0CC'], ['SDE']]);
  expect(held(false)).toEqual([['DPM'], ['SEP', '0CC'], ['SDE']]);
});
