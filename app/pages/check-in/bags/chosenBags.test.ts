import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { connectToAirline } from '#/services/connectForTest';
import { getAuthHeaderForTicket } from '#/services/headers';

import {
  type BagTrip,
  chooseBags,
  chooseCarryOn,
  getBagTrip,
  getCarryOn,
  listBags,
} from './chosenBags';
import { listOpenBenefits, redeemBenefit } from './benefits';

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
  const trip = getBagTrip(pnr.getAllLegs()[0]!);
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
  const find = (from: CartPNR) =>
    listOpenBenefits(from, 0, legCode, listBags(from, 0, trip, offer))[0];
  let next = cart;
  let used = 0;
  for (let benefit = find(next); benefit && used < 9; used += 1) {
    next = redeemBenefit(next, listBags(next, 0, trip, offer), { who: 0, legCode, benefit });
    benefit = find(next);
  }
  // Two of the tier, and one of each card.
  expect(used).toBe(4);
  expect(numbersOf(next, trip, offer).chosen).toHaveLength(used);
  const [{ lines }] = getPurchasesInCart(next.getTravelerArray());
  expect(lines).toMatchObject([{ quantity: used, total: 0 }]);
  expect((await api.saveShoppingCart('es', 'mx', next)).getCartTotal()).toBe(0);
});

test('more weight in the cabin is held once chosen, charged as shown, and can be given back', async () => {
  const { cart, trip, offer } = await open('BASICO');
  const press = (from: CartPNR) =>
    chooseCarryOn(from, getCarryOn(from, 0, trip, offer), { who: 0, legCode: trip.legCode });

  const saved = await api.saveShoppingCart('es', 'mx', press(cart));
  expect(getCarryOn(saved, 0, trip, offer).isChosen).toBe(true);
  expect(saved.getCartTotal()).toBe(offer.getCarryOnAncillary()!.getCurrency(trip.legCode).total);

  const returned = await api.saveShoppingCart('es', 'mx', press(saved));
  expect(getCarryOn(returned, 0, trip, offer).isChosen).toBe(false);
  expect(returned.getCartTotal()).toBe(0);
});
