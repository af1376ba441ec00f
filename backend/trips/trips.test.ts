import { REJECTED_DOCUMENT_NUMBER } from '../members/documents';
import {
  type Client,
  startClient,
  createReservationHeader,
  waitForBankRequest,
} from '../testClient';

jest.mock('node:timers/promises', () => ({ setTimeout: jest.fn() }));

interface Traveler {
  id: string;
  missingCheckinRequiredFields: string[];
  checkinStatus: boolean;
  timaticInfo?: { status: string };
  segmentChoices: { _collection: { seat: { code: string } }[] };
  ancillaries: { _collection: { quantity: number; qrcode?: string }[] };
  ssrRemarks: { ssrCodes: string[] };
}
interface Cart {
  _meta: { cartId: string; total: { currency: { total: number } } };
  legCode: string;
  travelerInfo: { _collection: Traveler[] };
  _warnings: { _collection: { code: string }[] };
}
interface Found {
  _collection: {
    legs: { _collection: { segments: { legCode: string } }[] };
    carts: { _collection: Cart[] };
    cart: Cart;
    reservationStatus: string;
  }[];
}

interface List<Item> {
  _collection: Item[];
}
type SeatMaps = List<{
  sections: List<{ code: string; rows: List<{ seats: List<{ code: string; status: string }> }> }>;
}>;

const query = { storeCode: 'mx', posCode: 'CHECKIN-MOBILE', language: 'es' };
let client: Client;
beforeEach(async () => {
  client = await startClient(new Date('2026-12-22T18:00:00Z'));
});
afterEach(() => client.close());

const find = async (code: string, endpoint = 'pnr') =>
  (
    await client.call<Found>('GET', endpoint, {
      query,
      headers: createReservationHeader('Rívera', code),
    })
  ).body._collection[0]!;
const checkinCart = async (code: string) => (await find(code)).carts._collection[0]!;

const save = async (
  cart: Cart,
  change: (traveler: Traveler) => object,
  endpoint = 'checkinShoppingCart',
) => {
  const travelers = cart.travelerInfo._collection.map((traveler) => ({
    ...traveler,
    ...change(traveler),
  }));
  const { body } = await client.call<Cart>('PUT', endpoint, {
    query: { ...query, cartId: cart._meta.cartId },
    body: { travelerInfo: { _collection: travelers } },
  });
  return body;
};
const seat = (cart: Cart, code: string) => ({
  segmentChoices: {
    _collection: [{ _meta: { class: 'SegmentChoice' }, segmentCode: cart.legCode, seat: { code } }],
  },
});
const bag = (quantity: number, type = '0CD') => ({
  _meta: { class: 'TravelerAncillary' },
  ancillary: { type },
  quantity,
});
const order = (
  cart: Cart,
  endpoint: string,
  ccNumber = '4111111111111111',
  purpose?: 'UPGRADE' | 'only-buys',
) => {
  const card = {
    _meta: { class: 'CreditCardPaymentRequest' },
    ccNumber,
    expiryDate: '2030-01',
    securityCode: '123',
  };
  const operation = purpose === 'UPGRADE' ? purpose : undefined;
  const body = { cartId: cart._meta.cartId, operation, paymentInfo: { _collection: [card] } };
  return client.call<Record<string, never>>('POST', endpoint, {
    query: { ...query, checksIn: String(purpose !== 'only-buys') },
    body,
  });
};
const totalOf = (cart: Cart) => cart._meta.total.currency.total;

test('a trip can be found only with the last name of one of its travelers', async () => {
  const fetchTrip = (headers: Record<string, string>) =>
    client.call('GET', 'pnr', { query, headers });
  expect((await fetchTrip(createReservationHeader('Nadie', 'ABIERT'))).body).toMatchObject({
    code: '22111303',
  });
  expect((await fetchTrip({})).status).toBe(401);
});

test('each save updates the price, and removes lost seats and ancillaries with quantity 0', async () => {
  const cart = await checkinCart('ABIERT');
  const priced = await save(cart, () => ({ ancillaries: { _collection: [bag(2)] } }));
  expect(totalOf(priced)).toBe(2 * (900 + 1250));
  const emptied = await save(cart, ({ id }) => ({
    ancillaries: { _collection: [bag(0)] },
    ...seat(cart, id === '1' ? '20D' : '15A'),
  }));
  expect(totalOf(emptied)).toBe(0);
  expect(emptied._warnings._collection.map(({ code }) => code)).toEqual(['SEAT_CONCURRENCY']);
  expect(
    emptied.travelerInfo._collection.map((traveler) => traveler.segmentChoices._collection.length),
  ).toEqual([0, 1]);
});

test('the price of a bag depends on its number, not on the requested code', async () => {
  const priceOf = async (...bags: object[]) => {
    const cart = await checkinCart('ABIERT');
    const ancillaries = { _collection: bags };
    return {
      cart,
      price: totalOf(await save(cart, ({ id }) => (id === '1' ? { ancillaries } : {}))),
    };
  };
  for (const bags of [[bag(3)], [bag(1), bag(1), bag(1)], [bag(1), bag(1, '0CE'), bag(1, '0EN')]]) {
    expect((await priceOf(...bags)).price).toBe(900 + 1250 + 1600);
  }
  await order((await priceOf(bag(1))).cart, 'checkinPurchaseOrder', undefined, 'only-buys');
  // The fare includes the first bag, and the second one was bought.
  expect((await priceOf(bag(5, '0IA'), bag(5), bag(1, '0CE'))).price).toBe(1250);
});

test('two phones cannot assign the same seat to two travelers', async () => {
  const [first, second] = [await checkinCart('ABIERT'), await checkinCart('ABIERT')];
  const selectSeat = (cart: Cart, travelerId: string) =>
    save(cart, ({ id }) => ({
      isSelectedToCheckin: id === travelerId,
      ...(id === travelerId && seat(cart, '16A')),
    }));
  await selectSeat(first, '1');
  await selectSeat(second, '2');
  expect((await order(first, 'checkinPurchaseOrder')).status).toBe(200);
  expect((await order(second, 'checkinPurchaseOrder')).body).toMatchObject({ code: 'SEAT_TAKEN' });
  // When the seat is selected again, the app gets a warning before the next payment.
  expect((await selectSeat(second, '2'))._warnings._collection).toMatchObject([
    { code: 'SEAT_CONCURRENCY' },
  ]);

  // The two travelers can swap their seats.
  const cart = await checkinCart('ABIERT');
  await save(cart, ({ id }) => seat(cart, id === '1' ? '23A' : '16A'));
  expect((await order(cart, 'checkinPurchaseOrder')).status).toBe(200);
});

