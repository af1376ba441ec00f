import { sumAmounts } from '#/models/base/money';
import type { AncillaryRecord, AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type OperationType, OPERATION_TYPES } from '#/models/cart/operationTypes';
import { getOrderedItemKeys, getOwnedItemKeys } from '#/models/cart/purchasedItemKeys';
import { getPurchasesInCart } from '#/models/cart/purchases';
import { getSeatUIModelFromSeatmapUIModel } from '#/models/cart/seatHelpers';

import { connectToAirline } from '../airlineTestUtils';
import { getAuthHeaderForTicket } from '../headers';

const { CHECKIN, MANAGE } = OPERATION_TYPES;

let api: typeof import('../ApiService').ApiService;
let Order: typeof import('#/models/cart/PurchaseOrderUIModel').PurchaseOrderUIModel;
let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
  api = (await import('../ApiService')).ApiService;
  Order = (await import('#/models/cart/PurchaseOrderUIModel')).PurchaseOrderUIModel;
});
afterAll(() => airline.close());

const lastNameOf = (code: string) => (code === 'TITANI' ? 'Luna' : 'Rivera');

/** The cart of a trip's first leg in check-in, or of the whole trip in manage booking. */
async function openCart(code: string, operation: OperationType = CHECKIN): Promise<CartPNR> {
  const lastName = lastNameOf(code);
  const header = getAuthHeaderForTicket(code, lastName);
  if (operation === MANAGE) {
    return (await api.getPNR('mx', lastName, MANAGE, header)).getPNRByIndex(0)!.cart;
  }
  const { carts } = (await api.getPNR('mx', lastName, CHECKIN, header)).getPNRByIndex(0)!;
  return carts.getAllCarts()[0]!.updateType(CHECKIN);
}

interface Choice {
  /** The traveller's place in the cart. */
  who?: number;
  seat?: string;
  /** Product codes. */
  extras?: string[];
  quantity?: number;
  benefit?: string;
  withPoints?: boolean;
}

/** A product that a company pays for is put into a cart as a free copy. */
const asOffered = (product: AncillaryUIModel): AncillaryRecord =>
  product._ravlinJSON.redeemedCorporate
    ? { ...product, currency: { total: 0 }, currencyPerLegArray: null }
    : product;

/** Puts seats and extras into the cart as the screens do: from the seat map and the offers. */
async function choose(cart: CartPNR, ...choices: Choice[]): Promise<CartPNR> {
  const operation = cart.type === MANAGE ? MANAGE : CHECKIN;
  const map = (await api.getSeatmap('mx', cart.id!, operation))._seatmapsBySegment[0]!;
  const legCode = map.segment.segmentCode!;
  const offers = await api.getAncillaries('mx', cart.id!, operation, 'es');
  const products = [
    ...Object.values(offers.getExtraBaggageAncillaries()),
    ...offers.getNonBaggageAncillaries().map(({ ancillary }) => ancillary!),
  ];
  let next = cart;
  for (const { who = 0, seat, extras = [], quantity = 1, benefit, withPoints } of choices) {
    for (const type of extras) {
      const product = asOffered(products.find((offer) => offer.type === type)!);
      next = next.setTravelerAncillaryQuantity(
        who,
        product,
        true,
        legCode,
        quantity,
        benefit,
        withPoints,
      );
    }
    const model = getSeatUIModelFromSeatmapUIModel(seat, map);
    if (model) {
      next = next.changeTraveler(who, (traveler) =>
        traveler.addSegmentChoice(model, map.seatSelectionFee, legCode, withPoints),
      );
    }
  }
  return next;
}

const save = (cart: CartPNR) => api.saveShoppingCart('es', 'mx', cart);

/** What the app reckons by itself. */
const shown = (cart: CartPNR): number =>
  sumAmounts([
    cart.getTotalPriceForAllAncillaryForTravelers(),
    ...cart.getTravelerArray().map((one) => one.getSegmentChoiceCurrencyTotal().total),
  ]);

test.each<[what: string, code: string, total: number, choices: Choice[]]>([
  [
    'two of an extra, and a better seat',
    'ABIERT',
    860,
    [{ who: 1, seat: '9A', extras: ['DPM'], quantity: 2 }],
  ],
  ['the fee for any seat of the basic fare', 'BASICO', 190, [{ seat: '16A' }]],
  [
    'a seat and a bag that a tier gives',
    'TITANI',
    0,
    [{ seat: '5A', extras: ['0CD'], benefit: 'DUVERAZI' }],
  ],
  [
    'a seat and a bag that a company pays, and one more',
    'EMPRES',
    900,
    [{ seat: '9A', extras: ['0IA', '0CD'] }],
  ],
])('the airline asks for what the app shows: %s', async (_what, code, total, choices) => {
  const chosen = await choose(await openCart(code), ...choices);
  const saved = await save(chosen);
  expect([shown(chosen), saved.getCartTotal(), shown(saved)]).toEqual([total, total, total]);
  expect(saved.type).toBe(CHECKIN);
});

