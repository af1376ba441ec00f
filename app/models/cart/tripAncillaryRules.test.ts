import { cartRecord, productRecord, readCart, travelerRecord } from './cartFixtures';
import { removeObsoleteTripAncillaries } from './tripAncillaryRules';

const createItem = (type: string, overrides: object = {}) => ({
  _meta: { class: 'TravelerAncillary' },
  ancillary: { ...productRecord(type, 100), ...overrides },
  quantity: 1,
});
const paid = { _meta: { class: 'PaidTravelerAncillary' }, type: 'SDE', quantity: 1 };

const createTravelerWith = (index: number, ...items: object[]) =>
  travelerRecord(index, [0], { ancillaries: { _collection: items } });

test('insurance that can no longer cover a traveler is removed, unless it is paid', () => {
  const cart = readCart(
    cartRecord([
      createTravelerWith(0, createItem('SDE'), createItem('SVI'), createItem('DPM')),
      createTravelerWith(1, createItem('SEP'), createItem('0CC', { groupCode: 'BG' })),
      createTravelerWith(2, paid),
    ]),
  );
  const getRemainingTypes = (isGroupInsurable: boolean) =>
    removeObsoleteTripAncillaries(cart, { isGroupInsurable })
      .cart.getTravelerArray()
      .map((traveler) =>
        traveler.ancillaries
          .getTravelerAncillaries()
          .filter(({ isPaid, quantity }) => isPaid || quantity > 0)
          .map((item) => item.getType()),
      );
  expect(getRemainingTypes(true)).toEqual([['SVI', 'DPM'], ['SEP', '0CC'], ['SDE']]);
  expect(getRemainingTypes(false)).toEqual([['DPM'], ['SEP', '0CC'], ['SDE']]);
});
