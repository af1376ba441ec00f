import { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { BenefitUIModel } from '#/models/cart/benefits';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import { removeObsoleteTripAncillaries } from '#/models/cart/tripAncillaryRules';
import { TravelerAncillaryCollection } from '#/models/cart/travelerAncillaryCollections';

import { setUpCheckInTests } from '../shared/checkInTestUtils';
import {
  type BaggageLeg,
  selectBags,
  toggleHeavierCarryOn,
  findNextBag,
  toBaggageLeg,
  getHeavierCarryOn,
  listBags,
  swapWeight,
} from './bagSelection';
import { listAvailableBenefits, listBenefits, redeemBenefit } from './benefits';
import { formatBagWeight } from './formatBagWeight';

const checkIn = setUpCheckInTests();
const open = async (code: string, lastName?: string) => {
  const { cart, leg, offers } = await checkIn.open(code, lastName);
  return { cart, leg: toBaggageLeg(leg), offer: offers.getBaggageAncillaryOffer()! };
};

const getBagNumbers = (cart: CartPNR, leg: BaggageLeg, offer: BaggageAncillaryOfferUIModel) => {
  const bags = listBags(cart, 0, leg, offer);
  return {
    included: bags.filter(({ status }) => status === 'included').length,
    chosen: bags.filter(({ isSelected }) => isSelected).map(({ number }) => number),
  };
};

test('selecting a bag also selects those before it, costs what the airline charges, and can be undone', async () => {
  const { cart, leg, offer } = await open('ABIERT');
  const select = (from: CartPNR, upTo: number) =>
    selectBags(from, listBags(from, 0, leg, offer), {
      travelerIndex: 0,
      legCode: leg.legCode,
      upTo,
    });

  const three = select(cart, 3);
  expect(getBagNumbers(three, leg, offer)).toEqual({ included: 1, chosen: [2, 3] });
  const saved = await checkIn.save(three);
  expect(saved.getCartTotal()).toBe(three.getAmountDue());
  expect(saved.getCartTotal()).toBe(2150);

  const none = select(saved, 1);
  expect(getBagNumbers(none, leg, offer).chosen).toEqual([]);
  expect((await checkIn.save(none)).getCartTotal()).toBe(0);
});

test('a paid surfboard does not change the price of the next suitcase', async () => {
  const findNext = async () => {
    const { cart, leg, offer } = await open('PAGADO');
    const next = findNextBag(listBags(cart, 0, leg, offer))!;
    const cartWithBag = selectBags(cart, listBags(cart, 0, leg, offer), {
      travelerIndex: 0,
      legCode: leg.legCode,
      upTo: next.number,
    });
    const saved = await checkIn.save(cartWithBag);
    return [next.number, cartWithBag.getAmountDue(), saved.getCartTotal()];
  };
  const before = await findNext();
  const { cart, leg, offer } = await open('PAGADO');
  const board = offer.getSpecialBags().find(({ type }) => type === '0GD')!;
  const withBoard = cart.setTravelerAncillaryQuantity(0, board, {
    legCode: leg.legCode,
    quantity: 1,
  });
  await checkIn.pay(await checkIn.save(withBoard));
  expect(await findNext()).toEqual(before);
  expect(before).toEqual([3, 1250, 1250]);
});

test('a bag without a price is not on sale, and neither are those after it', async () => {
  const { cart, leg, offer } = await open('ABIERT');
  const extraBags = offer.extraBags.getAllAncillaries();
  const { 3: third, ...others } = extraBags;
  const withoutPrice = { ...third!, currency: null, currencyPerLegArray: null };
  for (const bags of [others, { ...extraBags, 3: withoutPrice }]) {
    const changed = new BaggageAncillaryOfferUIModel({ extraBags: bags });
    expect(listBags(cart, 0, leg, changed).map(({ type }) => type)).toEqual([undefined, '0CD']);
  }
});

test('a bag paid with points stays so after a change of its weight, if the member has enough points and the other weight has a price in points', async () => {
  const { cart, pnr, offers } = await checkIn.open('SEMANA', 'Rivera', 'MANAGE');
  const leg = toBaggageLeg(pnr.getAllLegs()[0]!);
  const { legCode } = leg;
  const offer = offers.getBaggageAncillaryOffer()!;
  const findSelectedBag = (from: CartPNR) =>
    listBags(from, 0, leg, offer).find((bag) => bag.isSelected)!;
  const bags = listBags(cart, 0, leg, offer);
  const { type = '', number: upTo } = findNextBag(bags)!;
  const other = offer.getAlternateWeightBag(type)!;
  const forPoints = selectBags(cart, bags, {
    travelerIndex: 0,
    legCode,
    upTo,
  }).updateIsTravelerRedeemingLqPointsForBagCode(legCode, 0, true, type);
  const swap = (balance: number, product = other) =>
    findSelectedBag(
      swapWeight(forPoints, findSelectedBag(forPoints), product, {
        travelerIndex: 0,
        legCode,
        balance,
      }),
    );
  const forMoneyOnly = new AncillaryUIModel({
    ...other,
    currency: { ...other.currency, totalLQPoints: 0 },
    currencyPerLegArray: null,
  });
  expect([swap(99_999), swap(100), swap(99_999, forMoneyOnly)]).toMatchObject([
    { type: other.type, paysWithPoints: true },
    { type: other.type, paysWithPoints: false },
    { type: other.type, paysWithPoints: false },
  ]);
});

test('a bag that the company pays for is sent to the server with a price of 0', async () => {
  const { cart, leg, offer } = await open('EMPRES');
  const { legCode } = leg;
  const next = listBags(cart, 0, leg, offer).find(({ status }) => status === 'offered')!;
  const cartWithBag = selectBags(cart, listBags(cart, 0, leg, offer), {
    travelerIndex: 0,
    legCode,
    upTo: next.number,
  });
  const item = cartWithBag.travelerInfo.get(0)!.getBaggageAncillariesForLeg(legCode)[0]!;
  expect(item.ancillary?._ravlinJSON).toMatchObject({
    currency: { total: 0 },
    currencyPerLegArray: [{ legCode, redeemedCorporate: true, currency: { total: 0 } }],
  });
  expect(next.offer?.currency.total).toBeGreaterThan(0);
  expect((await checkIn.save(cartWithBag)).getCartTotal()).toBe(0);
});

test('a member who pays for all bags with points spends none on the one that the company pays for', async () => {
  const { cart, leg, offer } = await open('EMPRES');
  const { legCode } = leg;
  const bags = listBags(cart, 0, leg, offer);
  const forPoints = selectBags(cart, bags, {
    travelerIndex: 0,
    legCode,
    upTo: 2,
  }).updateIsTravelerRedeemingLqPoints(legCode, 0, true);
  const { totalLQPoints } = bags[1]!.offer!.getCurrency(legCode);
  expect(forPoints.getTotalShoppingCartPoints()).toBe(totalLQPoints);
});

test('the company pays only for the first bag, even if the airline marks them all', async () => {
  const { cart, leg, offer } = await open('EMPRES');
  for (const bag of offer.getExtraBagsOffer()) bag._ravlinJSON.redeemedCorporate = true;
  const { legCode } = leg;
  const bags = listBags(cart, 0, leg, offer);
  expect(bags.slice(0, 2)).toMatchObject([{ isFree: true }, { isFree: false }]);
  const cartWithBags = selectBags(cart, bags, { travelerIndex: 0, legCode, upTo: 2 });
  expect(cartWithBags.getAmountDue()).toBe(bags[1]!.offer!.getCurrency(legCode).total);
});

test('a benefit pays for its number of bags and no more, including those used before', async () => {
  const { cart, leg, offer } = await open('TITANI', 'Luna');
  const { legCode } = leg;
  const find = (from: CartPNR) =>
    listAvailableBenefits(from, 0, legCode, listBags(from, 0, leg, offer))[0];
  const redeem = (from: CartPNR) => {
    const benefit = find(from)!;
    return redeemBenefit(from, listBags(from, 0, leg, offer), {
      travelerIndex: 0,
      legCode,
      benefit,
    });
  };
  // Use one benefit of a card before selecting the others.
  await checkIn.order(await checkIn.save(redeem(cart)));
  const { cart: later } = await open('TITANI', 'Luna');
  const redeemAll = async (isSavedEachTime: boolean) => {
    let next = later;
    let used = 0;
    for (; find(next) && used < 9; used += 1) {
      next = redeem(next);
      if (isSavedEachTime) next = await checkIn.save(next);
    }
    return { next, used };
  };
  expect((await redeemAll(false)).used).toBe(3);
  const { next: saved, used } = await redeemAll(true);
  // Two bags of the tier, and one of the other card.
  expect(used).toBe(3);
  expect(getBagNumbers(saved, leg, offer).chosen).toHaveLength(used);
  const { lines } = getPurchasesInCart(saved.getTravelerArray())[0]!;
  expect(lines).toMatchObject([{ quantity: used, total: 0 }]);
  expect(saved.getCartTotal()).toBe(0);
  // A benefit can be used again as soon as its bag is removed.
  const returned = saved.setAllExtraBaggageAncillaryQuantitiesToZero(legCode, 0);
  expect(find(returned)).toEqual(find(later));

  await checkIn.order(saved);
  expect(find((await open('TITANI', 'Luna')).cart)).toBeUndefined();
});

test.each([
  ['without a number of bags pays for one bag', undefined, [{ code: 'PLATINUM', remaining: 1 }]],
  ['for 0 bags is not listed', 0, []],
])('a benefit %s', async (_, checked, expected) => {
  const { cart, leg } = await open('ABIERT');
  const bagBenefit = { reason: 'PLATINUM', freeBagAllowance: { checked } };
  const benefit = new BenefitUIModel([{ bagBenefit }]);
  const cartWithBenefit = cart.changeTraveler(0, (traveler) => traveler.set('benefit', benefit));
  expect(listBenefits(cartWithBenefit, 0, leg.legCode)).toMatchObject(expected);
});

test('a member who uses a benefit also gets the bag that the company pays for', async () => {
  const { cart, leg, offer } = await open('EMPRES');
  const { legCode } = leg;
  const benefit = { code: 'GOLD', name: 'Oro', bags: 1, remaining: 1, isTierBenefit: true };
  const bags = listBags(cart, 0, leg, offer);
  const redeemed = redeemBenefit(cart, bags, { travelerIndex: 0, legCode, benefit, offer });
  expect(listBags(redeemed, 0, leg, offer).filter((bag) => bag.isSelected)).toMatchObject([
    { number: 1, isCorporate: true },
    { number: 2, isCorporate: false, isFree: true },
  ]);
});

test('a benefit includes a bag of full weight, even if the traveler has selected a lighter one', async () => {
  const { cart, leg, offer } = await open('ABIERT');
  const { legCode } = leg;
  const benefit = { code: 'GOLD', name: 'Oro', bags: 1, remaining: 1, isTierBenefit: true };
  const light = offer.getAlternateWeightBag('0CD')!;
  const cartWithLightBag = cart.setTravelerAncillaryQuantity(0, light, { legCode, quantity: 1 });
  const bags = listBags(cartWithLightBag, 0, leg, offer);
  const redeemed = redeemBenefit(cartWithLightBag, bags, {
    travelerIndex: 0,
    legCode,
    benefit,
    offer,
  });
  expect(listBags(redeemed, 0, leg, offer).filter((bag) => bag.isSelected)).toMatchObject([
    { type: '0CD', isFree: true },
  ]);
});

test('extra carry-on weight is removed where a cabin upgrade includes it, and stays on the other flight', async () => {
  const { cart, pnr, offers } = await checkIn.open('SEMANA', 'Rivera', 'MANAGE');
  const [out, back] = pnr.getAllLegs().map(toBaggageLeg);
  const find = (from: CartPNR, leg = out!) =>
    getHeavierCarryOn(from, 0, leg, offers.getBaggageAncillaryOffer());
  const toggle = (from: CartPNR, leg = out!) =>
    toggleHeavierCarryOn(from, find(from, leg), { travelerIndex: 0, legCode: leg.legCode });
  const upgrade = cart.getUpsellOffers()[0]!;
  const both = toggle(toggle(cart), back).addCabinUpgradeForAllPassengers(upgrade);
  // The server does not charge for it, even if another device still has it in the cart.
  expect((await checkIn.save(both)).getCartTotal()).toBe(2 * 2400 + 390);

  const { cart: adjustedCart, changes } = removeObsoleteTripAncillaries(both, {
    pnr,
    isGroupInsurable: true,
  });
  expect(changes).toEqual(['CARRY_ON_INCLUDED']);
  expect([out, back].map((leg) => find(adjustedCart, leg).isSelected)).toEqual([false, true]);
  expect([out, back].map((leg) => find(adjustedCart, leg).offer !== undefined)).toEqual([
    false,
    true,
  ]);
});

test.each([
  ['with a Basic fare', 'BASICO'],
  ['on a domestic flight with another fare', 'ABIERT'],
])('extra carry-on weight %s costs what is shown and can be removed', async (_, code) => {
  const { cart, leg, offer } = await open(code);
  const press = (from: CartPNR) =>
    toggleHeavierCarryOn(from, getHeavierCarryOn(from, 0, leg, offer), {
      travelerIndex: 0,
      legCode: leg.legCode,
    });

  const saved = await checkIn.save(press(cart));
  expect(getHeavierCarryOn(saved, 0, leg, offer).isSelected).toBe(true);
  expect(saved.getCartTotal()).toBe(offer.getCarryOnAncillary()!.getCurrency(leg.legCode).total);

  const returned = await checkIn.save(press(saved));
  expect(getHeavierCarryOn(returned, 0, leg, offer).isSelected).toBe(false);
  expect(returned.getCartTotal()).toBe(0);
});

test('extra carry-on weight without prices for each leg is on sale on all of them', async () => {
  const { cart, leg, offer } = await open('ABIERT');
  const product = offer.getCarryOnAncillary()!;
  Object.assign(product, { currencyPerLegArray: [] });
  expect(getHeavierCarryOn(cart, 0, leg, offer).offer).toBe(product);
});

const addPaidBag = (cart: CartPNR, type: string, legCode: string) => {
  const bag = { ancillaryClass: 'PaidTravelerAncillary', type, quantity: 1, legCode };
  const ancillaries = TravelerAncillaryCollection.create({ items: [bag] });
  return cart.changeTraveler(0, (traveler) => traveler.set('ancillaries', ancillaries));
};

test('an additional carry-on piece is distinguished from extra weight', async () => {
  const { cart, leg, offer } = await open('ABIERT');
  const isAdditionalPiece = (type: string) =>
    getHeavierCarryOn(addPaidBag(cart, type, leg.legCode), 0, leg, offer).isAdditionalPiece;
  expect(['0CZ', '0MJ'].map(isAdditionalPiece)).toEqual([true, false]);
});

test('a traveler who has bought the second bag, but not the first, is offered the third', async () => {
  const { cart, leg, offer } = await open('ABIERT');
  const cartWithSecondBag = addPaidBag(cart, '0CE', leg.legCode);
  expect(listBags(cartWithSecondBag, 0, leg, offer).slice(1, 3)).toMatchObject([
    { number: 2, status: 'paid', type: '0CE' },
    { number: 3, status: 'offered', type: '0CF' },
  ]);
});

test('a light bag that is no longer on sale is shown without a weight, not with that of a heavier one', async () => {
  const { cart, leg, offer } = await open('ABIERT');
  const [, bag] = listBags(addPaidBag(cart, '0JH', leg.legCode), 0, leg, offer);
  const format = (current?: BaggageAncillaryOfferUIModel) =>
    formatBagWeight(bag!, { offer: current, storefront: 'mx' });
  expect([format(offer), format()]).toEqual(['15\u00a0kg', undefined]);
});
