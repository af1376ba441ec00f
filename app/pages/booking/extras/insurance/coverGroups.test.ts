import { removeObsoleteBookingAncillaries } from '#/models/booking/bookingAncillaryRules';
import { getInsuredTravelers, applyCoversToCart } from '#/models/booking/insuredTravelers';
import { getCoverTotal, type InsuredTraveler, resolveCovers } from '#/models/rules/covers';

import { setUpBookingTests } from '../bookingTestUtils';
import { getTravelersForKit } from '../traveler-selection/kits';
import {
  setCoversForAll,
  type CoverGroup,
  getGroupState,
  COVER_GROUP_NAMES,
  toggleGroup,
  toggleGroupForAll,
} from './coverGroups';
import { getInsuranceCost, isInsuranceInCart, setInsurance } from './insurance';

const { open, save } = setUpBookingTests();

const getGroupStates = (travelers: readonly InsuredTraveler[]) =>
  COVER_GROUP_NAMES.map((group) => getGroupState(travelers, group));

test('covers cost what the app shows, for one traveler and for all, and can be removed again', async () => {
  const { cart, offers } = await open();
  const travelers = getInsuredTravelers(cart, offers);
  expect(getGroupStates(travelers)).toEqual([false, false, false]);

  const all = setCoversForAll(travelers, true);
  expect(getGroupStates(all)).toEqual([true, true, true]);
  const insured = await save(applyCoversToCart(cart, offers, all));
  expect(insured.more).toBe(getCoverTotal(all));
  expect(getInsuranceCost(insured.cart)).toBe(insured.more);
  expect(isInsuranceInCart(insured.cart)).toBe(true);
  // These covers are not the group insurance.
  expect(isInsuranceInCart(insured.cart, { type: 'SVI' })).toBe(false);

  const toggleGroups = (from: readonly InsuredTraveler[], ...groups: CoverGroup[]) =>
    groups.reduce<readonly InsuredTraveler[]>(toggleGroupForAll, from);
  const basic = toggleGroups(getInsuredTravelers(insured.cart, offers), 'baggage', 'cancellation');
  expect(getGroupStates(basic)).toEqual([true, false, false]);
  const [ana, luis] = basic as [InsuredTraveler, InsuredTraveler];
  const onlyAna = [ana, toggleGroup(luis, 'basic')];
  expect(getGroupStates(onlyAna)).toEqual(['mixed', false, false]);
  const onlyAnaInsured = await save(applyCoversToCart(insured.cart, offers, onlyAna));
  expect(getInsuranceCost(onlyAnaInsured.cart)).toBe(getCoverTotal(onlyAna));
  expect(onlyAnaInsured.more).toBe(getCoverTotal(onlyAna) - getCoverTotal(all));
});

test('the basic insurance keeps smaller covers of which no larger version is on offer', () => {
  const { covers } = resolveCovers({
    travelerIndex: 0,
    name: 'Ana',
    hasBags: true,
    isFlexible: false,
    covers: (['QVS', 'SXC', 'SDE', 'SEP'] as const).map((code) => ({
      code,
      price: 100,
      isPaid: false,
      isSelected: true,
      isShown: true,
    })),
  });
  expect(covers.flatMap(({ code, isSelected }) => (isSelected ? code : []))).toEqual([
    'QVS',
    'SXC',
    'SEP',
  ]);
});

test('a cover that completes a kit shows the amount that it adds to the total', async () => {
  const { cart, offers } = await open();
  const kit = offers.getAncillaryByType('KEN') ?? offers.getAncillaryByType('KEI');
  const parts = cart.getTravelerInfoByIndex(0)!.getAncillaryOptions(kit!.ancillary!)!;
  const products = parts.map(({ ancillary }) => ancillary).filter(({ type }) => type !== 'QVS');
  const withPartOfKit = await save(
    cart.setOptionTravelerAncillaryToMultipleTravelers(kit!.ancillary!, { 0: products }, {}),
  );
  const travelers = getInsuredTravelers(withPartOfKit.cart, offers);
  const insured = travelers.map((traveler) =>
    traveler.travelerIndex === 0 ? toggleGroup(traveler, 'basic') : traveler,
  );
  const completed = await save(applyCoversToCart(withPartOfKit.cart, offers, insured));
  expect(completed.more).toBe(getCoverTotal(insured));
  expect(isInsuranceInCart(completed.cart)).toBe(false);
  const [ana, luis] = completed.cart.getTravelersCollection()!;
  expect([ana!.hasInsurance(), luis!.hasInsurance()]).toEqual([true, false]);
});

test('a traveler who is too old for the insurer is offered no cover and no kit, and loses a kit selected before', async () => {
  const { cart, offers } = await open();
  const kit = (offers.getAncillaryByType('KEN') ?? offers.getAncillaryByType('KEI'))!.ancillary!;
  const parts = cart.getTravelerInfoByIndex(0)!.getAncillaryOptions(kit)!;
  const products = parts.map(({ ancillary }) => ancillary);
  const withKits = await save(
    cart.setOptionTravelerAncillaryToMultipleTravelers(kit, { 0: products, 1: products }, {}),
  );
  const [ana, ...others] = withKits.cart.getTravelersCollection()!;
  const older = withKits.cart.setTravelers([ana!.change({ dateOfBirth: '1930-01-01' }), ...others]);
  const { cart: allowed, changes } = removeObsoleteBookingAncillaries(older, offers);
  expect(changes).toEqual(['INSURANCE']);
  expect(getTravelersForKit(allowed).map(({ indexId }) => indexId)).toEqual([1]);
  expect(getInsuredTravelers(allowed, offers).map(({ travelerIndex }) => travelerIndex)).toEqual([
    1,
  ]);
  expect((await save(allowed)).more).toBe(-withKits.more / 2);
});

test('a traveler who adds a kit after the travel insurance does not pay for two insurances', async () => {
  const { cart, offers } = await open();
  const kit = (offers.getAncillaryByType('KEN') ?? offers.getAncillaryByType('KEI'))!.ancillary!;
  const parts = cart.getTravelerInfoByIndex(1)!.getAncillaryOptions(kit)!;
  const travelInsurance = offers.getAncillaryByType('QVS')!.ancillary!.set('type', 'SVI');
  const insured = setInsurance(cart, travelInsurance, true);
  const products = parts.map(({ ancillary }) => ancillary);
  const withKit = insured.setOptionTravelerAncillaryToMultipleTravelers(kit, { 1: products }, {});
  const { cart: allowed, changes } = removeObsoleteBookingAncillaries(withKit, offers);
  expect(changes).toEqual(['INSURED_BY_KIT']);
  const hasTravelInsurance = (index: number) =>
    allowed.getTravelerInfoByIndex(index)!.hasAncillary(travelInsurance);
  expect([0, 1].map(hasTravelInsurance)).toEqual([true, false]);
});
