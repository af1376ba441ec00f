import {
  setAllCovers,
  type CoverCode,
  getCoverTotal,
  getLowestCoverPrice,
  getProtection,
  getShownCovers,
  type InsuredTraveler,
  toggleCover,
} from '#/models/rules/covers';
import { isPurchasable } from '#/components/extras/priority-boarding/segments';
import { AncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import {
  cartRecord,
  getSegmentCode,
  money,
  product,
  readCart,
  travelerRecord,
} from '#/models/cart/cartFixtures';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getProductCost, getPurchasesInCart } from '#/models/cart/purchases';

import { setUpCheckInTests } from '../shared/checkInTestUtils';
import { listPrioritySegments } from './priority/prioritySegments';
import { getDiscount, getExtraPrice, listEligibleTravelers, setExtra } from './extraSelection';
import { getInsuredTravelers, applyCoversToCart } from '../shared/insurance/covers';

const { open, save, pay, fetchSeatmaps } = setUpCheckInTests();

const listShownCovers = (insured: InsuredTraveler) =>
  getShownCovers(insured).map(({ code, isSelected }) => (isSelected ? `+${code}` : code));

test('an extra for all travelers costs what the airline charges, and can be removed for one of them', async () => {
  const { cart, offers, leg } = await open('ABIERT');
  const { legCode } = leg;
  const offer = offers
    .getNonBaggageAncillaries()
    .find(({ ancillary }) => ancillary.type === 'DPM')!;
  const changeExtra = (from: CartPNR, travelerIndexes: number[], shouldAdd: boolean) => {
    const travelers = listEligibleTravelers(from, offer, legCode).filter((traveler) =>
      travelerIndexes.includes(traveler.travelerIndex),
    );
    return setExtra(from, offer, { travelers, legCode, shouldAdd });
  };

  const both = changeExtra(cart, [0, 1], true);
  const saved = await save(both);
  expect(saved.getCartTotal()).toBe(520);
  expect(both.getAmountDue()).toBe(520);
  // The extra belongs to the whole trip, not only to the leg that is checking in.
  expect(getPurchasesInCart(saved.getTravelerArray())).toMatchObject([{ route: '' }]);

  const selectedOnce = changeExtra(saved, [1], false);
  expect(selectedOnce.getAmountDue()).toBe(260);
  const after = await save(selectedOnce);
  expect(after.getCartTotal()).toBe(260);
  expect(listEligibleTravelers(after, offer, legCode).map(({ isSelected }) => isSelected)).toEqual([
    true,
    false,
  ]);
});

test.each([
  ['the whole trip', false, 800],
  ['a leg', true, 400],
])('an extra for %s is offered at the price that the cart charges', (_, isForLeg, price) => {
  const legCode = getSegmentCode(0);
  const offer = new AncillaryOfferUIModel({
    ancillary: {
      ...product('QVK', 800),
      currencyPerLegArray: [{ legCode, currency: money(400) }],
    },
    appliesToIndividualLegs: isForLeg,
  });
  const cart = readCart(cartRecord([travelerRecord(0, [0], { ancillaries: {} })]));
  const travelers = listEligibleTravelers(cart, offer, legCode);
  const changed = setExtra(cart, offer, { travelers, legCode, shouldAdd: true });
  expect(getProductCost(changed.getTravelerArray(), 'QVK')).toBe(price);
  expect(getExtraPrice(offer, legCode).total).toBe(price);
});

test('the pass for the border bridge belongs to its leg, whatever the offer says', async () => {
  const { cart, offers, leg } = await open('FRONTE');
  const { legCode } = leg;
  const pass = offers
    .getNonBaggageAncillaries()
    .find(({ ancillary }) => ancillary.type === zivAncillaryType)!;
  const offer = new AncillaryOfferUIModel({ ...pass, appliesToIndividualLegs: false });
  const travelers = listEligibleTravelers(cart, offer, legCode);
  const withPass = setExtra(cart, offer, { travelers, legCode, shouldAdd: true });
  expect(withPass.checkIfAncillaryIsInCartAndHasQuantityByLegCode(zivAncillaryType, legCode)).toBe(
    true,
  );

  // A pass that was sold for the whole trip, or that has a QR code, is not sold again.
  const paid = { _meta: { class: 'PaidTravelerAncillary' }, type: zivAncillaryType, quantity: 1 };
  const ancillary = { ...pass.ancillary._ravlinJSON, qrcode: 'M1RIVERA' };
  const issued = { _meta: { class: 'TravelerAncillary' }, ancillary, legCode, quantity: 1 };
  for (const item of [paid, issued]) {
    const ancillaries = { _collection: [item] };
    const paidCart = readCart(cartRecord([travelerRecord(0, [0], { ancillaries })]));
    expect(listEligibleTravelers(paidCart, offer, legCode)).toMatchObject([{ isPaid: true }]);
  }
});

