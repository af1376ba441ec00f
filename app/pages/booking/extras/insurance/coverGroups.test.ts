import { getInsuredTravelers, applyCoversToCart } from '#/models/booking/insuredTravelers';
import { getCoverTotal, type InsuredTraveler } from '#/models/rules/covers';

import { setUpBookingTests } from '../bookingTestUtils';
import {
  setCoversForAll,
  type CoverGroup,
  getGroupState,
  COVER_GROUP_NAMES,
  toggleGroup,
  toggleGroupForAll,
} from './coverGroups';
import { getInsuranceCost, isInsuranceInCart, getUninsuredTravelers } from './insurance';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const { open, save } = setUpBookingTests();

const statesOf = (people: readonly InsuredTraveler[]) =>
  COVER_GROUP_NAMES.map((group) => getGroupState(people, group));

test('covers cost what is shown, one by one and for all, and can be given back', async () => {
  const { cart, offers } = await open();
  const people = getInsuredTravelers(cart, offers);
  expect(statesOf(people)).toEqual([false, false, false]);

  const all = setCoversForAll(people, true);
  expect(statesOf(all)).toEqual([true, true, true]);
  const insured = await save(applyCoversToCart(cart, offers, all));
  expect(insured.more).toBe(getCoverTotal(all));
  expect(getInsuranceCost(insured.cart)).toBe(insured.more);
  expect(isInsuranceInCart(insured.cart)).toBe(true);
  // These covers are not the one that insures a whole party.
  expect(isInsuranceInCart(insured.cart, { type: 'SVI' })).toBe(false);

  const press = (from: readonly InsuredTraveler[], ...groups: CoverGroup[]) =>
    groups.reduce<readonly InsuredTraveler[]>(toggleGroupForAll, from);
  const basic = press(getInsuredTravelers(insured.cart, offers), 'baggage', 'cancellation');
  expect(statesOf(basic)).toEqual([true, false, false]);
  const [ana, luis] = basic as [InsuredTraveler, InsuredTraveler];
  const one = [ana, toggleGroup(luis, 'basic')];
  expect(statesOf(one)).toEqual(['mixed', false, false]);
  const fewer = await save(applyCoversToCart(insured.cart, offers, one));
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
  const people = getInsuredTravelers(started.cart, offers);
  const insured = people.map((one) => (one.travelerIndex === 0 ? toggleGroup(one, 'basic') : one));
  const completed = await save(applyCoversToCart(started.cart, offers, insured));
  expect(completed.more).toBe(getCoverTotal(insured));
  expect(isInsuranceInCart(completed.cart)).toBe(false);
  expect(getUninsuredTravelers(completed.cart).map(({ indexId }) => indexId)).toEqual([1]);
});