test('the lines of a summary count quantities and add up', async () => {
  const choices = [
    { extras: ['DPM', 'QVK'], quantity: 2 },
    { who: 1, extras: ['DPM'] },
  ];
  const saved = await save(await choose(await openCart('FAMILI'), ...choices));
  const { lines } = getPurchasesInCart(saved.getTravelerArray())[0]!;
  expect(lines).toMatchObject([
    { type: 'DPM', quantity: 3, total: 780 },
    { type: 'QVK', quantity: 2, total: 1380 },
  ]);
  expect(saved.getCartTotal()).toBe(780 + 1380);
});

test('a benefit gives as many bags as it says', async () => {
  const bags = { extras: ['0CD', '0CE', '0CF'], benefit: 'DUVERAZI' };
  const saved = await save(await choose(await openCart('TITANI'), bags));
  expect([saved.getCartTotal(), shown(saved)]).toEqual([1600, 1600]);
  const redeemed = saved.travelerInfo.get(0)!.benefitRedeemedCollection!.items;
  expect(redeemed.map(({ cobrandCode }) => cobrandCode)).toEqual(['DUVERAZI', 'DUVERAZI']);
});

test('an upgrade is owed once for each traveller, is known when it is bought, and checks nobody in', async () => {
  const cart = await openCart('LIGERA');
  const offer = cart.getUpsellOffers()[0]!;
  const saved = await save(cart.addCabinUpgradeForAllPassengers(offer));
  expect([saved.getCartTotal(), shown(saved)]).toEqual([4800, 4800]);
  await pay(saved, { operation: 'UPGRADE' });
  const later = await openCart('LIGERA');
  expect(later.upsellOffers!.getBoughtAncillaries()).toMatchObject([
    { segmentCode: offer.segmentCode },
  ]);
  expect(later.getAllTravelers().some(({ checkinStatus }) => Boolean(checkinStatus))).toBe(false);
});

test('a seat in front of a Basic fare moves everybody at the price on offer, until it is given back', async () => {
  const cart = await openCart('MEJORA', MANAGE);
  const map = (await api.getSeatmap('mx', cart.id!, MANAGE))._seatmapsBySegment[0]!;
  const { choice } = getSeatUIModelFromSeatmapUIModel('2A', map)!;
  expect(choice && 'upsell' in choice && choice.getUpgradeTotal()).toBe(4800);
  const take = async () => save(await choose(cart, { seat: '16A' }, { who: 1, seat: '2A' }));

  const taken = await take();
  expect([taken.getCartTotal(), shown(taken)]).toEqual([3 * 4800, 3 * 4800]);
  const { segmentCode = '' } = map.segment;
  const back = await save(taken.changeTraveler(1, (one) => one.removeSegmentChoice(segmentCode)));
  expect([back.getCartTotal(), shown(back)]).toEqual([0, 0]);

  await pay(await take());
  const later = await openCart('MEJORA', MANAGE);
  const inFront = later
    .getTravelerArray()
    .map((one) => one.getTravelerSegmentCodesWithBookingClass('F').length);
  expect(inFront).toEqual([2, 2, 2]);
});

const CARD = { cardNumber: '4111111111111111', cvc: '123', expirationDate: '2099-01' };

interface Payer {
  userToken?: string;
  cardId?: string;
  operation?: 'UPGRADE';
}

function pay(cart: CartPNR, { userToken, cardId, operation }: Payer = {}) {
  const order = new Order({
    shoppingCartModel: cart,
    operation,
    paymentInfo: cardId
      ? {
          paymentType: 'CREDIT',
          creditCardSource: 'SAVED',
          creditCardInfo: { cardId, securityCode: '123', expiryDate: '2099-01' },
        }
      : { paymentType: 'CREDIT', creditCardSource: 'NEW', creditCardInfo: CARD },
  });
  const submit = cart.type === MANAGE ? api.submitPaymentManage : api.submitPaymentCheckIn;
  return submit('mx', 'es', order, userToken);
}

async function signIn() {
  const { userToken, userProfile } = await api.signInUserProfile('mx', '100200302', 'Norvane2026');
  return { token: userToken!, account: userProfile!.account! };
}

