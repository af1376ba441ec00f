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

const getLastName = (code: string) => (code === 'TITANI' ? 'Luna' : 'Rivera');

async function openCart(code: string, operation: OperationType = CHECKIN): Promise<CartPNR> {
  const lastName = getLastName(code);
  const header = getAuthHeaderForTicket(code, lastName);
  if (operation === MANAGE) {
    return (await api.getPNR('mx', lastName, MANAGE, header)).getPNRByIndex(0)!.cart;
  }
  const { carts } = (await api.getPNR('mx', lastName, CHECKIN, header)).getPNRByIndex(0)!;
  return carts.getAllCarts()[0]!.updateType(CHECKIN);
}

interface Selection {
  traveler?: number;
  seat?: string;
  extras?: string[];
  quantity?: number;
  benefit?: string;
  withPoints?: boolean;
}

/** Products that the traveler's company pays for are added to a cart as free copies. */
const toCartProduct = (product: AncillaryUIModel): AncillaryRecord =>
  product._ravlinJSON.redeemedCorporate
    ? { ...product, currency: { total: 0 }, currencyPerLegArray: null }
    : product;

async function addToCart(cart: CartPNR, ...selections: Selection[]): Promise<CartPNR> {
  const operation = cart.type === MANAGE ? MANAGE : CHECKIN;
  const map = (await api.getSeatmap('mx', cart.id!, operation))._seatmapsBySegment[0]!;
  const legCode = map.segment.segmentCode!;
  const offers = await api.getAncillaries('mx', cart.id!, operation, 'es');
  const products = [
    ...Object.values(offers.getExtraBaggageAncillaries()),
    ...offers.getNonBaggageAncillaries().map(({ ancillary }) => ancillary!),
  ];
  let next = cart;
  for (const {
    traveler: travelerIndex = 0,
    seat,
    extras = [],
    quantity = 1,
    benefit,
    withPoints,
  } of selections) {
    for (const type of extras) {
      const product = toCartProduct(products.find((offer) => offer.type === type)!);
      next = next.setTravelerAncillaryQuantity(travelerIndex, product, {
        legCode,
        quantity,
        reason: benefit,
        withPoints,
      });
    }
    const model = getSeatUIModelFromSeatmapUIModel(seat, map);
    if (model) {
      next = next.changeTraveler(travelerIndex, (traveler) =>
        traveler.addSegmentChoice(model, map.seatSelectionFee, legCode, withPoints),
      );
    }
  }
  return next;
}

const save = (cart: CartPNR) => api.saveShoppingCart('es', 'mx', cart);

const getItemTotal = (cart: CartPNR): number =>
  sumAmounts([
    cart.getTotalPriceForAllAncillaryForTravelers(),
    ...cart.getTravelerArray().map((traveler) => traveler.getSegmentChoiceCurrencyTotal().total),
  ]);

test.each<[what: string, code: string, total: number, selections: Selection[]]>([
  [
    'two of one extra, and a paid seat',
    'ABIERT',
    860,
    [{ traveler: 1, seat: '9A', extras: ['DPM'], quantity: 2 }],
  ],
  ['the fee for a seat with the basic fare', 'BASICO', 190, [{ seat: '16A' }]],
  [
    'a seat and a bag that are free for the tier of the member',
    'TITANI',
    0,
    [{ seat: '5A', extras: ['0CD'], benefit: 'DUVERAZI' }],
  ],
  [
    'a seat and a bag that the company pays, and another bag',
    'EMPRES',
    900,
    [{ seat: '9A', extras: ['0IA', '0CD'] }],
  ],
])(
  'the server charges the total that the app shows: %s',
  async (_what, code, total, selections) => {
    const selected = await addToCart(await openCart(code), ...selections);
    const saved = await save(selected);
    expect([getItemTotal(selected), saved.getCartTotal(), getItemTotal(saved)]).toEqual([
      total,
      total,
      total,
    ]);
    expect(saved.type).toBe(CHECKIN);
  },
);

test('the lines of the summary contain quantities and add up to the total', async () => {
  const selections = [
    { extras: ['DPM', 'QVK'], quantity: 2 },
    { traveler: 1, extras: ['DPM'] },
  ];
  const saved = await save(await addToCart(await openCart('FAMILI'), ...selections));
  const { lines } = getPurchasesInCart(saved.getTravelerArray())[0]!;
  expect(lines).toMatchObject([
    { type: 'DPM', quantity: 3, total: 780 },
    { type: 'QVK', quantity: 2, total: 1380 },
  ]);
  expect(saved.getCartTotal()).toBe(780 + 1380);
});