test('a traveler whose seat another one takes over gets a different seat', async () => {
  const seatsOf = ({ travelerInfo }: Cart) =>
    travelerInfo._collection.map((traveler) => traveler.segmentChoices._collection[0]?.seat.code);
  const seated = await checkinCart('ABIERT');
  await save(seated, ({ id }) => seat(seated, id === '1' ? '23A' : '16A'));
  await order(seated, 'checkinPurchaseOrder');

  const swapped = await checkinCart('ABIERT');
  await save(swapped, ({ id }) => seat(swapped, id === '1' ? '16A' : '23A'));
  expect((await order(swapped, 'checkinPurchaseOrder')).status).toBe(200);

  const cart = await checkinCart('ABIERT');
  expect(seatsOf(cart)).toEqual(['16A', '23A']);
  const taken = await save(cart, ({ id }) => (id === '1' ? seat(cart, '23A') : {}));
  expect(seatsOf(taken)).toEqual(['23A', undefined]);
  expect((await order(cart, 'checkinPurchaseOrder')).status).toBe(200);
  const [first, second] = seatsOf(await checkinCart('ABIERT'));
  expect([first, second]).toEqual(['23A', expect.stringMatching(/^\d+[A-F]$/)]);
  expect(second).not.toBe('23A');
});

test('two phones cannot buy the same item for a traveler', async () => {
  const choose = async (
    getChoices: (cart: Cart, isSecond: boolean) => object,
    isSecond = false,
  ) => {
    const cart = await checkinCart('ABIERT');
    await save(cart, ({ id }) => (id === '2' ? getChoices(cart, isSecond) : {}));
    return () => order(cart, 'checkinPurchaseOrder', undefined, 'only-buys');
  };
  const extraOf = ({ legCode }: Cart, type: string) => ({
    ancillaries: { _collection: [{ ...bag(1, type), legCode }] },
  });
  const cabinOf = ({ legCode: segmentCode }: Cart) => ({
    ancillaries: {
      _collection: [{ _meta: { class: 'CabinUpgradeAncillary' }, segmentCode, quantity: 1 }],
    },
  });
  for (const selectItem of [
    (cart: Cart) => seat(cart, '8A'),
    (cart: Cart, isSecond: boolean) => extraOf(cart, isSecond ? '0JH' : '0CD'),
    cabinOf,
  ]) {
    const [first, second, other] = [
      await choose(selectItem),
      await choose(selectItem, true),
      await choose((cart) => extraOf(cart, 'QVK')),
    ];
    expect(await first()).toMatchObject({ status: 200, body: { paymentSummary: {} } });
    expect((await second()).body).toMatchObject({ code: 'CART_PAID' });
    expect((await other()).status).toBe(200);
  }
});

test('a free seat that another phone selected earlier does not replace the seat from check-in', async () => {
  const [first, second] = [await checkinCart('ABIERT'), await checkinCart('ABIERT')];
  await save(first, ({ id }) => (id === '2' ? seat(first, '20A') : {}));
  await save(second, ({ id }) => (id === '2' ? seat(second, '21A') : {}));
  expect((await order(second, 'checkinPurchaseOrder')).status).toBe(200);
  expect((await order(first, 'checkinPurchaseOrder')).status).toBe(200);
  const [, traveler] = (await checkinCart('ABIERT')).travelerInfo._collection;
  expect(traveler?.segmentChoices._collection[0]?.seat.code).toBe('21A');
});

test('a phone with an old cart does not undo the changes of another phone', async () => {
  const buy = (cart: Cart) => order(cart, 'checkinPurchaseOrder', undefined, 'only-buys');
  const change = async (cart: Cart, travelerId: string, choices: object) => {
    const saved = await save(cart, ({ id }) => (id === travelerId ? choices : {}));
    return (saved as { code?: string }).code ?? (await buy(cart)).status;
  };
  const before = await checkinCart('ABIERT');
  await change(before, '1', seat(before, '15A'));
  const [first, second] = [await checkinCart('ABIERT'), await checkinCart('ABIERT')];
  const assistance = { ancillaries: { _collection: [bag(1, 'QVK')] } };
  const selection = { ...seat(first, '16A'), ...assistance };
  expect(await change(first, '1', selection)).toBe(200);

  // The second phone still shows the previous seat, and no assistance.
  expect(await change(second, '1', assistance)).toBe('CART_PAID');
  expect(await change(second, '2', { ancillaries: { _collection: [bag(1)] } })).toBe(200);
  const [traveler] = (await checkinCart('ABIERT')).travelerInfo._collection;
  expect(traveler).toMatchObject({
    segmentChoices: { _collection: [{ seat: { code: '16A' } }] },
    ancillaries: { _collection: [{ quantity: 1 }] },
  });
});

test('a phone that does not know about a check-in leaves the details of the checked-in traveler', async () => {
  const [first, second] = [await checkinCart('CUATRO'), await checkinCart('CUATRO')];
  const details = {
    countryOfResidence: 'MX',
    travelDocument: { documentNumber: 'G1', expirationDate: '2030-01-01', nationality: 'MX' },
    destinationAddress: { addressOne: '1 Main St' },
    emergencyContact: { lastName: 'Luna' },
    timaticInfo: { stayType: 'Vacation', returnDate: '2027-01-10' },
    visaInfo: { number: 'K1' },
  };
  const isLuis = ({ id }: Traveler) => id === '2';
  await save(first, (traveler) => ({
    isSelectedToCheckin: isLuis(traveler),
    ...(isLuis(traveler) && details),
  }));
  await order(first, 'checkinPurchaseOrder');

  const email = 'family@example.com';
  const cleared = { destinationAddress: null, emergencyContact: null, timaticInfo: {}, email };
  await save(second, () => cleared);
  // The response was lost, so the phone sends the same again.
  const saved = await save(second, () => cleared);
  const [ana, luis] = saved.travelerInfo._collection;
  expect(ana).toMatchObject({ checkinStatus: false, email });
  expect(luis).toMatchObject({
    checkinStatus: true,
    missingCheckinRequiredFields: [],
    email,
    ...details,
  });

  // Now the phone knows about the check-in, and can remove details.
  const corrected = await save(saved, () => cleared);
  expect(corrected.travelerInfo._collection[1]).toMatchObject({ emergencyContact: null });
});

test.each([
  ['check-in', 'ABIERT', 'pnr'],
  ['check-in for the return', 'VAYVEN', 'pnr'],
  ['managing the trip', 'VAYVEN', 'manage'],
])(
  'a phone that began %s before the check-in of another phone changes only what its user has changed',
  async (_, code, endpoint) => {
    const found = await find(code, endpoint);
    const old = found.cart ?? found.carts._collection.at(-1)!;
    const entered = {
      email: 'new@example.com',
      phones: { _collection: [{ number: '5512345678' }] },
      emergencyContact: { lastName: 'Luna' },
      specialServiceAvailable: true,
      ssrRemarks: { ssrCodes: ['WCHR'] },
    };
    const first = await checkinCart(code);
    await save(first, ({ id }) => (id === '1' ? entered : {}));
    expect((await order(first, 'checkinPurchaseOrder')).status).toBe(200);

    const unchanged = {
      phones: { _collection: [] },
      emergencyContact: null,
      specialServiceAvailable: false,
      // The airline has added this service itself.
      ssrRemarks: { ssrCodes: ['PTBB'] },
    };
    await save(
      old,
      ({ id }) => ({ ...unchanged, ...(id === '2' && { specialServiceAvailable: true }) }),
      endpoint === 'pnr' ? 'checkinShoppingCart' : 'manageShoppingCart',
    );
    expect((await checkinCart(code)).travelerInfo._collection).toMatchObject([
      { checkinStatus: true, ...entered },
      { checkinStatus: true, specialServiceAvailable: true },
    ]);
  },
);

