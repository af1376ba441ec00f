import { listInsured, putCoversInCart } from '#/models/booking/insuredTravelers';
import { getCoverTotal, type Insured } from '#/models/rules/covers';

import { bookingForTest } from '../bookingForTest';
import {
  chooseAll,
  type CoverGroup,
  getGroupState,
  GROUPS,
  toggleGroup,
  toggleGroupForAll,
} from './insuredPeople';
import { getInsuranceCost, isInsured, listUninsured } from './insurance';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

const { open, save } = bookingForTest();

const statesOf = (people: readonly Insured[]) =>
  GROUPS.map((group) => getGroupState(people, group));

test('covers cost what is shown, one by one and for all, and can be given back', async () => {
  const { cart, offers } = await open();
  const people = listInsured(cart, offers);
  expect(statesOf(people)).toEqual([false, false, false]);

  const all = chooseAll(people, true);
  expect(statesOf(all)).toEqual([true, true, true]);
  const insured = await save(putCoversInCart(cart, offers, all));
  expect(insured.more).toBe(getCoverTotal(all));
  expect(getInsuranceCost(insured.cart)).toBe(insured.more);
  expect(isInsured(insured.cart)).toBe(true);
  // These covers are not the one that insures a whole party.
  expect(isInsured(insured.cart, { type: 'SVI' })).toBe(false);

  const press = (from: readonly Insured[], ...groups: CoverGroup[]) =>
    groups.reduce<readonly Insured[]>(toggleGroupForAll, from);
  const basic = press(listInsured(insured.cart, offers), 'baggage', 'cancellation');
  expect(statesOf(basic)).toEqual([true, false, false]);
  const [ana, luis] = basic as [Insured, Insured];
  const one = [ana, toggleGroup(luis, 'basic')];
  expect(statesOf(one)).toEqual(['mixed', false, false]);
  const fewer = await save(putCoversInCart(insured.cart, offers, one));
  expect(getInsuranceCost(fewer.cart)).toBe(getCoverTotal(one));
  expect(fewer.more).toBe(getCoverTotal(one) - getCoverTotal(all));
});

test('the cover that completes a kit is told at what it adds to the total', async () => {
  const { cart, offers } = await open();
  const kit = offers.getAncillaryByType('KEN') ?? offers.getAncillaryByType('KEI');
  const parts = cart.getTravelerInfoByIndex(0)!.getAncillaryOptions(kit!.ancillary!)!;
  const products = parts.map(({ ancillary }) => ancillary).filter(({ type }) => type !== 'QVS');
  const started = await save(
    cart.setOptionTravelerAncillaryToMultipleTravelers(kit!.ancillary!, { 0: products }, {}),
  );
  const people = listInsured(started.cart, offers);
  const insured = people.map((one) => (one.who === 0 ? toggleGroup(one, 'basic') : one));
  const completed = await save(putCoversInCart(started.cart, offers, insured));
  expect(completed.more).toBe(getCoverTotal(insured));
  expect(isInsured(completed.cart)).toBe(false);
  expect(listUninsured(completed.cart).map(({ indexId }) => indexId)).toEqual([1]);
});
