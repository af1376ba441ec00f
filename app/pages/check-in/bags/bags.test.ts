import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { connectToAirline } from '#/services/connectForTest';
import { getAuthHeaderForTicket } from '#/services/headers';

import { type BagTrip, chooseBags, listBags } from './bags';
import { listBenefits, redeemBenefit } from './benefits';

const { CHECKIN } = OPERATION_TYPES;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let api: typeof import('#/services/ApiService').ApiService;
beforeAll(async () => {
  airline = await connectToAirline();
  api = (await import('#/services/ApiService')).ApiService;
});
afterAll(() => airline.close());

const open = async (code: string, lastName = 'Rivera') => {
  const header = getAuthHeaderForTicket(code, lastName);
  const pnr = (await api.getPNR('mx', lastName, CHECKIN, header)).getPNRByIndex(0)!;
  const cart = pnr.carts.getAllCarts()[0]!.updateType(CHECKIN);
  const offers = await api.getAncillaries('mx', cart.id!, CHECKIN, 'es');
  const leg = pnr.getAllLegs()[0]!;
  const trip = { legCode: leg.legCode, isInternational: leg.isInternationalFlight() };
  return { cart, trip, offer: offers.getBaggageAncillaryOffer()! };
};

const numbersOf = (cart: CartPNR, trip: BagTrip, offer: BaggageAncillaryOfferUIModel) => {
  const bags = listBags(cart, 0, trip, offer);
  return {
    included: bags.filter(({ status }) => status === 'included').length,
    chosen: bags.filter(({ isChosen }) => isChosen).map(({ number }) => number),
  };
};

test('a bag comes with those before it, costs what the airline charges, and can be given back', async () => {
  const { cart, trip, offer } = await open('ABIERT');
  const choose = (from: CartPNR, upTo: number) =>
    chooseBags(from, listBags(from, 0, trip, offer), { who: 0, legCode: trip.legCode, upTo });

  const three = choose(cart, 3);
  expect(numbersOf(three, trip, offer)).toEqual({ included: 1, chosen: [2, 3] });
  const saved = await api.saveShoppingCart('es', 'mx', three);
  expect(saved.getCartTotal()).toBe(three.getAmountDue());
  expect(saved.getCartTotal()).toBe(2150);

  const none = choose(saved, 1);
  expect(numbersOf(none, trip, offer).chosen).toEqual([]);
  expect((await api.saveShoppingCart('es', 'mx', none)).getCartTotal()).toBe(0);
});

test('a benefit pays for as many bags as it says, and no more', async () => {
  const { cart, trip, offer } = await open('TITANI', 'Luna');
  const { legCode } = trip;
  let next = cart;
  let used = 0;
  for (let [benefit] = listBenefits(next, 0, legCode); benefit && used < 9; used += 1) {
    next = redeemBenefit(next, listBags(next, 0, trip, offer), { who: 0, legCode, benefit });
    [benefit] = listBenefits(next, 0, legCode);
  }
  expect(numbersOf(next, trip, offer).chosen).toHaveLength(used);
  expect((await api.saveShoppingCart('es', 'mx', next)).getCartTotal()).toBe(0);
});