test('quantity 1 selects an upgrade, and quantity 10 removes it', async () => {
  const cart = await checkinCart('ABIERT');
  const upgrade = (quantity: number) => ({
    _meta: { class: 'CabinUpgradeAncillary' },
    segmentCode: cart.legCode,
    quantity,
  });
  // The upgrade replaces the main-cabin seat, which costs 340.
  const taken = await save(cart, () => ({
    ...seat(cart, '8A'),
    ancillaries: { _collection: [upgrade(1)] },
  }));
  expect(totalOf(taken)).toBe(4800);
  const removed = await save(cart, () => ({
    ancillaries: { _collection: [upgrade(1), upgrade(10)] },
  }));
  expect(totalOf(removed)).toBe(0);
});

const readCabin = async (cart: Cart) => {
  const { body } = await client.call<SeatMaps>('GET', 'checkinSeatmaps', {
    query: { ...query, cartId: cart._meta.cartId },
  });
  return body._collection[0]!.sections._collection.map(({ code, rows }) => ({
    code,
    free: rows._collection
      .flatMap(({ seats }) => seats._collection)
      .filter(({ status }) => status === 'AVAILABLE')
      .map((ancillary) => ancillary.code),
  }));
};

const openSections = async (cart: Cart) =>
  (await readCabin(cart)).filter(({ free }) => free.length > 0).map(({ code }) => code);

test('the seat of another traveler can be selected only if both take part in the check-in', async () => {
  const first = await checkinCart('ABIERT');
  await save(first, ({ id }) => (id === '1' ? seat(first, '16A') : {}));
  await order(first, 'checkinPurchaseOrder', undefined, 'only-buys');
  const findSeat = async (isAlone: boolean) => {
    const cart = await checkinCart('ABIERT');
    await save(cart, ({ id }) => ({ isSelectedToCheckin: id === '2' || !isAlone }));
    return (await readCabin(cart)).flatMap(({ free }) => free).includes('16A');
  };
  expect([await findSeat(true), await findSeat(false)]).toEqual([false, true]);
});

test('bags that the premium cabin includes are not charged', async () => {
  const cart = await checkinCart('ABIERT');
  const upgrade = {
    _meta: { class: 'CabinUpgradeAncillary' },
    segmentCode: cart.legCode,
    quantity: 1,
  };
  const [second, third] = ['0CD', '0CE'].map((type) => ({
    ...bag(1, type),
    legCode: cart.legCode,
  }));
  const choose = (items: object[]) =>
    save(cart, ({ id }) => ({ ancillaries: { _collection: id === '1' ? items : [] } }));
  const withBags = totalOf(await choose([second!, third!]));
  const withSecond = totalOf(await choose([second!]));
  const upgraded = await choose([second!, third!, upgrade]);
  expect(totalOf(upgraded)).toBe(withBags - withSecond + 2400);
  expect(upgraded.travelerInfo._collection[0]).toMatchObject({
    freeBaggageAllowance: { checked: 2 },
  });
  // A bag that the tier pays for can have the same weight as those that the cabin includes.
  const withBenefit = await choose([{ ...third!, benefitCodeId: 'GOLD' }, upgrade]);
  const baggageWeightCollection = [{ baggageFreeWeight: 32 }, { baggageFreeWeight: 70 }];
  expect(withBenefit.travelerInfo._collection[0]!.ancillaries._collection[0]).toMatchObject({
    ancillary: { currency: { total: 0 }, baggageWeightCollection },
  });
});

test('an upgraded traveler does not pay for the upgrade again, and the others can still select main-cabin seats', async () => {
  const first = await checkinCart('ABIERT');
  const upgrade = {
    _meta: { class: 'CabinUpgradeAncillary' },
    segmentCode: first.legCode,
    quantity: 1,
  };
  const ancillaries = { _collection: [upgrade] };
  await save(first, ({ id }) => (id === '1' ? { ancillaries } : {}));
  await order(first, 'checkinPurchaseOrder', undefined, 'UPGRADE');

  const second = await checkinCart('ABIERT');
  expect(second.travelerInfo._collection).toMatchObject([
    {
      freeBaggageAllowance: {
        checked: 2,
        carryOnWeightCollection: [{ carryOnWeight: 15 }, { carryOnWeight: 33 }],
      },
    },
    {
      freeBaggageAllowance: {
        checked: 1,
        carryOnWeightCollection: [{ carryOnWeight: 10 }, { carryOnWeight: 22 }],
      },
    },
  ]);
  expect(await openSections(second)).toContain('COACH');
  expect(totalOf(await save(second, () => ({ ancillaries })))).toBe(2400);
});

test('upgraded travelers get premium seats, and cannot select main-cabin seats', async () => {
  const seated = await checkinCart('ABIERT');
  await save(seated, ({ id }) => seat(seated, id === '1' ? '15A' : '15B'));
  await order(seated, 'checkinPurchaseOrder', undefined, 'only-buys');
  const cart = await checkinCart('ABIERT');
  const upgrade = {
    _meta: { class: 'CabinUpgradeAncillary' },
    segmentCode: cart.legCode,
    quantity: 1,
  };
  await save(cart, () => ({ ancillaries: { _collection: [upgrade] } }));
  await order(cart, 'checkinPurchaseOrder', undefined, 'UPGRADE');

  const upgraded = await checkinCart('ABIERT');
  const seats = upgraded.travelerInfo._collection.map(
    ({ segmentChoices }) => segmentChoices._collection[0]!.seat.code,
  );
  expect(seats).toEqual([expect.stringMatching(/^[1-3]\D$/), expect.stringMatching(/^[1-3]\D$/)]);
  expect(new Set(seats).size).toBe(2);
  expect(await openSections(upgraded)).toEqual(['FIRST_CLASS']);
});

test('the premium cabin cannot be bought for more travelers than it has seats', async () => {
  const cart = await checkinCart('GRUPOS');
  const freePremiumSeats = (await readCabin(cart)).find(({ code }) => code === 'FIRST_CLASS')!.free
    .length;
  const _meta = { class: 'CabinUpgradeAncillary' };
  const upgrade = { _meta, segmentCode: cart.legCode, quantity: 1 };
  const buyFor = (count: number) =>
    save(cart, ({ id }) => ({
      ancillaries: { _collection: Number(id) <= count ? [upgrade] : [] },
    }));
  expect(totalOf(await buyFor(freePremiumSeats))).toBe(freePremiumSeats * 2400);
  expect(await buyFor(freePremiumSeats + 1)).toMatchObject({ code: 'CABIN_FULL' });
});

