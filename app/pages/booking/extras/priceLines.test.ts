import { sumAmounts } from '#/models/base/money';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { AncillaryOfferUIModel, getOfferProduct } from '#/models/booking/bookingOffers';
import { getPriceBreakdown } from '#/models/booking/priceBreakdown';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { SeatUIModel } from '#/models/cart/seatmaps';

import { getExtraLines } from '../shared/purchase/extraLines';
import { setUpBookingTests } from './bookingTestUtils';
import { arrangeBoxes, getBoxPrice, hasSeveralPrices, isSoldPerLeg } from './ancillaryBoxes';
import { getTravelerKits } from './traveler-selection/kits';
import {
  BenefitsPriorityBooking,
  canBuyPriorityBoarding,
  withPriorityBoarding,
} from '../shared/prioritySegments';

const { open, save, readOffers } = setUpBookingTests();

test('the listed prices of the extras add up to what the airline charges for them', async () => {
  const { cart, offers } = await open({ from: 'TIJ', to: 'MEX' });
  const find = (type: string) =>
    offers.collection.find(
      (offer) => getOfferProduct(offer)?.type === type,
    ) as AncillaryOfferUIModel;
  const listPrices = (saved: BookingShoppingCartUIModel) =>
    saved.getTravelersCollection()!.flatMap((traveler) => {
      const { tripLines, linesByLeg } = getExtraLines(traveler, {
        offers: offers.collection,
        storefront: 'mx',
      });
      return [...tripLines, ...linesByLeg.flatMap(({ lines }) => lines)].flatMap(
        ({ price }) => price || [],
      );
    });

  const { legCode } = cart.fareChoices!.collection.get(0)!.segments!;
  const bagsOfLeg = ['0CD', '0DC'].map((type) => ({
    ancillary: { type, currency: null },
    quantity: 1,
    legCode,
  }));
  const bags = await save(cart.setMultipleAncillariesToMultipleTravelers({ 0: bagsOfLeg }, false));
  expect(listPrices(bags.cart)).toEqual([900, 1100]);

  const passes = { [legCode!]: [0, 1] };
  const pass = getOfferProduct(find('029'))!;
  const withBridgePass = await save(
    bags.cart.setLegTravelerAncillaryToMultipleTravelers(passes, {}, pass),
  );
  const flights = BenefitsPriorityBooking(cart, find('PRI')).map((segment) => ({
    ...segment,
    isCheck: true,
  }));
  const withPriority = await save(withPriorityBoarding(withBridgePass.cart, find('PRI'), flights));
  expect([withBridgePass, withPriority].map((saved) => canBuyPriorityBoarding(saved.cart))).toEqual(
    [true, false],
  );

  // The first traveler has the whole kit, the second one a part of it.
  const kit = getOfferProduct(find('KEN'))!;
  const [allParts = [], someParts = []] = getTravelerKits(withPriority.cart, kit).map(
    ({ options }) => options.map(({ product }) => product),
  );
  const withKits = await save(
    withPriority.cart.setOptionTravelerAncillaryToMultipleTravelers(
      kit,
      { 0: allParts, 1: someParts.slice(1, 2) },
      { 0: [], 1: [] },
    ),
  );
  expect(sumAmounts(listPrices(withKits.cart))).toBe(
    sumAmounts([bags, withBridgePass, withPriority, withKits].map(({ more }) => more)),
  );
  expect([withBridgePass, withPriority, withKits].map(({ more }) => more > 0)).toEqual([
    true,
    true,
    true,
  ]);
  // The insurance of a full kit is not listed separately.
  expect(getPriceBreakdown(withKits.cart).map(({ kind }) => kind)).toEqual(['flights', 'extras']);
});

test('a round trip marks the extras that are paid for each leg', async () => {
  const { cart, offers } = await open({ from: 'TIJ', to: 'MEX' });
  const perLeg = offers.collection.filter((offer) => isSoldPerLeg(offer, cart));
  expect(perLeg.map((offer) => getOfferProduct(offer)?.type ?? 'bags')).toEqual(['bags', '029']);
  // The second bag costs more than the first. All other extras have one price.
  const offersWithSeveralPrices = offers.collection.filter((offer) => hasSeveralPrices(offer));
  expect(offersWithSeveralPrices.map(({ isBaggageAncillary }) => isBaggageAncillary)).toEqual([
    true,
  ]);
});

test.each([
  ['the lowest price of a leg', [30, 20], { price: 20, isFrom: true }],
  ['the general price if that is lower', [30, null], { price: 25, isFrom: true }],
  ['the only price if a leg has the general one', [25, null], { price: 25, isFrom: false }],
])('the box of the bridge pass shows %s', (_price, legPrices, shown) => {
  const ancillary = AncillaryUIModel.create({
    type: '029',
    currency: { total: 25 },
    currencyPerLegArray: legPrices.map((price, index) => ({
      legCode: `L${index}`,
      currency: price ? { base: price, total: price } : null,
    })),
  });
  const offer = AncillaryOfferUIModel.create({ ancillary });
  expect({ price: getBoxPrice(offer), isFrom: hasSeveralPrices(offer) }).toEqual(shown);
});

test('priority boarding is not sold for the way over the border bridge', async () => {
  const { cart, offers } = await open({ from: 'TJX', to: 'MEX' });
  const priority = offers.collection.find((offer) => getOfferProduct(offer)?.type === 'PRI');
  const flights = BenefitsPriorityBooking(cart, priority as AncillaryOfferUIModel);
  expect(flights.map(({ departure, total }) => [departure, total])).toEqual([
    ['TIJ', 180],
    ['MEX', 180],
  ]);
});

test('members whose tier includes priority boarding are offered better seats until they have one', async () => {
  const { cart } = await open({ passengers: { ADULT: 1, CHILD: 0, INFANT: 0 } });
  const [traveler] = cart.getTravelersCollection()!;
  const member = { frequentFlyerNumber: '100200302', frequentFlyerProgram: 'QV' };
  const { cart: memberCart } = await save(cart.setTravelers([traveler!.change(member)]));
  const { collection } = await readOffers(memberCart);
  const offersSeats = (changed: typeof cart) =>
    arrangeBoxes(collection, changed).others.some(({ isUpgradeAncillary }) => isUpgradeAncillary);
  expect([canBuyPriorityBoarding(memberCart), offersSeats(memberCart)]).toEqual([false, true]);
  const seat = new SeatUIModel({
    seatChoiceClass: 'SeatChoiceUpsell',
    choice: { type: 'DAZAVI_UPGRADE' },
  });
  const [memberTraveler] = memberCart.getTravelersCollection()!;
  const seated = memberCart
    .getSegmentCodesForSeatmap()!
    .map(String)
    .reduce(
      (seatedTraveler, flight) => seatedTraveler.addSegmentChoice(seat, null, flight),
      memberTraveler!,
    );
  expect(offersSeats(memberCart.setTravelers([seated]))).toBe(false);
});
