import { sumAmounts } from '#/models/base/money';
import { type AncillaryOfferUIModel, getOfferProduct } from '#/models/booking/bookingOffers';
import { getPriceBreakdown } from '#/models/booking/priceBreakdown';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { getExtraLines } from '../shared/purchase/extraLines';
import { setUpBookingTests } from './bookingTestUtils';
import { hasSeveralPrices, isSoldPerLeg } from './boxes';
import { getTravelerKits } from './traveler-selection/kits';
import {
  BenefitsPriorityBooking,
  canBuyPriorityBoarding,
  withPriorityBoarding,
} from '../shared/prioritySegments';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const { open, save } = setUpBookingTests();

test('what the cart and the confirmation list of the extras adds up to what is charged for them', async () => {
  const { cart, offers } = await open({ from: 'TIJ', to: 'MEX' });
  const find = (type: string) =>
    offers.collection.find((one) => getOfferProduct(one)?.type === type) as AncillaryOfferUIModel;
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
  const ofLeg = ['0CD', '0DC'].map((type) => ({
    ancillary: { type, currency: null },
    quantity: 1,
    legCode,
  }));
  const bags = await save(cart.setMultipleAncillariesToMultipleTravelers({ 0: ofLeg }, false));
  expect(listPrices(bags.cart)).toEqual([900, 1100]);

  const passes = { [legCode!]: [0, 1] };
  const pass = getOfferProduct(find('029'))!;
  const crossing = await save(
    bags.cart.setLegTravelerAncillaryToMultipleTravelers(passes, {}, pass),
  );
  const flights = BenefitsPriorityBooking(cart, find('PRI')).map((one) => ({
    ...one,
    isCheck: true,
  }));
  const early = await save(withPriorityBoarding(crossing.cart, find('PRI'), flights));
  expect([crossing, early].map((one) => canBuyPriorityBoarding(one.cart))).toEqual([true, false]);

  // The first has the whole kit, the second a part of it.
  const kit = getOfferProduct(find('KEN'))!;
  const [all = [], some = []] = getTravelerKits(early.cart, kit).map(({ options }) =>
    options.map(({ product }) => product),
  );
  const packed = await save(
    early.cart.setOptionTravelerAncillaryToMultipleTravelers(
      kit,
      { 0: all, 1: some.slice(1, 2) },
      { 0: [], 1: [] },
    ),
  );
  expect(sumAmounts(listPrices(packed.cart))).toBe(
    sumAmounts([bags, crossing, early, packed].map(({ more }) => more)),
  );
  expect([crossing, early, packed].map(({ more }) => more > 0)).toEqual([true, true, true]);
  // The insurance in a whole kit is no insurance of its own.
  expect(getPriceBreakdown(packed.cart).map(({ kind }) => kind)).toEqual(['flights', 'extras']);
});

test('who goes and comes back reads which extras cost their price again on each way', async () => {
  const { cart, offers } = await open({ from: 'TIJ', to: 'MEX' });
  const perLeg = offers.collection.filter((offer) => isSoldPerLeg(offer, cart));
  expect(perLeg.map((offer) => getOfferProduct(offer)?.type ?? 'bags')).toEqual(['bags', '029']);
  // The first bag costs less than the next; all else has one price.
  const several = offers.collection.filter((offer) => hasSeveralPrices(offer));
  expect(several.map(({ isBaggageAncillary }) => isBaggageAncillary)).toEqual([true]);
});

test('nobody pays to board first on the way over the bridge', async () => {
  const { cart, offers } = await open({ from: 'TJX', to: 'MEX' });
  const priority = offers.collection.find((one) => getOfferProduct(one)?.type === 'PRI');
  const flights = BenefitsPriorityBooking(cart, priority as AncillaryOfferUIModel);
  expect(flights.map(({ departure, total }) => [departure, total])).toEqual([
    ['TIJ', 180],
    ['MEX', 180],
  ]);
});