test('cabin upgrades are not on sale on flights of partner airlines', async () => {
  const { cart } = await find('AJENOS', 'manage');
  expect(cart).toMatchObject({ upsellOffers: { _collection: [] } });
  const _meta = { class: 'CabinUpgradeAncillary' };
  const upgrade = { _meta, segmentCode: cart.legCode, quantity: 1 };
  const saved = await save(
    cart,
    () => ({ ancillaries: { _collection: [upgrade] } }),
    'manageShoppingCart',
  );
  expect(totalOf(saved)).toBe(0);
});

test('all upgraded travelers get premium seats, even if these are the last ones', async () => {
  const seated = await checkinCart('GRUPOS');
  const cabin = await readCabin(seated);
  const [premiumSeats, mainCabinSeats] = ['FIRST_CLASS', 'COACH'].map(
    (part) => cabin.find(({ code }) => code === part)!.free,
  );
  const isUpgraded = ({ id }: Traveler) => Number(id) <= premiumSeats!.length;
  await save(seated, ({ id }) => seat(seated, mainCabinSeats![Number(id)]!));
  await order(seated, 'checkinPurchaseOrder', undefined, 'only-buys');

  const cart = await checkinCart('GRUPOS');
  const _meta = { class: 'CabinUpgradeAncillary' };
  const upgrade = { _meta, segmentCode: cart.legCode, quantity: 1 };
  await save(cart, (traveler) => ({
    ancillaries: { _collection: isUpgraded(traveler) ? [upgrade] : [] },
  }));
  await order(cart, 'checkinPurchaseOrder', undefined, 'UPGRADE');
  const upgraded = (await checkinCart('GRUPOS')).travelerInfo._collection.filter(isUpgraded);
  const seats = upgraded.map(({ segmentChoices }) => segmentChoices._collection[0]!.seat.code);
  expect(seats.toSorted()).toEqual(premiumSeats!.toSorted());
});

test('travelers with a QV Plus fare get QV Plus seats at check-in if they have not selected any', async () => {
  const cart = await checkinCart('FAMILI');
  const { free } = (await readCabin(cart)).find(({ code }) => code === 'QV_PLUS')!;
  await order(cart, 'checkinPurchaseOrder');
  const seats = (await checkinCart('FAMILI')).travelerInfo._collection.map(
    ({ segmentChoices }) => segmentChoices._collection[0]!.seat.code,
  );
  expect(free).toEqual(expect.arrayContaining(seats));
});

test('a main-cabin seat is not charged after another phone has bought the upgrade', async () => {
  const [first, other] = [await checkinCart('ABIERT'), await checkinCart('ABIERT')];
  const chosen = await save(other, ({ id }) => (id === '1' ? seat(other, '5A') : {}));
  expect(totalOf(chosen)).toBeGreaterThan(0);
  const _meta = { class: 'CabinUpgradeAncillary' };
  const upgrade = { _meta, segmentCode: first.legCode, quantity: 1 };
  await save(first, () => ({ ancillaries: { _collection: [upgrade] } }));
  await order(first, 'checkinPurchaseOrder', undefined, 'UPGRADE');
  expect((await order(other, 'checkinPurchaseOrder', undefined, 'only-buys')).body).toMatchObject({
    code: 'CART_PAID',
  });
  // The traveler can select another premium seat for free.
  const reopened = await checkinCart('ABIERT');
  expect(totalOf(await save(reopened, ({ id }) => (id === '1' ? seat(reopened, '3A') : {})))).toBe(
    0,
  );
});

test('priority boarding is charged only for travelers who are not upgraded', async () => {
  const first = await checkinCart('ABIERT');
  const _meta = { class: 'CabinUpgradeAncillary' };
  const upgrade = { _meta, segmentCode: first.legCode, quantity: 1 };
  await save(first, ({ id }) => (id === '1' ? { ancillaries: { _collection: [upgrade] } } : {}));
  await order(first, 'checkinPurchaseOrder', undefined, 'UPGRADE');

  const cart = await checkinCart('ABIERT');
  const priority = { ...bag(1, 'PRI'), segmentCode: cart.legCode };
  const priced = await save(cart, () => ({ ancillaries: { _collection: [priority] } }));
  expect(totalOf(priced)).toBe(180);
});

test('priority boarding that was bought for one flight does not count for the return flight', async () => {
  const cart = await checkinCart('ABIERT');
  const priority = { ...bag(1, 'PRI'), segmentCode: cart.legCode };
  await save(cart, () => ({ ancillaries: { _collection: [priority] } }));
  await order(cart, 'checkinPurchaseOrder');
  // The app sends the services of the travelers back with every save.
  await save(await checkinCart('ABIERT'), () => ({}));
  const [out, back] = (await find('ABIERT')).carts._collection.map(
    ({ travelerInfo }) => travelerInfo._collection[1]!.ssrRemarks.ssrCodes,
  );
  expect([out, back]).toEqual([['PTBB'], []]);
});

const readPasses = async (pnr: string, { legCode }: Cart) => {
  const { body } = await client.call<List<{ googleWalletPass: string; zone: string }>>(
    'GET',
    'boardingPass',
    { query: { ...query, pnr, legCode } },
  );
  return body._collection;
};
const readPassTexts = async (pnr: string, cart: Cart) =>
  (await readPasses(pnr, cart)).map((pass) => decodeURIComponent(pass.googleWalletPass));

test('check-in assigns the selected seats, and issues boarding passes that gates can scan', async () => {
  const cart = await checkinCart('ABIERT');
  await save(cart, ({ id }) => seat(cart, id === '1' ? '15A' : '15B'));
  const confirmed = await order(cart, 'checkinPurchaseOrder');
  expect(confirmed.body).toMatchObject({ checkedInCart: { _meta: { cartId: cart._meta.cartId } } });
  const texts = await readPassTexts('ABIERT', cart);
  expect(texts.map((text) => text.length)).toEqual([60, 60]);
  expect(texts[0]).toMatch(/^M1RIVERA\/ANA {10}EABIERT MEXCUNQV 7001 357U015A0\d{3} 100$/);
});

test.each([
  ['the member of a tier', '15B', [true, false]],
  ['a traveler in a QV Plus seat', '5A', [true, true]],
])('%s has priority boarding for free', async (_who, seatCode, first) => {
  const cart = await checkinCart('ABIERT');
  await save(cart, ({ id }) => seat(cart, id === '1' ? '15A' : seatCode));
  await order(cart, 'checkinPurchaseOrder');
  const passes = await readPasses('ABIERT', cart);
  expect(passes.map(({ zone }) => zone === '1')).toEqual(first);
});