test('a benefit includes only its number of free bags', async () => {
  const bags = { extras: ['0CD', '0CE', '0CF'], benefit: 'DUVERAZI' };
  const saved = await save(await addToCart(await openCart('TITANI'), bags));
  expect([saved.getCartTotal(), getItemTotal(saved)]).toEqual([1600, 1600]);
  const redeemed = saved.travelerInfo.get(0)!.benefitRedeemedCollection!.items;
  expect(redeemed.map(({ cobrandCode }) => cobrandCode)).toEqual(['DUVERAZI', 'DUVERAZI']);
});

test('an upgrade is charged once for each traveler, is known after its purchase, and does not check in any traveler', async () => {
  const cart = await openCart('LIGERA');
  const offer = cart.getUpsellOffers()[0]!;
  const saved = await save(cart.addCabinUpgradeForAllPassengers(offer));
  expect([saved.getCartTotal(), getItemTotal(saved)]).toEqual([4800, 4800]);
  await pay(saved, { operation: 'UPGRADE' });
  const later = await openCart('LIGERA');
  expect(later.upsellOffers!.getBoughtAncillaries()).toMatchObject([
    { segmentCode: offer.segmentCode },
  ]);
  expect(later.getAllTravelers().some(({ checkinStatus }) => Boolean(checkinStatus))).toBe(false);
});

test('a premium-cabin seat upgrades all travelers with a Basic fare at the offered price, until it is removed', async () => {
  const cart = await openCart('MEJORA', MANAGE);
  const map = (await api.getSeatmap('mx', cart.id!, MANAGE))._seatmapsBySegment[0]!;
  const { choice } = getSeatUIModelFromSeatmapUIModel('2A', map)!;
  expect(choice && 'upsell' in choice && choice.getUpgradeTotal()).toBe(4800);
  const selectSeats = async () =>
    save(await addToCart(cart, { seat: '16A' }, { traveler: 1, seat: '2A' }));

  const upgraded = await selectSeats();
  expect([upgraded.getCartTotal(), getItemTotal(upgraded)]).toEqual([3 * 4800, 3 * 4800]);
  const { segmentCode = '' } = map.segment;
  const restored = await save(
    upgraded.changeTraveler(1, (traveler) => traveler.removeSegmentChoice(segmentCode)),
  );
  expect([restored.getCartTotal(), getItemTotal(restored)]).toEqual([0, 0]);

  await pay(await selectSeats());
  const later = await openCart('MEJORA', MANAGE);
  const upgradedSegmentCounts = later
    .getTravelerArray()
    .map((traveler) => traveler.getTravelerSegmentCodesWithBookingClass('F').length);
  expect(upgradedSegmentCounts).toEqual([2, 2, 2]);
});

const CARD = { cardNumber: '4111111111111111', cvc: '123', expirationDate: '2099-01' };

interface PaymentOptions {
  userToken?: string;
  cardId?: string;
  operation?: 'UPGRADE';
}