test('points pay for seats and bags, and leave the balance with the payment', async () => {
  const { token, account } = await signIn();
  const cart = (await openCart('SEMANA', MANAGE)).setMainTravelerTokenAndProfileData(
    token,
    account,
  );
  const chosen = await choose(
    cart,
    { seat: '9A', extras: ['0CD'], withPoints: true },
    { who: 1, seat: '11A' },
  );
  const saved = await save(chosen);
  const points = 4 * (340 + 900);
  expect([shown(saved), saved.getCartTotal()]).toEqual([340, 340]);
  expect([chosen, saved].map((one) => one.getTotalShoppingCartPoints())).toEqual([points, points]);
  expect((await signIn()).account.balance).toBe(account.balance);
  // Whoever goes on with the phone after the member has signed out pays with money.
  await expect(pay(saved)).rejects.toMatchObject({ code: '27531301' });
  await pay(saved, { userToken: token });
  expect((await signIn()).account.balance).toBe(account.balance! - points);
});

test.each<[what: string, code: string, change: (cart: CartPNR) => Promise<CartPNR> | CartPNR]>([
  [
    'a seat, a bag and an extra',
    'SEMANA',
    (cart) => choose(cart, { seat: '9A', extras: ['0CD', 'DPM'] }),
  ],
  ['another bag', 'SEMANA', (cart) => choose(cart, { extras: ['0CE'] })],
  [
    'the cabin in front',
    'SEMANA',
    (cart) => cart.addCabinUpgradeForAllPassengers(cart.getUpsellOffers()[0]!),
  ],
])(
  '%s of an order stands on the trip once it is paid, and not before',
  async (_what, code, change) => {
    const saved = await save(await change(await openCart(code)));
    const ordered = saved.getTravelerArray().flatMap(getOrderedItemKeys);
    const listThere = async () => {
      const owned = (await openCart(code)).getAllTravelers().toArray().flatMap(getOwnedItemKeys);
      return ordered.filter((thing) => owned.includes(thing));
    };
    expect(await listThere()).toEqual([]);
    await pay(saved);
    expect(await listThere()).toEqual(ordered);
    expect(ordered).not.toEqual([]);
  },
);

test('a free bag that another order brings does not make the extra beside it look paid', async () => {
  const freeBag = { extras: ['0CD'], benefit: 'DUVERAZI' };
  const open = async (...choices: Choice[]) =>
    save(await choose(await openCart('TITANI'), ...choices));
  const ordered = (await open(freeBag, { extras: ['DPM'] })).getTravelerArray();
  await pay(await open(freeBag));
  const owned = (await openCart('TITANI')).getTravelerArray().flatMap(getOwnedItemKeys);
  expect(owned).toContainEqual(expect.stringContaining('0CD'));
  const things = ordered.flatMap(getOrderedItemKeys);
  expect(things).toHaveLength(1);
  expect(owned).not.toContain(things[0]);
});

test('a saved card pays for its member only', async () => {
  const { token } = await signIn();
  const { userProfile } = await api.signInUserProfile('mx', '100200302', 'Norvane2026');
  const card = userProfile!.personalCreditCards!.items[0]!;
  const saved = await save(await choose(await openCart('CONEXI'), { extras: ['0CD'] }));
  await expect(pay(saved, { cardId: String(card.id) })).rejects.toMatchObject({ code: '27531301' });
  expect(await pay(saved, { userToken: token, cardId: String(card.id) })).toHaveProperty('paid');
});

test('a cart that is paid sells nothing more, and a repeated order charges nothing again', async () => {
  const saved = await save(await choose(await openCart('VAYVEN'), { extras: ['0CD'] }));
  const paid = await pay(saved);
  expect(await pay(saved)).toEqual(paid);
  await expect(save(saved)).rejects.toMatchObject({ code: 'CART_PAID' });
  const again = (await openCart('VAYVEN')).getTravelerArray()[0]!;
  expect(again.getPaidBaggageAncillaries().map(({ quantity }) => quantity)).toEqual([1]);
});

test('what the first passenger gave for all is taken back after it was saved', async () => {
  const cart = await openCart('ABIERT');
  const [first, companion] = cart.getTravelerArray();
  const address = {
    destinationAddress: 'Main 1',
    destinationCity: 'Reno',
    destinationState: 'NV',
  };
  const write = (to: CartPNR, destinationForAllPax: boolean) =>
    save(to.updateTravelerInCart({ ...address, destinationForAllPax }, first!.id));
  const stayOf = (of: CartPNR) =>
    of.getTravelerArray().find(({ id }) => id === companion!.id)?.destinationAddress.city;

  const shared = await write(cart, true);
  expect(stayOf(shared)).toBe('Reno');
  expect(stayOf(await write(shared, false))).toBeUndefined();
  expect(stayOf(await openCart('ABIERT'))).toBeUndefined();
});