test('an infant has its own boarding pass, without a seat', async () => {
  const texts = await readPassTexts('ESCALA', await checkinCart('ESCALA'));
  expect(texts.map((text) => text.length)).toEqual(Array(8).fill(60));
  expect(texts.filter((text) => text.includes('RIVERA/BRUNO'))).toEqual([
    expect.stringMatching(/MTYMEX.*INF /),
    expect.stringMatching(/MEXCUN.*INF /),
  ]);
});

test('changing a seat does not check the traveler in', async () => {
  const cart = await checkinCart('ABIERT');
  await save(cart, ({ id }) => seat(cart, id === '1' ? '8A' : '15B'));
  await order(cart, 'checkinPurchaseOrder', undefined, 'only-buys');
  const { _collection: travelers } = (await checkinCart('ABIERT')).travelerInfo;
  expect(travelers.map((traveler) => traveler.segmentChoices._collection[0]?.seat.code)).toEqual([
    '8A',
    '15B',
  ]);
  expect(travelers.map(({ checkinStatus }) => checkinStatus)).toEqual([false, false]);
});

test('a confirmation lists all purchases with their document number', async () => {
  const cart = await checkinCart('ABIERT');
  await save(cart, ({ id }) =>
    id === '1' ? { ...seat(cart, '8A'), ancillaries: { _collection: [bag(1)] } } : {},
  );
  const emd = expect.stringMatching(/^912/);
  const bought = {
    ancillaries: { _collection: [{ _meta: { class: 'TicketedTravelerAncillary' }, emd }] },
    segmentChoices: {
      _collection: [
        { _meta: { class: 'TicketedSegmentChoice' }, emd, seat: { type: 'PREFERRED_UPGRADE' } },
      ],
    },
  };
  expect((await order(cart, 'checkinPurchaseOrder')).body).toMatchObject({
    checkedInCart: { travelerInfo: { _collection: [bought, {}] } },
  });
});

test('a confirmation for a bag on the return flight also lists the bag of the outbound flight', async () => {
  const buyBag = async (leg: number) => {
    const { cart, legs } = await find('ABIERT', 'manage');
    const { legCode } = legs._collection[leg]!.segments;
    const ancillaries = { _collection: [{ ...bag(1), legCode }] };
    await save(cart, ({ id }) => (id === '1' ? { ancillaries } : {}), 'manageShoppingCart');
    return { legCode, body: (await order(cart, 'managePurchaseOrder')).body };
  };
  const [out, back] = [await buyBag(0), await buyBag(1)];
  const bags = [{ legCode: out.legCode }, { legCode: back.legCode }];
  expect(back.body).toMatchObject({
    cartConfirmation: {
      travelerInfo: { _collection: [{ ancillaries: { _collection: bags } }, {}] },
    },
  });
});

test('benefits of a tier are free in the cart and in the confirmation', async () => {
  const cart = await checkinCart('ABIERT');
  const redeemed = { ...bag(1), legCode: cart.legCode, benefitCodeId: 'GOLD' };
  const saved = await save(cart, ({ id }) =>
    id === '1' ? { ...seat(cart, '9A'), ancillaries: { _collection: [redeemed] } } : {},
  );
  expect(totalOf(saved)).toBe(0);
  const free = { currency: { total: 0 } };
  const bought = {
    ancillaries: { _collection: [{ ancillary: free }] },
    segmentChoices: { _collection: [{ seat: free }] },
  };
  expect(saved.travelerInfo._collection[0]).toMatchObject(bought);
  expect((await order(cart, 'checkinPurchaseOrder')).body).toMatchObject({
    checkedInCart: { travelerInfo: { _collection: [bought, {}] } },
  });
});

test('on a connection, the tier pays for one bag per leg, whichever codes are requested', async () => {
  const { carts, legs } = await find('ESCALA');
  const cart = carts._collection[0]!;
  const { _collection: flights } = legs._collection[0]!.segments as unknown as List<{
    segment: { segmentCode: string };
  }>;
  const codes = [cart.legCode, ...flights.map(({ segment }) => segment.segmentCode)];
  const tierBenefit = { legCode: cart.legCode, benefitCodeId: 'GOLD' };
  const _collection = [
    { ...bag(1, '0EC'), ...tierBenefit },
    ...codes.map((legCode) => ({ ...bag(1), ...tierBenefit, legCode })),
  ];
  const saved = await save(cart, ({ id }) => (id === '1' ? { ancillaries: { _collection } } : {}));
  // A bicycle does not count as a bag of 25 kg.
  expect(totalOf(saved)).toBe(1200 + 1250 + 1600);
});

test('a rejected cart changes nothing in the trip', async () => {
  const cart = await checkinCart('SEXTET');
  const rejected = await save(cart, ({ id }) => ({
    email: 'half@example.com',
    ...(id === '6' && seat(cart, '99Z')),
  }));
  expect(rejected).toMatchObject({ code: 'SEAT_UNKNOWN' });
  expect(JSON.stringify(await checkinCart('SEXTET'))).not.toContain('half@example.com');
});

test('a cart that is saved after check-in can be ordered again', async () => {
  const cart = await checkinCart('ABIERT');
  const select = (travelerId: string, quantity: number) =>
    save(cart, ({ id }) => ({
      isSelectedToCheckin: id === travelerId,
      ancillaries: { _collection: [bag(id === travelerId ? quantity : 0)] },
    }));
  await select('1', 0);
  await order(cart, 'checkinPurchaseOrder');
  const total = totalOf(await select('2', 1));
  expect((await order(cart, 'checkinPurchaseOrder')).body).toMatchObject({
    checkedInCart: { travelerInfo: { _collection: [{ id: '2', checkinStatus: true }] } },
    paymentSummary: { _collection: [{ paymentAmount: { total } }] },
  });
  expect(await select('2', 1)).toMatchObject({ code: 'CART_PAID' });
});

test('nothing is on sale after check-in has closed', async () => {
  const cart = await checkinCart('ULTIMA');
  const addCarryOn = () =>
    save(cart, () => ({ countryOfResidence: 'MX', ancillaries: { _collection: [bag(1, '0MJ')] } }));
  expect(totalOf(await addCarryOn())).toBeGreaterThan(0);
  client.clock.now = new Date('2026-12-22T18:16:00Z');
  const isClosed = { code: '22330304' };
  expect([await addCarryOn(), (await order(cart, 'checkinPurchaseOrder')).body]).toMatchObject([
    isClosed,
    isClosed,
  ]);
});

test.each([
  ['ENVUEL', '22330304'],
  ['CANCEL', '22330302'],
  ['NOPAGA', 'UNPAID_CANCELLED'],
])('nothing can be bought for %s, whose flights are closed or canceled', async (trip, code) => {
  const { cart } = await find(trip, 'manage');
  const saved = await save(
    cart,
    () => ({ ancillaries: { _collection: [bag(1)] } }),
    'manageShoppingCart',
  );
  const ordered = await order(cart, 'managePurchaseOrder');
  expect([saved, ordered.body]).toMatchObject([{ code }, { code }]);
});