function pay(cart: CartPNR, { userToken, cardId, operation }: PaymentOptions = {}) {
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

test('points pay for seats and bags, and are deducted only with the payment', async () => {
  const { token, account } = await signIn();
  const cart = (await openCart('SEMANA', MANAGE)).setMainTravelerTokenAndProfileData(
    token,
    account,
  );
  const selected = await addToCart(
    cart,
    { seat: '9A', extras: ['0CD'], withPoints: true },
    { traveler: 1, seat: '11A' },
  );
  const saved = await save(selected);
  const points = 4 * (340 + 900);
  expect([getItemTotal(saved), saved.getCartTotal()]).toEqual([340, 340]);
  expect([selected, saved].map((changedCart) => changedCart.getTotalShoppingCartPoints())).toEqual([
    points,
    points,
  ]);
  expect((await signIn()).account.balance).toBe(account.balance);
  // Without the member's token, points cannot be used.
  await expect(pay(saved)).rejects.toMatchObject({ code: '27531301' });
  await pay(saved, { userToken: token });
  expect((await signIn()).account.balance).toBe(account.balance! - points);
});

test.each<[what: string, code: string, change: (cart: CartPNR) => Promise<CartPNR> | CartPNR]>([
  [
    'a seat, a bag and an extra',
    'SEMANA',
    (cart) => addToCart(cart, { seat: '9A', extras: ['0CD', 'DPM'] }),
  ],
  ['another bag', 'SEMANA', (cart) => addToCart(cart, { extras: ['0CE'] })],
  [
    'a cabin upgrade',
    'SEMANA',
    (cart) => cart.addCabinUpgradeForAllPassengers(cart.getUpsellOffers()[0]!),
  ],
])(
  '%s of an order is on the trip after the payment, and not before',
  async (_what, code, change) => {
    const saved = await save(await change(await openCart(code)));
    const ordered = saved.getTravelerArray().flatMap(getOrderedItemKeys);
    const getOrderedOnTrip = async () => {
      const owned = (await openCart(code)).getAllTravelers().toArray().flatMap(getOwnedItemKeys);
      return ordered.filter((key) => owned.includes(key));
    };
    expect(await getOrderedOnTrip()).toEqual([]);
    await pay(saved);
    expect(await getOrderedOnTrip()).toEqual(ordered);
    expect(ordered).not.toEqual([]);
  },
);

test.each([
  ['a free bag', 'TITANI', { extras: ['0CD'], benefit: 'DUVERAZI' }],
  ['the bag of a companion with the same name', 'VAYVEN', { traveler: 1, extras: ['0CD'] }],
])('%s does not make an unpaid bag look paid', async (_what, code, otherBag) => {
  const openWithNamesakes = async () => {
    const cart = await openCart(code);
    const { firstName, lastName } = cart.getTravelerArray()[0]!;
    return cart.changeTravelers((traveler) => traveler.change({ firstName, lastName }));
  };
  const choose = async (bag: Selection) => save(await addToCart(await openWithNamesakes(), bag));
  const unpaid = await choose({ extras: ['0CD'] });
  await pay(await choose(otherBag));
  const owned = (await openWithNamesakes()).getTravelerArray().flatMap(getOwnedItemKeys);
  const [ordered] = unpaid.getTravelerArray().flatMap(getOrderedItemKeys);
  expect(ordered).toContain('0CD');
  expect(owned).not.toContain(ordered);
});

test('only its member can pay with a saved card', async () => {
  const { token } = await signIn();
  const { userProfile } = await api.signInUserProfile('mx', '100200302', 'Norvane2026');
  const card = userProfile!.personalCreditCards!.items[0]!;
  const saved = await save(await addToCart(await openCart('CONEXI'), { extras: ['0CD'] }));
  await expect(pay(saved, { cardId: String(card.id) })).rejects.toMatchObject({ code: '27531301' });
  expect(await pay(saved, { userToken: token, cardId: String(card.id) })).toHaveProperty('paid');
});

test('a paid cart cannot be changed, and a repeated order is not charged again', async () => {
  const saved = await save(await addToCart(await openCart('VAYVEN'), { extras: ['0CD'] }));
  const paid = await pay(saved);
  expect(await pay(saved)).toEqual(paid);
  await expect(save(saved)).rejects.toMatchObject({ code: 'CART_PAID' });
  const reloadedTraveler = (await openCart('VAYVEN')).getTravelerArray()[0]!;
  expect(reloadedTraveler.getPaidBaggageAncillaries().map(({ quantity }) => quantity)).toEqual([1]);
});

test('data that was saved for all travelers can be corrected, and removed from the others again', async () => {
  const cart = await openCart('ABIERT');
  const [first, companion] = cart.getTravelerArray();
  const saveForAll = (to: CartPNR, isForAll: boolean, name: string) => {
    const values = {
      destinationAddress: 'Main 1',
      destinationCity: name,
      destinationState: 'NV',
      destinationForAllPax: isForAll,
      emergencyContactCountry: 'MX',
      emergencyContactFirstName: 'Eva',
      emergencyContactLastName: name,
      emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '5512345678' },
      emergencyContactRelationship: 'SISTER',
      emergencyContactForAllPax: isForAll,
    };
    return save(to.updateTravelerInCart(values, first!.id));
  };
  const getCompanionData = (of: CartPNR) => {
    const traveler = of.getTravelerArray().find(({ id }) => id === companion!.id)!;
    return [traveler.destinationAddress.city, traveler.emergencyContact.lastName];
  };

  const shared = await saveForAll(cart, true, 'Luna');
  expect(getCompanionData(shared)).toEqual(['Luna', 'Luna']);
  const corrected = await saveForAll(shared, true, 'Reno');
  expect(getCompanionData(corrected)).toEqual(['Reno', 'Reno']);
  const removed = await saveForAll(corrected, false, 'Reno');
  expect(getCompanionData(removed)).toEqual([undefined, undefined]);
  expect(getCompanionData(await openCart('ABIERT'))).toEqual([undefined, undefined]);
});