test('covers change to their larger version with the basic insurance, and are charged as shown', async () => {
  const { cart, offers, pnr } = await open('ABIERT');
  const [ana, luis] = getInsuredTravelers(cart, offers, pnr) as [InsuredTraveler, InsuredTraveler];
  const press = (...codes: CoverCode[]) => codes.reduce(toggleCover, ana);

  expect(listShownCovers(ana)).toEqual(['QVS', 'SXC', 'SDE']);
  expect(listShownCovers(press('SXC'))).toEqual(['QVS', '+SXC', 'SDE']);
  expect(listShownCovers(press('SXC', 'QVS'))).toEqual(['+QVS', '+SXP', 'SEP']);
  expect(listShownCovers(press('SXC', 'QVS', 'QVS'))).toEqual(['QVS', '+SXC', 'SDE']);
  expect(
    [[], ['QVS'], ['SDE'], ['QVS', 'SEP']].map((codes) =>
      getProtection(press(...(codes as CoverCode[]))),
    ),
  ).toEqual(['none', 'basic', 'without-basic', 'extended']);

  const all = setAllCovers(ana, true);
  expect(getProtection(all)).toBe('full');
  expect([ana, all].map((insured) => getLowestCoverPrice([insured]))).toEqual([120, 120]);
  expect(setAllCovers(all, false)).toEqual(ana);

  const saved = await save(applyCoversToCart(cart, offers, [all, toggleCover(luis, 'SDE')]));
  expect(saved.getCartTotal()).toBe(getCoverTotal([all]) + 120);
  const reloaded = getInsuredTravelers(saved, offers, pnr);
  expect(reloaded.map(listShownCovers)).toEqual([
    ['+QVS', '+SXP', '+SEP'],
    ['QVS', 'SXC', '+SDE'],
  ]);
  expect(applyCoversToCart(saved, offers, reloaded)).toBe(saved);
});

test('a traveler who has the group insurance of another market is offered no covers', async () => {
  const { offers, pnr } = await open('ABIERT');
  const insurance = { _meta: { class: 'PaidTravelerAncillary' }, type: 'SVI', quantity: 1 };
  const cart = readCart(
    cartRecord([
      travelerRecord(0, [0], { ancillaries: { _collection: [insurance] } }),
      travelerRecord(1, [0], { ancillaries: {} }),
    ]),
  );
  expect(getInsuredTravelers(cart, offers, pnr).map(({ travelerIndex }) => travelerIndex)).toEqual([
    1,
  ]);
});

test('priority boarding is not sold on a flight where all travelers have a seat that includes it', async () => {
  const openTrip = () => open('SEMANA', 'Rivera', 'MANAGE');
  const listFlightsOnSale = ({ cart, offers, pnr }: Awaited<ReturnType<typeof openTrip>>) => {
    const products = offers.getNonBaggageAncillaries().map(({ ancillary }) => ancillary);
    const priority = products.find(({ type }) => type === 'PRI')!;
    return listPrioritySegments(cart, pnr, priority).map(isPurchasable);
  };
  const trip = await openTrip();
  const [flight = ''] = trip.leg.getSegmentCodesForSeatmap();
  const [seatmap] = (await fetchSeatmaps(trip.cart)).getSeatmapsByLeg([flight]);
  const freeSeats = seatmap!.sections
    .find(({ code }) => code === 'QV_PLUS')!
    .rows.flatMap(({ seats }) => seats)
    .filter(({ status }) => status === 'AVAILABLE');
  const selectSeat = (cart: CartPNR, travelerIndex: number) =>
    cart.copySeatsFrom([
      cart.travelerInfo
        .get(travelerIndex)!
        .addSegmentChoice(freeSeats[travelerIndex]!, null, flight),
    ]);
  await pay(await save(selectSeat(trip.cart, 0)));
  const paid = await openTrip();
  expect(listFlightsOnSale(paid)).toEqual([true, true]);
  expect(listFlightsOnSale({ ...paid, cart: selectSeat(paid.cart, 1) })).toEqual([false, true]);
});

test.each([
  ['20', 500],
  ['100', undefined],
  ['', undefined],
  ['soon', undefined],
])('a discount of "%s" on 400 shows the old price %s', (discount, oldPrice) => {
  expect(getDiscount(400, discount).oldPrice).toBe(oldPrice);
});