test('check-in for the outbound flight does not include the return flight', async () => {
  const cart = await checkinCart('ABIERT');
  expect((await order(cart, 'checkinPurchaseOrder')).status).toBe(200);
  const { carts } = await find('ABIERT');
  const { cart: managed } = await find('ABIERT', 'manage');
  const isCheckedIn = ({ travelerInfo }: Cart) => travelerInfo._collection[0]!.checkinStatus;
  expect([...carts._collection, managed].map(isCheckedIn)).toEqual([true, false, false]);
});

test('there are no boarding passes before check-in', async () => {
  const { legCode } = await checkinCart('FAMILI');
  const reply = await client.call('GET', 'boardingPass', {
    query: { ...query, pnr: 'FAMILI', legCode },
  });
  expect(reply.body).toMatchObject({ code: '22330304' });
});

test('selected ancillaries are not charged after the doors of the flight have closed', async () => {
  const buy = async (type: string, minutesLater: number) => {
    const { cart, legs } = await find('ABIERT', 'manage');
    const extra = { ...bag(1, type), legCode: legs._collection[0]!.segments.legCode };
    const ancillaries = { _collection: [extra] };
    await save(cart, ({ id }) => (id === '1' ? { ancillaries } : {}), 'manageShoppingCart');
    client.clock.now = new Date(client.clock.now.getTime() + minutesLater * 60_000);
    return (await order(cart, 'managePurchaseOrder')).body;
  };
  expect(await buy('0CD', 0)).toMatchObject({ paymentSummary: {} });
  client.clock.now = new Date('2026-12-23T13:45:00Z');
  await client.fetchAccessToken();
  expect(await buy('0MJ', 10)).toMatchObject({ code: 'PRICE_CHANGED' });
});

test('bags are on sale until the counter closes, and priority boarding until boarding begins', async () => {
  const listBags = async (cart: Cart) => {
    const offers = await client.call<List<{ extraBags: List<object> }>>(
      'GET',
      'checkinAncillaries',
      { query: { ...query, cartId: cart._meta.cartId } },
    );
    return Object.keys(offers.body._collection[0]!.extraBags._collection);
  };
  const buy = (cart: Cart, ...types: string[]) =>
    save(cart, ({ id }) =>
      id === '2' ? { ancillaries: { _collection: types.map((type) => bag(1, type)) } } : {},
    );
  const first = await checkinCart('ABIERT');
  await buy(first, '0CD');
  await order(first, 'checkinPurchaseOrder', undefined, 'only-buys');
  // The flight leaves at 14:00.
  client.clock.now = new Date('2026-12-23T12:57:00Z');
  await client.fetchAccessToken();
  const early = await checkinCart('ABIERT');
  expect(await listBags(early)).not.toEqual([]);
  expect(totalOf(await buy(early, '0CE', '0MJ'))).toBe(1250 + 390);

  client.clock.now = new Date('2026-12-23T13:03:00Z');
  const { body } = await order(early, 'checkinPurchaseOrder');
  expect(body).toMatchObject({ code: 'PRICE_CHANGED' });
  const lateCart = await checkinCart('ABIERT');
  expect(await listBags(lateCart)).toEqual([]);
  expect(totalOf(await buy(lateCart, '0CE', 'QVK', '0MJ', 'PRI'))).toBe(390 + 180);
  client.clock.now = new Date('2026-12-23T13:16:00Z');
  expect(totalOf(await buy(lateCart, '0MJ', 'PRI'))).toBe(390);
});

test('upgrades, bags and priority boarding are not on sale for a flight that was taken', async () => {
  const { cart, legs } = await find('REGRES', 'manage');
  const [out, back] = legs._collection;
  const buyFor = async ({ segments: { legCode } }: typeof out & object) => {
    const extras = ['0CD', 'PRI'].map((type) => ({ ...bag(1, type), legCode }));
    const ancillaries = { _collection: extras };
    return totalOf(await save(cart, () => ({ ancillaries }), 'manageShoppingCart'));
  };
  expect([await buyFor(out!), await buyFor(back!)]).toEqual([0, 2 * (900 + 180)]);
  const cartId = cart._meta.cartId;
  const sold = await client.call('GET', 'manageAncillaries', { query: { ...query, cartId } });
  expect(JSON.stringify(sold.body)).not.toContain(out!.segments.legCode);
  const { _collection: offers } = (cart as unknown as { upsellOffers: { _collection: object[] } })
    .upsellOffers;
  expect(offers).toEqual([expect.objectContaining({ legCode: back!.segments.legCode })]);
});

test('an international trip can be managed without travel documents', async () => {
  const { cart } = await find('VISADO', 'manage');
  const [traveler] = cart.travelerInfo._collection;
  expect(traveler!.missingCheckinRequiredFields).toEqual(['DATE_OF_BIRTH', 'GENDER']);
  expect(traveler!.timaticInfo).toBeUndefined();
});

test('check-in to the USA asks for details of the stay, and then for the visa', async () => {
  const cart = await checkinCart('VISADO');
  const missing = (saved: Cart) => saved.travelerInfo._collection[0]!.missingCheckinRequiredFields;
  expect(missing(cart)).toContain('ONWARD_TRAVEL_DATE');
  expect((await order(cart, 'checkinPurchaseOrder')).status).toBe(409);
  const usaPassport = { documentNumber: 'G1', expirationDate: '2030-01-01', nationality: 'US' };
  const atHome = await save(cart, () => ({ travelDocument: usaPassport }));
  expect(missing(atHome)).not.toContain('ONWARD_TRAVEL_DATE');
  expect(missing(atHome)).not.toContain('TRAVEL_DOCUMENT');
  const ended = { ...usaPassport, expirationDate: '2026-12-22' };
  expect(missing(await save(cart, () => ({ travelDocument: ended })))).toContain('TRAVEL_DOCUMENT');

  const stay = await save(cart, () => ({
    gender: 'F',
    dateOfBirth: '1993-07-25',
    countryOfResidence: 'MX',
    travelDocument: { documentNumber: 'G1', expirationDate: '2030-01-01', nationality: 'MX' },
    destinationAddress: { addressOne: '1 Main St' },
    emergencyContact: { lastName: 'Luna' },
    timaticInfo: { stayType: 'Vacation', returnDate: '2027-01-10' },
  }));
  expect(missing(stay)).toEqual(['VISA']);
  // The app checks the traveler in without a visa. The traveler gets the boarding pass at the
  // counter.
  expect((await order(cart, 'checkinPurchaseOrder')).body).toMatchObject({
    checkedInCart: { travelerInfo: { _collection: [{ checkinStatus: false }] } },
  });
  const tried = (await checkinCart('VISADO')).travelerInfo._collection[0];
  expect(tried).toMatchObject({ ineligibleReasons: ['DOCUMENTS'] });
  await save(stay, () => ({ visaInfo: { number: 'K0' } }));
  expect(missing(await save(stay, () => ({ visaInfo: null })))).toEqual(['VISA']);
  const visa = await save(stay, () => ({ visaInfo: { number: 'K1' } }));
  expect(missing(visa)).toEqual([]);
  expect(visa.travelerInfo._collection[0]!.timaticInfo!.status).toBe('OK TO BOARD');
  expect((await order(cart, 'checkinPurchaseOrder')).status).toBe(200);
});

test.each([
  ['an ESTA', 'ES', { timaticInfo: { stayType: 'Vacation', eTA: true } }, []],
  ['an ESTA', 'MX', { timaticInfo: { stayType: 'Vacation', eTA: true } }, ['VISA']],
  [
    'a green card',
    'MX',
    { permanentResidentCardInfo: { numberDocument: '1', issueCountry: 'US' } },
    [],
  ],
  [
    'a Spanish residence card',
    'MX',
    { permanentResidentCardInfo: { numberDocument: '1', issueCountry: 'ES' } },
    ['VISA'],
  ],
])(
  'with %s, a traveler of nationality %s can travel to the USA or still needs a visa',
  async (_document, nationality, document, missing) => {
    const cart = await checkinCart('VISADO');
    const saved = await save(cart, () => ({
      gender: 'F',
      dateOfBirth: '1993-07-25',
      // Residents do not need to describe their stay.
      countryOfResidence: 'US',
      travelDocument: { documentNumber: 'G1', expirationDate: '2030-01-01', nationality },
      emergencyContact: { lastName: 'Luna' },
      ...document,
    }));
    expect(saved.travelerInfo._collection[0]!.missingCheckinRequiredFields).toEqual(missing);
    expect(saved).toMatchObject({ isETA: nationality === 'ES' });
  },
);

test('a member number that is not valid causes a warning and is not saved', async () => {
  const { cart } = await find('ABIERT', 'manage');
  const saveNumber = (frequentFlyerProgram: string, frequentFlyerNumber: string) =>
    save(
      cart,
      ({ id }) => (id === '1' ? { frequentFlyerProgram, frequentFlyerNumber } : {}),
      'manageShoppingCart',
    );
  const rejected = await saveNumber('QV', '12345678901');
  expect(rejected.travelerInfo._collection[0]).toMatchObject({ frequentFlyerNumber: '100200302' });
  expect(rejected._warnings).toMatchObject({ _collection: [{ code: 'MEMBER_UNKNOWN' }] });
  const accepted = await saveNumber('QV', '100200300');
  expect(accepted.travelerInfo._collection[0]).toMatchObject({ frequentFlyerNumber: '100200300' });
});

test('a member who enters the own number gets the benefits of the tier', async () => {
  const { cart } = await find('SEMANA', 'manage');
  const number = { frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };
  const saved = await save(cart, () => number, 'manageShoppingCart');
  expect(saved.travelerInfo._collection).toMatchObject([
    { firstName: 'Ana', isSkyPriority: true },
    { firstName: 'Luis', isSkyPriority: false },
  ]);
});

test.each([
  ['passport', { travelDocument: { documentNumber: REJECTED_DOCUMENT_NUMBER } }, false],
  ['visa', { visaInfo: { number: REJECTED_DOCUMENT_NUMBER } }, true],
])('a traveler with a rejected %s has to go to the counter', async (_, details, visaRequired) => {
  const cart = await checkinCart('HABANA');
  await save(cart, () => ({ ...details, timaticInfo: { stayType: 'Vacation' } }));
  const { body } = await order(cart, 'checkinPurchaseOrder');
  expect(body).toMatchObject({
    checkedInCart: {
      travelerInfo: {
        _collection: [
          { checkinStatus: false, timaticInfo: { status: 'NOT OK TO BOARD', visaRequired } },
        ],
      },
    },
  });
});

test('a rejected visa does not matter on a flight home, which requires none', async () => {
  const home = (await find('LONDRE')).carts._collection.at(-1)!;
  const saved = await save(home, () => ({
    travelDocument: { documentNumber: 'G1', expirationDate: '2030-01-01' },
    visaInfo: { number: REJECTED_DOCUMENT_NUMBER },
  }));
  expect(saved.travelerInfo._collection[0]).not.toHaveProperty('timaticInfo');
  const { body } = await order(home, 'checkinPurchaseOrder');
  expect(body).toMatchObject({
    checkedInCart: { travelerInfo: { _collection: [{ checkinStatus: true }] } },
  });
});

test.each([
  [
    'a traveler whose passport the counter has to check is on the flight home',
    { travelDocument: { documentNumber: REJECTED_DOCUMENT_NUMBER } },
    2,
  ],
  ['a traveler who missed the flight is not on the flight home', { gender: '' }, 1],
])('%s', async (_, details, travelerCount) => {
  const cart = await checkinCart('ABIERT');
  await save(cart, ({ id }) => (id === '2' ? details : {}));
  await order(cart, 'checkinPurchaseOrder');
  client.clock.now = new Date('2026-12-27T18:00:00Z');
  await client.fetchAccessToken();
  const home = (await find('ABIERT')).carts._collection[1]!;
  expect(home.travelerInfo._collection).toHaveLength(travelerCount);
});

test('standby travelers join the waiting list when they check in', async () => {
  const read = async () => {
    const { legs } = await find('ESPERA');
    const { legCode } = legs._collection[0]!.segments;
    const list = await client.call<{ passengers: { firstName: string }[] }>('GET', 'standByList', {
      query: { ...query, legCode },
    });
    return { leg: legs._collection[0]!, names: list.body.passengers.map((leg) => leg.firstName) };
  };
  const before = await read();
  expect(before.leg).toMatchObject({ onStandByList: false, paxOnStandByList: before.names.length });
  await order(await checkinCart('ESPERA'), 'checkinPurchaseOrder');
  const after = await read();
  expect(after.names).toEqual([...before.names, 'ANA', 'LUIS']);
  expect(after.leg).toMatchObject({ onStandByList: true, paxOnStandByList: after.names.length });
});

test('the company pays for the first bag and the preferred seats of its travelers', async () => {
  const cart = await checkinCart('EMPRES');
  const chosen = { ...seat(cart, '8A'), ancillaries: { _collection: [bag(1, '0IA'), bag(1)] } };
  expect(totalOf(await save(cart, () => chosen))).toBe(900);
  // A standard seat is also free if preferred seats are.
  expect(totalOf(await save(cart, () => seat(cart, '16A')))).toBe(0);
  const twice = { ancillaries: { _collection: [bag(1, '0IA'), bag(1, '0IA')] } };
  expect(totalOf(await save(cart, () => twice))).toBe(900);
  // If a member selects a free bag of the tier, the company pays for it instead, and the benefit
  // stays available.
  await save(cart, () => ({ frequentFlyerNumber: '100200302', frequentFlyerProgram: 'QV' }));
  const tierBag = { ancillaries: { _collection: [{ ...bag(1), benefitCodeId: 'GOLD' }] } };
  const [taken] = (await save(cart, () => tierBag)).travelerInfo._collection[0]!.ancillaries
    ._collection;
  expect(taken).toMatchObject({ ancillary: { type: '0IA', redeemedCorporate: true } });
  expect(taken).not.toHaveProperty('benefitCodeId');
});

test('after a declined card, another card can pay, and only once', async () => {
  const { cart } = await find('CAMBIA', 'manage');
  await save(cart, () => ({ ancillaries: { _collection: [bag(1)] } }), 'manageShoppingCart');
  // The second card would end a new booking, but not an existing trip.
  for (const card of ['4000000000000002', '4000000000000069']) {
    expect((await order(cart, 'managePurchaseOrder', card)).body).toMatchObject({
      paymentSummary: { _meta: { class: 'FailedPaymentSummary' } },
    });
  }
  const [paid, again] = [
    await order(cart, 'managePurchaseOrder'),
    await order(cart, 'managePurchaseOrder'),
  ];
  expect(paid.body).toMatchObject({
    paymentSummary: { _collection: [{ maskedCcNumber: 'XXXXXXXXXXXX1111' }] },
  });
  expect(again.body).toEqual(paid.body);
  const ancillaries = (await find('CAMBIA', 'manage')).cart.travelerInfo._collection[0]!
    .ancillaries;
  expect(ancillaries._collection).toMatchObject([
    { _meta: { class: 'PaidTravelerAncillary' }, quantity: 1 },
  ]);
});

test('each leg has its own code for the bridge', async () => {
  const { cart, legs } = await find('FRONTE', 'manage');
  const passes = legs._collection.map(({ segments }) => ({
    ...bag(1, '029'),
    legCode: segments.legCode,
  }));
  await save(cart, () => ({ ancillaries: { _collection: passes } }), 'manageShoppingCart');
  await order(cart, 'managePurchaseOrder');
  const { travelerInfo } = (await find('FRONTE', 'manage')).cart;
  const codes = travelerInfo._collection.flatMap(({ ancillaries }) =>
    ancillaries._collection.map(({ qrcode }) => qrcode),
  );
  expect(new Set(codes).size).toBe(4);
});

test('an unpaid hold contains the price of its fares and of an added bag', async () => {
  const { cart, reservationStatus } = await find('APARTA', 'manage');
  expect(reservationStatus).toBe('ON_HOLD');
  expect(totalOf(cart)).toBeGreaterThan(1000);
  const more = await save(
    cart,
    () => ({ ancillaries: { _collection: [bag(1)] } }),
    'manageShoppingCart',
  );
  expect(totalOf(more as Cart)).toBe(totalOf(cart) + 900);
  await order(cart, 'managePurchaseOrder');
  const paid = await find('APARTA', 'manage');
  expect([paid.reservationStatus, totalOf(paid.cart)]).toEqual(['OPEN', 0]);
});

test('a second phone cannot pay for a trip while the bank is still processing the first payment', async () => {
  const [first, other] = [await find('APARTA', 'manage'), await find('APARTA', 'manage')];
  const bankRequest = waitForBankRequest();
  const slowPayment = order(first.cart, 'managePurchaseOrder', '4000000000000259');
  const letBankRespond = await bankRequest;
  const meanwhile = [order(other.cart, 'managePurchaseOrder'), find('APARTA', 'manage')] as const;
  // Both requests should arrive while the bank is processing the payment. If they arrive later, the
  // result is the same.
  setTimeout(letBankRespond, 50);
  const [second, again] = await Promise.all(meanwhile);
  expect((await slowPayment).body).toMatchObject({ paymentSummary: { _collection: [{}] } });
  expect(second.status).toBe(200);
  expect(second.body).not.toHaveProperty('paymentSummary');
  expect([again.reservationStatus, totalOf(again.cart)]).toEqual(['OPEN', 0]);
});

test('a cart expires 20 minutes after it was last used', async () => {
  const cart = await checkinCart('ABIERT');
  client.clock.now = new Date('2026-12-22T18:19:00Z');
  expect(await save(cart, () => ({}))).toMatchObject({ legCode: cart.legCode });
  client.clock.now = new Date('2026-12-22T18:38:00Z');
  expect(await save(cart, () => ({}))).toMatchObject({ legCode: cart.legCode });
  client.clock.now = new Date('2026-12-22T18:59:00Z');
  expect(await save(cart, () => ({}))).toMatchObject({ code: 'CART_EXPIRATION_ERROR' });
});

test.each([['3DSPaymentRequest'], ['RemotePaymentRequest']])(
  'a trip cannot be paid with a %s',
  async (name) => {
    const { cart } = await find('CAMBIA', 'manage');
    await save(cart, () => ({ ancillaries: { _collection: [bag(1)] } }), 'manageShoppingCart');
    // The bank requires a confirmation by the card holder, which is missing.
    const deferred = await order(cart, 'managePurchaseOrder', '4000000000003220');
    expect(deferred.body).toMatchObject({ class: 'ThreeDSPurchaseOrderDeferral' });
    const paymentInfo = { _collection: [{ _meta: { class: name } }] };
    const body = { cartId: cart._meta.cartId, paymentInfo };
    expect((await client.call('POST', 'managePurchaseOrder', { body })).body).toMatchObject({
      code: 'PAYMENT_INVALID',
    });
  },
);

test('a bag on an international flight has the international price, whichever code is requested', async () => {
  const { cart } = await find('CAMBIA', 'manage');
  for (const type of ['0CD', '0JH']) {
    const ancillaries = { _collection: [bag(1, type)] };
    const saved = await save(cart, () => ({ ancillaries }), 'manageShoppingCart');
    expect(totalOf(saved)).toBe(2 * 900);
  }
});

test('priority boarding is not on sale for the bridge crossing', async () => {
  const { cart } = await find('PUENTE', 'manage');
  const buyFor = async (segmentCode: string) => {
    const ancillaries = { _collection: [{ ...bag(1, 'PRI'), segmentCode }] };
    return totalOf(await save(cart, () => ({ ancillaries }), 'manageShoppingCart'));
  };
  const [flight, bridge] = cart.legCode.split(/_(?=TIJ_TJX)/);
  expect([await buyFor(flight!), await buyFor(bridge!)]).toEqual([2 * 180, 0]);
});

test('a cart ignores items for flights that it does not contain', async () => {
  const cart = await checkinCart('ABIERT');
  const free = totalOf(cart);
  const segmentCode = 'CUN_MEX_QV_2026-12-28_1800';
  const upgrade = { _meta: { class: 'CabinUpgradeAncillary' }, segmentCode, quantity: 1 };
  const extra = { ...bag(1), legCode: segmentCode };
  const saved = await save(cart, () => ({ ancillaries: { _collection: [upgrade, extra] } }));
  expect(totalOf(saved as Cart)).toBe(free);
  expect(JSON.stringify(saved)).not.toContain(segmentCode);
});
