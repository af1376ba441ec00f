import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DEMO_PASSWORD } from '../demo/members';
import { formatMoney } from '../sales/money';
import {
  type Client,
  startClient,
  createReservationHeader,
  waitForBankRequest,
} from '../testClient';

jest.mock('node:timers/promises', () => ({ setTimeout: jest.fn() }));

interface Fare {
  fareId: string;
  fareType: string;
  seatsRemaining: number;
  estimate: { currency: { total: number }; upsellDifference: number | null };
}
interface Search {
  _collection: { _collection: { segments: object; fares: { _collection: Fare[] } }[] }[];
  alternateDates: {
    _collection: { _collection: { cityPairDateCode: string; fare: Fare | null }[] }[];
  };
}
interface Cart {
  _meta: { cartId: string; total: { currency: { total: number; currencyCode: string } } };
  travelerInfo: { _collection: { ancillaries: { _collection: Kit[] } }[] };
  tripSummary: { _collection: object[] } | null;
  fareLockOffer: { price: number } | null;
  _warnings: { _collection: object[] };
}
interface Choice {
  legFare: {
    items: {
      _collection: {
        quantity: number;
        totalForPassengersType: number;
        item: { currency: { total: number } };
      }[];
    };
  };
}
interface Kit {
  quantity: number;
  options: { quantity: number; ancillary: { type: string } }[];
}

interface Managed {
  _collection: {
    cart: Pick<Cart, '_meta'> & {
      travelerInfo: {
        _collection: {
          ancillaries: {
            _collection: { ancillary: { type: string; currency: { total: number } } }[];
          };
        }[];
      };
    };
  }[];
}

const query = { storeCode: 'mx', posCode: 'BOOKING-MOBILE', language: 'es' };
let client: Client;
let cartId: string;
let search: Search;

const start = async (file?: string) => {
  client = await startClient(new Date('2026-12-22T18:00:00Z'), file);
  cartId = (await client.call<Cart>('POST', 'shoppingCartCollection', { query })).body._meta.cartId;
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08');
};
beforeEach(() => start());
afterEach(() => client.close());

async function searchFor(cityPairDateCodes: string, more: Record<string, string | number> = {}) {
  const trip = { cityPairDateCodes, travelersCode: 'A2_C0_I0_PH0_PC0', leg: 1, ...more };
  search = (
    await client.call<Search>('GET', 'detailedFares', { query: { ...query, cartId, ...trip } })
  ).body;
}

const choose = (leg: number, fareType: string, flight = 0) => {
  const { segments, fares } = search._collection[leg]!._collection[flight]!;
  return { segments, legFare: fares._collection.find((fare) => fare.fareType === fareType)! };
};
const people = ['Eva', 'Ivo'].map((firstName, index) => ({
  id: String(index + 1),
  firstName,
  lastName: 'Sol',
  dateOfBirth: '1990-01-01',
}));
const save = async (changes: object = {}) => {
  const fareChoices = { _collection: [choose(0, 'COACH_CL'), choose(1, 'COACH_CL')] };
  const body = {
    _meta: { class: 'CartUpdate' },
    fareChoices,
    travelerInfo: { _collection: people },
    ...changes,
  };
  return (await client.call<Cart>('PUT', 'shoppingCart', { query: { ...query, cartId }, body }))
    .body;
};
const cardOf = (ccNumber: string) => ({
  _meta: { class: 'CreditCardPaymentRequest' },
  ccNumber,
  expiryDate: '2030-01',
  securityCode: '123',
});
const order = (payment: object) => {
  const body = { cartId, paymentInfo: { _collection: [payment] } };
  return client.call<{ pnr: string }>('POST', 'purchaseOrder', { query, body });
};
const pay = (ccNumber = '4111111111111111') => order(cardOf(ccNumber));
const total = (cart: Pick<Cart, '_meta'>) => cart._meta.total.currency.total;

test('the price of the cart is that of the search for all travelers', async () => {
  const prices = [0, 1].map((leg) => choose(leg, 'COACH_CL').legFare.estimate.currency.total);
  expect(total(await save())).toBeCloseTo(2 * (prices[0]! + prices[1]!));
});

test('a search shows the lowest price of the day and of the days around it', async () => {
  const around = search.alternateDates._collection[0]!._collection.slice(2, 5);
  const days = ['MEX_CUN_2027-01-31', 'MEX_CUN_2027-02-01', 'MEX_CUN_2027-02-02'];
  expect(around.map(({ cityPairDateCode }) => cityPairDateCode)).toEqual(days);
  for (const [index, day] of days.entries()) {
    await searchFor(day);
    const prices = search._collection[0]!._collection.flatMap(({ fares }) =>
      fares._collection
        .filter(({ seatsRemaining }) => seatsRemaining > 0)
        .map(({ estimate }) => estimate.currency.total),
    );
    expect(around[index]!.fare?.estimate.currency.total).toBe(Math.min(...prices));
  }
});

test('a price that the client has changed is ignored', async () => {
  const correctTotal = total(await save());
  const cheap = choose(0, 'COACH_CL');
  cheap.legFare.estimate.currency.total = 1;
  expect(total(await save({ fareChoices: { _collection: [cheap, choose(1, 'COACH_CL')] } }))).toBe(
    correctTotal,
  );
});

test('the complete kit costs less than its parts, which are not charged again', async () => {
  const base = total(await save());
  const kit = (await save()).travelerInfo._collection[0]!.ancillaries._collection[0]!;
  expect(kit.options.map(({ quantity }) => quantity)).toEqual([0, 0, 0]);
  const options = kit.options.map((option) => ({ ...option, quantity: 1 }));
  const kitParts = options.map(({ ancillary }) => ({
    _meta: { class: 'TravelerAncillary' },
    ancillary,
    quantity: 1,
  }));
  const ancillaries = { _collection: [{ ...kit, options, quantity: 1 }, ...kitParts] };
  const travelerInfo = { _collection: [{ ...people[0], ancillaries }, people[1]] };
  expect(total(await save({ travelerInfo })) - base).toBe(690);
});

test('an unpaid hold contains the complete kit at the price of the kit', async () => {
  const kit = (await save()).travelerInfo._collection[0]!.ancillaries._collection[0]!;
  const options = kit.options.map((option) => ({ ...option, quantity: 1 }));
  const ancillaries = { _collection: [{ ...kit, options, quantity: 1 }] };
  await save({ travelerInfo: { _collection: [{ ...people[0], ancillaries }, people[1]] } });
  const { pnr } = (await pay('4000000000000127')).body;
  const headers = createReservationHeader('Sol', pnr);
  const found = await client.call<Managed>('GET', 'manage', { query, headers });
  const unpaid =
    found.body._collection[0]!.cart.travelerInfo._collection[0]!.ancillaries._collection;
  const prices = unpaid.map(({ ancillary }) => [ancillary.type, ancillary.currency.total]);
  expect(Object.fromEntries(prices)).toEqual({ KEN: 690, QVS: 0, QVK: 0, DPM: 0 });
});

test('an unpaid hold contains the price of a selected bridge pass', async () => {
  await searchFor('MEX_TIJ_2027-02-01.TIJ_MEX_2027-02-08');
  const pass = { _meta: { class: 'TravelerAncillary' }, ancillary: { type: '029' }, quantity: 1 };
  const eva = { ...people[0], ancillaries: { _collection: [pass] } };
  await save({ travelerInfo: { _collection: [eva, people[1]] } });
  const { pnr } = (await pay('4000000000000127')).body;
  const headers = createReservationHeader('Sol', pnr);
  const { body } = await client.call('GET', 'manage', { query, headers });
  const owed = { ancillary: { type: '029', currency: { total: 450 } } };
  expect(body).toMatchObject({
    _collection: [
      { cart: { travelerInfo: { _collection: [{ ancillaries: { _collection: [owed] } }, {}] } } },
    ],
  });
});

test('the kit cannot contain other ancillaries, and ancillaries for a leg are charged for each leg', async () => {
  const base = total(await save());
  const extra = (type: string, quantity: number) => ({
    _meta: { class: 'TravelerAncillary' },
    ancillary: { type },
    quantity,
  });
  const buy = async (...extras: object[]) => {
    const ancillaries = { _collection: extras };
    const cart = await save({ travelerInfo: { _collection: [{ ...people[0], ancillaries }] } });
    const ancillariesInCart = cart.travelerInfo._collection[0]!.ancillaries._collection.slice(1);
    return [total(cart) - base, ancillariesInCart];
  };
  const kitOf = (type: string) => ({ ...extra('KEN', 1), options: [extra(type, 1)] });
  const legCode = expect.stringMatching(/^MEX_CUN/);
  expect(await buy(kitOf('0DC'), extra('0DC', 3))).toMatchObject([
    3300,
    [{ quantity: 3, legCode }],
  ]);
  expect(await buy(kitOf('DPM'), extra('DPM', 9))).toMatchObject([260, [{ quantity: 1 }]]);
  const [, bags] = await buy(extra('0CD', 10), extra('0CD', 2));
  expect(bags).toHaveLength(9);
});

test('more flexible fares are offered until the traveler has answered', async () => {
  expect((await save()).tripSummary!._collection).toHaveLength(2);
  const upsellEvents = { _collection: [{ type: 'TRIP_SUMMARY', event: 'REJECT' }] };
  expect((await save({ upsellEvents })).tripSummary).toBeNull();
});

test('a booking that is ordered twice becomes one trip', async () => {
  await save();
  expect((await pay('4000000000000002')).body).toMatchObject({ actionable: 'FIX' });
  const [first, second] = [await pay(), await pay()];
  expect(second.body.pnr).toBe(first.body.pnr);
  const headers = createReservationHeader('Sol', first.body.pnr);
  const found = await client.call('GET', 'pnr', { query, headers });
  expect(found.body).toMatchObject({
    _collection: [{ pnr: first.body.pnr, flightItineraryType: 'ROUNDTRIP' }],
  });
});

test('check-in knows the country of residence from the booking', async () => {
  await save({ travelerInfo: { _collection: [{ ...people[0], countryCode: 'US' }, people[1]] } });
  const headers = createReservationHeader('Sol', (await pay()).body.pnr);
  const { body } = await client.call('GET', 'manage', { query, headers });
  const travelerInfo = { _collection: [{ countryOfResidence: 'US' }, {}] };
  expect(body).toMatchObject({ _collection: [{ cart: { travelerInfo } }] });
});

test('a gift card pays until it is empty, and an unknown one is rejected', async () => {
  const payBy = async (cardCode: string) => {
    const cart = await client.call<Cart>('POST', 'shoppingCartCollection', { query });
    cartId = cart.body._meta.cartId;
    await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08');
    await save();
    const gift = { _meta: { class: 'UATPPaymentRequest' }, cardCode };
    const { body } = await client.call<{ pnr?: string; code?: string }>('POST', 'purchaseOrder', {
      query,
      body: { cartId, paymentInfo: { _collection: [gift] } },
    });
    return body.pnr ? 'booked' : body.code;
  };
  expect([await payBy('abcd'), await payBy('100356000000000')]).toEqual(['500104', '500105']);
  const results: unknown[] = [];
  do results.push(await payBy('100356000010123'));
  while (results.at(-1) === 'booked' && results.length < 12);
  expect(results[0]).toBe('booked');
  expect(results.at(-1)).toBe('500105');
});

test('the status of an order can be requested later, even if its cart has expired', async () => {
  const fetchOrderStatus = async () => {
    const response = await client.call('GET', 'purchaseOrderStatus', {
      query: { ...query, cartId },
    });
    return response.body;
  };
  await save();
  expect(await fetchOrderStatus()).toMatchObject({ status: 'UNKNOWN' });
  await pay('4000000000000119');
  expect([await fetchOrderStatus(), (await pay()).body]).toMatchObject([
    { status: 'OPEN' },
    { code: '22111322' },
  ]);
  client.clock.now = new Date('2026-12-22T18:05:00Z');
  expect(await fetchOrderStatus()).toMatchObject({
    status: 'REFUSED',
    refusal: { code: '22111310' },
  });
  const { body: confirmation } = await pay();
  client.clock.now = new Date('2026-12-22T18:40:00Z');
  expect(await fetchOrderStatus()).toMatchObject({ status: 'CONFIRMED', order: confirmation });
});

test('locking a fare charges only the fee and holds the trip', async () => {
  const { fareLockOffer } = await save({ isFareLockOfferSelected: true });
  const { body } = await pay();
  expect(body).toMatchObject({
    fareLockDateExpired: '2026-12-24T18:00:00.000Z',
    paymentSummary: { _collection: [{ paymentAmount: { total: fareLockOffer!.price } }] },
  });
});

test('a fare that cannot be locked is paid in full, and the trip is not held', async () => {
  await searchFor('MEX_CUN_2026-12-27.CUN_MEX_2027-01-05');
  expect((await save({ isFareLockOfferSelected: true })).fareLockOffer).toBeNull();
  const { body } = await pay();
  const headers = createReservationHeader('Sol', body.pnr);
  const found = await client.call('GET', 'manage', { query, headers });
  expect(found.body).toMatchObject({ _collection: [{ reservationStatus: 'OPEN' }] });
});

test('a locked fare keeps its price, including the coupon, when the departure is near', async () => {
  await searchFor('MEX_CUN_2027-01-05.CUN_MEX_2027-01-12', { couponCode: 'NORTE10' });
  // The fourth flight leaves in two weeks and five minutes, so its fare rises before the payment.
  const fareChoices = { _collection: [choose(0, 'COACH_CL', 3), choose(1, 'COACH_CL')] };
  const booked = total(await save({ fareChoices, isFareLockOfferSelected: true }));
  client.clock.now = new Date('2026-12-22T18:10:00Z');
  const { body } = await pay();
  client.clock.now = new Date('2026-12-24T17:00:00Z');
  const page = await client.send<string>(
    'GET',
    `/es-mx/administra-tu-viaje/pago?last-name=Sol&pnr=${body.pnr}`,
  );
  expect(page.body).toContain(`Pagar ${formatMoney(booked, 'MXN')}`);
});

test('travelers cannot check in for an unpaid hold', async () => {
  await searchFor('MEX_CUN_2026-12-23.CUN_MEX_2026-12-30');
  await save({ fareChoices: { _collection: [choose(0, 'COACH_CL', 5)] } });
  const ordered = (await order({ _meta: { class: 'RemotePaymentRequest' } })).body;
  // The payment deadline is an hour before the departure.
  expect(ordered).toMatchObject({
    paymentSummary: { _collection: [{ expirationDate: '2026-12-23T17:05:00.000Z' }] },
  });
  const found = await client.call<{ _collection: { carts: { _collection: Cart[] } }[] }>(
    'GET',
    'pnr',
    { query, headers: createReservationHeader('Sol', ordered.pnr) },
  );
  const [leg] = found.body._collection[0]!.carts._collection;
  const body = { cartId: leg!._meta.cartId, paymentInfo: { _collection: [] } };
  const checkIn = await client.call('POST', 'checkinPurchaseOrder', { query, body });
  expect(checkIn.body).toMatchObject({ code: 'TRIP_UNPAID' });
});

test('shortly before the departure a booking must be paid at once, and later it cannot be paid', async () => {
  const takesCash = async () => {
    const forms = await client.call('GET', 'formsOfPayment', { query: { ...query, cartId } });
    return JSON.stringify(forms.body).includes('RemoteFormOfPayment');
  };
  await save();
  expect(await takesCash()).toBe(true);

  client.clock.now = new Date('2026-12-23T16:50:00Z');
  await client.fetchAccessToken();
  const opened = await client.call<Cart>('POST', 'shoppingCartCollection', { query });
  cartId = opened.body._meta.cartId;
  await searchFor('MEX_CUN_2026-12-23.CUN_MEX_2026-12-30');
  const flight = search._collection[0]!._collection.findIndex(({ segments }) =>
    JSON.stringify(segments).includes('MEX_CUN_QV_2026-12-23_1205'),
  );
  await save({ fareChoices: { _collection: [choose(0, 'COACH_CL', flight)] } });
  expect(await takesCash()).toBe(false);
  const cash = await order({ _meta: { class: 'RemotePaymentRequest' } });
  expect(cash.body).toMatchObject({ code: 'CASH_TOO_LATE' });
  expect((await pay('4000000000000127')).body).toMatchObject({ code: '22111310' });
  client.clock.now = new Date('2026-12-23T17:05:00Z');
  expect((await pay()).body).toMatchObject({ code: '11330201' });
});

test('a cart keeps its prices for an hour', async () => {
  await searchFor('MEX_CUN_2027-01-05.CUN_MEX_2027-01-12');
  // The fourth flight leaves in two weeks and five minutes, so its fare rises soon.
  const fareChoices = { _collection: [choose(0, 'COACH_CL', 3), choose(1, 'COACH_CL')] };
  const initialTotal = total(await save({ fareChoices }));
  const totalAt = async (time: string) => {
    client.clock.now = new Date(`2026-12-22T${time}:00Z`);
    return total(await save({ fareChoices: undefined }));
  };
  expect([await totalAt('18:15'), await totalAt('18:30')]).toEqual([initialTotal, initialTotal]);
  await totalAt('18:45');
  client.clock.now = new Date('2026-12-22T19:01:00Z');
  await client.fetchAccessToken();
  expect(await totalAt('19:01')).toBeGreaterThan(initialTotal);
});

test('the full fare is not charged if the fare can no longer be locked', async () => {
  await searchFor('MEX_CUN_2026-12-30.CUN_MEX_2027-01-05');
  // The fourth flight leaves in eight days and five minutes. Fares can be locked until eight days
  // before the departure.
  const fareChoices = { _collection: [choose(0, 'COACH_CL', 3), choose(1, 'COACH_CL')] };
  const { fareLockOffer } = await save({ fareChoices, isFareLockOfferSelected: true });
  expect(fareLockOffer).not.toBeNull();
  for (const time of ['18:15', '18:30', '18:45', '19:01']) {
    client.clock.now = new Date(`2026-12-22T${time}:00Z`);
    await client.fetchAccessToken();
    await client.call('GET', 'shoppingCart', { query: { ...query, cartId } });
  }
  expect((await pay()).body).toMatchObject({ code: 'PRICE_CHANGED' });
});

test('a trip can be paid in a store only once', async () => {
  await save();
  const { pnr, paymentSummary } = (await order({ _meta: { class: 'RemotePaymentRequest' } }))
    .body as unknown as {
    pnr: string;
    paymentSummary: { _collection: { referenceNumbers: { referenceNumber: string }[] }[] };
  };
  const [, { referenceNumber }] = paymentSummary._collection[0]!.referenceNumbers as [
    unknown,
    { referenceNumber: string },
  ];
  const payInStore = async () =>
    (await client.send('POST', '/till', { body: { reference: referenceNumber } })).status;
  expect([await payInStore(), await payInStore()]).toEqual([200, 404]);
  const headers = createReservationHeader('Sol', pnr);
  const { body } = await client.call('GET', 'pnr', { query, headers });
  const shopPayment = { referenceNumbers: [{}, { referenceNumber }] };
  expect(body).toMatchObject({ _collection: [{ reservationStatus: 'OPEN', shopPayment }] });
});

test('a fare lock cannot be paid in cash', async () => {
  await save({ isFareLockOfferSelected: true });
  const { body } = await order({ _meta: { class: 'RemotePaymentRequest' } });
  expect(body).toMatchObject({ code: 'PAYMENT_INVALID' });
});

test('after a declined payment, the trip is held for 12 hours with its ancillaries', async () => {
  const bag = {
    _meta: { class: 'TravelerAncillary' },
    ancillary: { type: '0CD' },
    quantity: 1,
  };
  const [eva, ivo] = people;
  const travelerInfo = { _collection: [{ ...eva, ancillaries: { _collection: [bag] } }, ivo] };
  const booked = total(await save({ travelerInfo }));
  const { body } = await pay('4000000000000127');
  expect(body).toMatchObject({
    paymentSummary: {
      _meta: { class: 'FailedPaymentSummary' },
      _collection: [{ expirationDate: '2026-12-23T06:00:00.000Z' }],
    },
  });
  const headers = createReservationHeader('Sol', body.pnr);
  const found = await client.call('GET', 'manage', { query, headers });
  const unpaid = { _meta: { class: 'TravelerAncillary' }, ancillary: { currency: { total: 900 } } };
  expect(found.body).toMatchObject({
    _collection: [
      {
        reservationStatus: 'ON_HOLD',
        cart: { travelerInfo: { _collection: [{ ancillaries: { _collection: [unpaid] } }, {}] } },
      },
    ],
  });
  const payLater = () =>
    client.send<string>('GET', `/es-mx/administra-tu-viaje/pago?last-name=Sol&pnr=${body.pnr}`);
  expect((await payLater()).body).toContain(`Pagar ${formatMoney(booked, 'MXN')}`);

  client.clock.now = new Date('2026-12-23T05:55:00Z');
  await client.fetchAccessToken();
  const opened = await client.call<{ _collection: { cart: Cart }[] }>('GET', 'manage', {
    query,
    headers,
  });
  client.clock.now = new Date('2026-12-23T06:01:00Z');
  expect((await payLater()).status).toBe(410);
  const latePayment = await client.call('POST', 'managePurchaseOrder', {
    query,
    body: {
      cartId: opened.body._collection[0]!.cart._meta.cartId,
      paymentInfo: { _collection: [cardOf('4111111111111111')] },
    },
  });
  expect(latePayment.body).toMatchObject({ code: 'CART_EXPIRATION_ERROR' });
});

test.each(['mx', 'eu'])(
  'in the storefront %s, the total for nine travelers is the sum of their prices',
  async (store) => {
    const trip = { cityPairDateCodes: 'MAD_MEX_2027-02-01', travelersCode: 'A5_C3_I1_PH0_PC0' };
    const opened = await client.call<Cart>('POST', 'shoppingCartCollection', {
      query: { ...query, storeCode: store },
    });
    const cartQuery = { ...query, storeCode: store, cartId: opened.body._meta.cartId };
    const found = await client.call<Search>('GET', 'detailedFares', {
      query: { ...cartQuery, ...trip },
    });
    const [offer] = found.body._collection[0]!._collection;
    const fareChoices = {
      _collection: [{ segments: offer!.segments, legFare: offer!.fares._collection[1] }],
    };
    const { body } = await client.call<Cart & { fareChoices: { _collection: Choice[] } }>(
      'PUT',
      'shoppingCart',
      { query: cartQuery, body: { _meta: { class: 'CartUpdate' }, fareChoices } },
    );
    const items = body.fareChoices._collection[0]!.legFare.items._collection;
    expect(items.map(({ quantity }) => quantity)).toEqual([5, 3, 1]);
    const cents = items.reduce(
      (sum, item) => sum + Math.round(item.totalForPassengersType * 100),
      0,
    );
    expect(Math.round(total(body) * 100)).toBe(cents);
    for (const { item, quantity, totalForPassengersType } of items) {
      expect(totalForPassengersType).toBeCloseTo(item.currency.total * quantity, 5);
    }
  },
);

test('a flight to San Diego includes the bridge pass', async () => {
  const trip = { cityPairDateCodes: 'MEX_TJX_2027-02-01', travelersCode: 'A2_C0_I0_PH0_PC0' };
  const found = await client.call<Search>('GET', 'detailedFares', {
    query: { ...query, cartId, ...trip },
  });
  const [offer] = found.body._collection[0]!._collection;
  const legFare = offer!.fares._collection[0]!;
  const cart = await save({
    fareChoices: { _collection: [{ segments: offer!.segments, legFare }] },
  });
  expect(total(cart)).toBeCloseTo(2 * legFare.estimate.currency.total);
  const { body } = await pay();
  const headers = createReservationHeader('Sol', body.pnr);
  const { body: booked } = await client.call('GET', 'manage', { query, headers });
  const passes = { _collection: [{ type: '029', quantity: 1, qrcode: expect.any(String) }] };
  expect(booked).toMatchObject({
    _collection: [{ cart: { travelerInfo: { _collection: [{ ancillaries: passes }, {}] } } }],
  });
});

test('a payment that is sent again after a restart of the server returns the first response', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'airline-'));
  const restart = async () => {
    await client.close();
    await start(join(folder, 'airline.json'));
  };
  await restart();
  const paidCart = cartId;
  await save();
  const { body } = await pay();
  await restart();
  cartId = paidCart;
  expect((await pay()).body).toEqual(body);
  rmSync(folder, { recursive: true });
});

test('if two carts contain the same seat, the first order gets it, even while the bank is still processing the payment', async () => {
  const { segments } = choose(0, 'COACH_CL') as { segments: { _collection: object[] } };
  const [{ segmentCode }] = segments._collection as [{ segmentCode: string }];
  const choice = { _meta: { class: 'SegmentChoice' }, segmentCode, seat: { code: '16A' } };
  const [eva, ivo] = people;
  const travelerInfo = {
    _collection: [{ ...eva, segmentChoices: { _collection: [choice] } }, ivo],
  };
  const saved = await save({ travelerInfo });
  expect(saved._warnings._collection).toEqual([]);
  const firstCartId = cartId;
  cartId = (await client.call<Cart>('POST', 'shoppingCartCollection', { query })).body._meta.cartId;
  const trip = { cityPairDateCodes: 'MEX_CUN_2027-02-01', travelersCode: 'A2_C0_I0_PH0_PC0' };
  await client.call('GET', 'detailedFares', { query: { ...query, cartId, ...trip } });
  await save({ travelerInfo });
  const bankRequest = waitForBankRequest();
  const slowPayment = pay('4000000000000259');
  const letBankRespond = await bankRequest;
  expect(await save()).toMatchObject({ code: 'CART_PAID' });
  cartId = firstCartId;
  expect((await pay()).body).toMatchObject({ code: 'SEAT_TAKEN', actionable: 'FIX' });
  letBankRespond();
  expect((await slowPayment).status).toBe(200);
  expect((await pay()).body).toMatchObject({ code: 'SEAT_TAKEN' });
});

test('paying in cash adds the cash fee', async () => {
  const { total } = (await save())._meta.total.currency;
  expect((await order({ _meta: { class: 'RemotePaymentRequest' } })).body).toMatchObject({
    cart: { _meta: { total: { currency: { total: total + 35, taxDetails: { PRO: 35 } } } } },
  });
});

test.each([
  ['twelve months', 12, 290],
  ['six months', 6, 0],
])('paying in %s adds the fee for installments', async (_way, numberOfMonths, fee) => {
  const { total } = (await save())._meta.total.currency;
  const payment = { ...cardOf('4111111111111111'), installments: { numberOfMonths } };
  expect((await order(payment)).body).toMatchObject({
    cart: { _meta: { total: { currency: { total } } } },
    paymentSummary: { _collection: [{ paymentAmount: { total: total + fee } }] },
  });
});

test('a payment with another price than the shown one, or with an unknown installment plan, is rejected', async () => {
  const { total } = (await save())._meta.total.currency;
  const card = cardOf('4111111111111111');
  const payShownPrice = (seen: number) => order({ ...card, paymentAmount: { total: seen } });
  expect((await payShownPrice(total - 1)).body).toMatchObject({ code: 'PRICE_CHANGED' });
  const unknownPlan = { ...card, installments: { numberOfMonths: 13 } };
  expect((await order(unknownPlan)).body).toMatchObject({ code: 'PAYMENT_INVALID' });
  expect((await payShownPrice(total)).status).toBe(200);
});

const getErrorCode = async (...legs: object[]) =>
  ((await save({ fareChoices: { _collection: legs } })) as { code?: string }).code;

test('the return flight must match the fare of the outbound flight, and leave after it has landed', async () => {
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-01');
  const [basic, classic] = [choose(0, 'COACH_EC'), choose(0, 'COACH_CL')];
  const [early, classicBack] = [choose(1, 'COACH_CL', 0), choose(1, 'COACH_CL', 5)];
  expect(await getErrorCode(basic, classicBack)).toBe('11330207');
  expect(await getErrorCode(classic, early)).toBe('11330201');
  expect(await getErrorCode(classic, classicBack)).toBeUndefined();

  const searchReturnFlights = async ({ legFare: { fareId, fareType } }: { legFare: Fare }) => {
    await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-01', { leg: 2, fareId, fareType });
    return search._collection[1]!._collection;
  };
  const afterBasic = await searchReturnFlights(basic);
  expect(afterBasic.length).toBeLessThan(8);
  const faresAfterBasic = afterBasic.flatMap(({ fares }) => fares._collection);
  expect(new Set(faresAfterBasic.map(({ fareType }) => fareType))).toEqual(new Set(['COACH_EC']));
  await searchReturnFlights(choose(0, 'COACH_CF'));
  // The lowest prices of the other days are for these fares, too.
  expect(search.alternateDates._collection[1]!._collection[4]!.fare?.fareType).toBe('COACH_CF');
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-01');
  const moreExpensive = (await searchReturnFlights(classic))[0]!.fares._collection
    .filter(({ estimate }) => estimate.upsellDifference !== null)
    .map(({ fareType }) => fareType);
  expect(moreExpensive.slice(0, 3)).toEqual(['COACH_CF', 'COACH_QV', 'COACH_AF']);
});

test('a return flight is not on sale if its check-in closes before the outbound flight lands', async () => {
  await searchFor('MEX_GDL_2027-02-01.GDL_MEX_2027-02-01');
  const findDeparture = (leg: number, time: string) => {
    const flights = search._collection[leg]!._collection;
    const isMatch = ({ segments }: { segments: object }) =>
      JSON.stringify(segments).includes(`_2027-02-01_${time}"`);
    return choose(leg, 'COACH_CL', flights.findIndex(isMatch));
  };
  const out = findDeparture(0, '1040');
  expect(await getErrorCode(out, findDeparture(1, '1150'))).toBe('11330201');
  expect(await getErrorCode(out, findDeparture(1, '1635'))).toBeUndefined();
});

test('a return fare that was upgraded with a premium seat can be selected again', async () => {
  const [basic, inFront] = [choose(0, 'COACH_EC'), choose(1, 'FIRST_FL')];
  expect(await getErrorCode(basic, inFront)).toBeUndefined();
  const { fareId, fareType } = basic.legFare;
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08', { leg: 2, fareId, fareType });
  const fareTypes = search._collection[1]!._collection.map(({ fares }) =>
    fares._collection.map((fare) => fare.fareType),
  );
  expect(fareTypes[0]).toEqual(['COACH_EC', 'FIRST_FL']);
  expect(fareTypes[1]).toEqual(['COACH_EC']);
});

interface SeatsInFront {
  _collection: {
    sections: {
      _collection: { rows: { _collection: { seats: { _collection: FrontSeat[] } }[] } }[];
    };
  }[];
}
interface FrontSeat {
  choice: { upsell: { legFare: { fareType: string } } };
}

test.each([
  ['COACH_CL', 'FIRST_FL'],
  ['COACH_CF', 'FIRST_FF'],
])(
  'a premium seat upgrades %s to %s, which is flexible if the first fare is',
  async (own, better) => {
    await save({ fareChoices: { _collection: [choose(0, own), choose(1, own)] } });
    const { body } = await client.call<SeatsInFront>('GET', 'seatmaps', {
      query: { ...query, cartId },
    });
    const [inFront] = body._collection[0]!.sections._collection;
    const [seat] = inFront!.rows._collection[0]!.seats._collection;
    expect(seat!.choice.upsell.legFare.fareType).toBe(better);
  },
);

test('a nearly full flight does not sell more seats than it has', async () => {
  const last = search._collection[0]!._collection.length - 1;
  const seats = () =>
    search._collection[0]!._collection[last]!.fares._collection.map((fare) => fare.seatsRemaining);
  expect(seats()).toEqual([0, 0, 0, 0, 0, 2, 2]);
  expect(await getErrorCode(choose(0, 'COACH_CL', last))).toBe('11330206');
  const travelersCode = 'A1_C0_I0_PH0_PC0';
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08', { travelersCode });
  expect(seats()).toEqual([0, 1, 1, 1, 1, 2, 2]);
  const selectFare = async (fareType: string) => {
    const fareChoices = { _collection: [choose(0, fareType, last)] };
    return (await save({ fareChoices, travelerInfo: null })) as { code?: string };
  };
  expect((await selectFare('COACH_QV')).code).toBe('11330206');
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08', { travelersCode });
  expect(seats()).toEqual([0, 1, 1, 0, 0, 2, 2]);
  expect((await selectFare('COACH_CL')).code).toBeUndefined();
});

test('the premium cabin is not sold to more travelers than it has seats, even if they have not selected one', async () => {
  const openCart = async () => {
    const { body } = await client.call<Cart>('POST', 'shoppingCartCollection', { query });
    cartId = body._meta.cartId;
    await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08');
    return choose(0, 'FIRST_FL').legFare.seatsRemaining;
  };
  const selectPremiumFare = (changes = {}) =>
    save({ fareChoices: { _collection: [choose(0, 'FIRST_FL')] }, ...changes });
  let seatsLeft = await openCart();
  expect(seatsLeft).toBeGreaterThan(4);
  for (; seatsLeft >= 4; seatsLeft = await openCart()) {
    await selectPremiumFare();
    expect((await pay()).status).toBe(200);
  }
  // Two carts contain the last seats. As long as travelers have not selected their seats, all of
  // them look free.
  const first = cartId;
  await selectPremiumFare();
  await openCart();
  const { segments } = choose(0, 'FIRST_FL') as { segments: { _collection: object[] } };
  const seated = ['2A', '2B'].map((code, index) => ({
    ...people[index],
    segmentChoices: { _collection: [{ ...segments._collection[0], seat: { code } }] },
  }));
  expect(
    (await selectPremiumFare({ travelerInfo: { _collection: seated } }))._warnings._collection,
  ).toEqual([]);
  const last = cartId;
  cartId = first;
  expect((await pay()).status).toBe(200);
  cartId = last;
  expect((await pay()).body).toMatchObject({ code: 'CABIN_FULL' });
  expect(await openCart()).toBe(0);
});

test.each([
  [
    'a trip there and back as one leg',
    () => {
      const [out, back] = [choose(0, 'COACH_CL'), choose(1, 'COACH_CL')] as {
        segments: { _collection: object[] };
        legFare: Fare;
      }[];
      const _collection = [...out!.segments._collection, ...back!.segments._collection];
      return { fareChoices: { _collection: [{ ...out, segments: { _collection } }] } };
    },
    '11330201',
  ],
  [
    'a fare that the flight does not have',
    () => {
      const leg = choose(0, 'COACH_CL');
      const legFare = { ...leg.legFare, fareType: 'FIRST_PF' };
      return { fareChoices: { _collection: [{ ...leg, legFare }] } };
    },
    '11330201',
  ],
  [
    'half a bag',
    () => {
      const half = { _meta: { class: 'TravelerAncillary' }, ancillary: { type: '0IA' } };
      const ancillaries = { _collection: [{ ...half, quantity: 0.5 }] };
      return { travelerInfo: { _collection: [{ ...people[0], ancillaries }] } };
    },
    'QUANTITY_INVALID',
  ],
])('a booking cannot contain %s', async (_what, change, code) => {
  expect(await save(change())).toMatchObject({ code });
});

test('an adult cannot be booked with a fare for children', async () => {
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08', { travelersCode: 'A1_C1_I0_PH0_PC0' });
  await save();
  expect((await pay()).body).toMatchObject({ code: '11330208' });
});

test.each([
  ['with an infant', 'A1_C0_I1_PH0_PC0', '1990-01-01', '2026-06-01'],
  ['who turns 18 a day after the flight', 'A2_C0_I0_PH0_PC0', '2009-02-02', '1990-01-01'],
])('a traveler %s cannot sit in an exit row', async (_who, travelersCode, ...births) => {
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08', { travelersCode });
  const { segments } = choose(0, 'COACH_CL') as { segments: { _collection: object[] } };
  const choice = { ...segments._collection[0], seat: { code: '14A' } };
  const [eva, ivo] = people.map((traveler, index) => ({ ...traveler, dateOfBirth: births[index] }));
  const travelerInfo = {
    _collection: [{ ...eva, segmentChoices: { _collection: [choice] } }, ivo],
  };
  await save({ travelerInfo });
  expect((await pay()).body).toMatchObject({ code: 'SEAT_NOT_ALLOWED' });
});

test("a trip can also be found by an infant's ticket number and last name", async () => {
  await searchFor('MEX_CUN_2027-02-01.CUN_MEX_2027-02-08', { travelersCode: 'A1_C0_I1_PH0_PC0' });
  const baby = { ...people[1], lastName: 'Luna', dateOfBirth: '2026-06-01' };
  await save({ travelerInfo: { _collection: [people[0], baby] } });
  const { pnr, cart } = (await pay()).body as unknown as {
    pnr: string;
    cart: { travelerInfo: { _collection: { ticketNumber: string }[] } };
  };
  const { ticketNumber } = cart.travelerInfo._collection[1]!;
  const find = async (lastName: string, reference: string) =>
    (
      await client.call('GET', 'manage', {
        query,
        headers: createReservationHeader(lastName, reference),
      })
    ).status;
  expect([await find('Luna', ticketNumber), await find('Luna', pnr)]).toEqual([200, 200]);
  expect(await find('Otero', ticketNumber)).toBe(404);
});

test('only members and corporate travelers get the benefits of their tier or company during the booking', async () => {
  const ana = { frequentFlyerNumber: '100200302', frequentFlyerProgram: 'QV', firstName: 'Ana' };
  const corporateTraveler = { corporateFrequentFlyerNumber: '204518' };
  const priceFor = async (person: object, fareType: string, choices: object) => {
    const fareChoices = { _collection: [choose(0, fareType), choose(1, fareType)] };
    const traveler = { ...people[0], lastName: 'Rivera', ...person };
    const sum = async (chosen: object) =>
      total(await save({ fareChoices, travelerInfo: { _collection: [chosen, people[1]] } }));
    return (await sum({ ...traveler, ...choices })) - (await sum(traveler));
  };
  const { _collection: segments } = choose(0, 'COACH_CL').segments as {
    _collection: { segmentCode: string }[];
  };
  const seat = (code: string) => ({
    segmentChoices: { _collection: [{ ...segments[0], seat: { code } }] },
  });
  const [{ segmentCode }] = segments as [{ segmentCode: string }];
  const priority = {
    ancillaries: {
      _collection: [
        {
          _meta: { class: 'TravelerAncillary' },
          ancillary: { type: 'PRI' },
          quantity: 1,
          segmentCode,
        },
      ],
    },
  };
  const prices = [];
  for (const person of [{}, { ...ana, firstName: 'Eva' }, corporateTraveler, ana]) {
    prices.push([
      await priceFor(person, 'COACH_CL', seat('9A')),
      await priceFor(person, 'COACH_EC', seat('16A')),
      await priceFor(person, 'COACH_CL', priority),
    ]);
  }
  expect(prices.map((row) => row.map(Math.round))).toEqual([
    [340, 190, 180],
    [340, 190, 180],
    [0, 0, 0],
    [0, 0, 0],
  ]);

  const { pnr } = (await pay()).body;
  const headers = createReservationHeader('Rivera', pnr);
  const { body } = await client.call('GET', 'manage', { query, headers });
  const benefit = { _collection: [{ seatBenefits: { reason: 'GOLD' } }] };
  expect(body).toMatchObject({
    _collection: [{ cart: { travelerInfo: { _collection: [{ benefit }, {}] } } }],
  });
});

test.each([
  ['offered', 'travelers without benefits', {}],
  [
    'not offered',
    'travelers whose company includes it',
    { corporateFrequentFlyerNumber: '204518' },
  ],
])('after the booking, priority boarding is %s to %s', async (expected, _, person) => {
  await save({
    travelerInfo: { _collection: people.map((traveler) => ({ ...traveler, ...person })) },
  });
  const offers = JSON.stringify(Object(await pay()).body.confirmationOffersCollection);
  expect(offers).toContain('QVK');
  expect(offers.includes('PRI')).toBe(expected === 'offered');
});

test('a trip for other travelers is not corporate if only the buyer works for a company', async () => {
  await save();
  const { userToken } = (
    await client.call('POST', 'userProfileSignInV2', {
      body: { email: '100200301', password: DEMO_PASSWORD },
    })
  ).body;
  const { pnr } = (
    await client.call('POST', 'purchaseOrder', {
      query,
      headers: { 'user-token': String(userToken) },
      body: { cartId, paymentInfo: { _collection: [cardOf('4111111111111111')] } },
    })
  ).body;
  const headers = createReservationHeader('Sol', String(pnr));
  const { body: found } = await client.call('GET', 'manage', { query, headers });
  expect(found).toMatchObject({ _collection: [{ pnr }] });
  expect(JSON.stringify(found)).not.toContain('companyNumber');
});

test('adding a member number to an unpaid hold removes the price of what the tier includes', async () => {
  const { _collection: segments } = choose(0, 'COACH_CL').segments as {
    _collection: { segmentCode: string }[];
  };
  const [{ segmentCode }] = segments as [{ segmentCode: string }];
  const extra = (type: string) => ({
    _meta: { class: 'TravelerAncillary' },
    ancillary: { type },
    quantity: 1,
    segmentCode,
  });
  const selection = {
    segmentChoices: { _collection: [{ ...segments[0], seat: { code: '9A' } }] },
    // The tier and the partner card pay for one bag each. The most expensive bag stays unpaid.
    ancillaries: { _collection: ['PRI', '0CF', '0CE', '0CD'].map(extra) },
  };
  const ana = { ...people[0], firstName: 'Ana', lastName: 'Rivera' };
  const bare = total(await save({ travelerInfo: { _collection: [ana, people[1]] } }));
  const travelerInfo = {
    _collection: [ana, people[1]].map((traveler) => ({ ...traveler, ...selection })),
  };
  travelerInfo._collection[1]!.segmentChoices = { _collection: [] };
  const bags = 900 + 1250 + 1600;
  expect(total(await save({ travelerInfo }))).toBeCloseTo(bare + 340 + 2 * (180 + bags));
  const { pnr } = (await order({ _meta: { class: 'RemotePaymentRequest' } })).body;

  const headers = createReservationHeader('Rivera', pnr);
  for (let time = 1; time <= 2; time++) {
    await client.send('PUT', '/api/v1/app/ffn-association', {
      headers: { authorization: client.authorization.v2 },
      body: { data: { pnr, lastName: 'Rivera', frequentFlyerNumber: '100200302' } },
    });
    const { body } = await client.call<Managed>('GET', 'manage', { query, headers });
    const { cart } = body._collection[0]!;
    expect(total(cart)).toBeCloseTo(bare + 1600 + 180 + bags);
    const unpaid = cart.travelerInfo._collection[0]!.ancillaries._collection;
    const prices = unpaid.map(({ ancillary }) => [ancillary.type, ancillary.currency.total]);
    expect(Object.fromEntries(prices)).toEqual({ '0CD': 0, '0CE': 0, '0CF': 1600 });
  }
});

test('if two travelers have the same name, a member number is added to the one with the member’s date of birth', async () => {
  const ana = { firstName: 'Ana', lastName: 'Rivera' };
  const mother = { ...people[1], ...ana, dateOfBirth: '1993-07-25' };
  await save({ travelerInfo: { _collection: [{ ...people[0], ...ana }, mother] } });
  const { pnr } = (await pay()).body;
  const headers = createReservationHeader('Rivera', pnr);
  await client.send('PUT', '/api/v1/app/ffn-association', {
    headers: { authorization: client.authorization.v2 },
    body: { data: { pnr, lastName: 'Rivera', frequentFlyerNumber: '100200302' } },
  });
  const { body } = await client.call('GET', 'manage', { query, headers });
  const travelerInfo = { _collection: [{}, { frequentFlyerNumber: '100200302' }] };
  expect(body).toMatchObject({ _collection: [{ cart: { travelerInfo } }] });
});

test('priority boarding for another flight can be added to an unpaid hold', async () => {
  const priority = [0, 1].map((leg) => {
    const { segments } = choose(leg, 'COACH_CL') as { segments: { _collection: object[] } };
    const extra = { _meta: { class: 'TravelerAncillary' }, ancillary: { type: 'PRI' } };
    return { ...segments._collection[0], ...extra, quantity: 1 };
  });
  const first = { ...people[0], ancillaries: { _collection: priority.slice(0, 1) } };
  await save({ travelerInfo: { _collection: [first, people[1]] } });
  const { pnr } = (await order({ _meta: { class: 'RemotePaymentRequest' } })).body;
  const headers = createReservationHeader('Sol', pnr);
  const { body } = await client.call<Managed>('GET', 'manage', { query, headers });
  const { cart } = body._collection[0]!;
  const both = await client.call<Cart>('PUT', 'manageShoppingCart', {
    query: { ...query, cartId: cart._meta.cartId },
    body: { travelerInfo: { _collection: [{ id: '1', ancillaries: { _collection: priority } }] } },
  });
  expect(total(both.body)).toBeCloseTo(total(cart) + 180);
});

test('a member number that is added during a payment does not change the price', async () => {
  const { _collection: segments } = choose(0, 'COACH_CL').segments as { _collection: object[] };
  const segmentChoices = { _collection: [{ ...segments[0], seat: { code: '9A' } }] };
  const ana = { ...people[0], firstName: 'Ana', lastName: 'Rivera', segmentChoices };
  await save({ travelerInfo: { _collection: [ana, people[1]] } });
  const { pnr } = (await order({ _meta: { class: 'RemotePaymentRequest' } })).body;
  const open = async () => {
    const headers = createReservationHeader('Rivera', pnr);
    const { body } = await client.call<Managed>('GET', 'manage', { query, headers });
    return body._collection[0]!.cart;
  };
  const [cart, other] = [await open(), await open()];
  const bankRequest = waitForBankRequest();
  const paid = client.call<{ cartConfirmation: Cart }>('POST', 'managePurchaseOrder', {
    query,
    body: {
      cartId: cart._meta.cartId,
      paymentInfo: { _collection: [cardOf('4000000000000259')] },
    },
  });
  const letBankRespond = await bankRequest;
  const number = { id: '1', frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };
  const saved = client.call('PUT', 'manageShoppingCart', {
    query: { ...query, cartId: other._meta.cartId },
    body: { travelerInfo: { _collection: [number] } },
  });
  setTimeout(letBankRespond, 50);
  expect(total((await paid).body.cartConfirmation)).toBe(total(cart));
  expect((await saved).status).toBe(200);
});

test('free bags of the tier and the partner card are not charged, and are part of the ticket', async () => {
  const { _collection: segments } = choose(0, 'COACH_CL').segments as {
    _collection: { segmentCode: string }[];
  };
  const legCode = segments.map(({ segmentCode }) => segmentCode).join('_');
  const buy = (...types: string[]) => ({
    _collection: types.map((type) => ({
      _meta: { class: 'TravelerAncillary' },
      ancillary: { type },
      quantity: 1,
      legCode,
    })),
  });
  const saveAna = (more: object) => {
    const ana = { ...people[0], firstName: 'Ana', lastName: 'Rivera', ...more };
    return save({ travelerInfo: { _collection: [ana, people[1]] } });
  };
  const fares = total(await saveAna({}));
  expect(total(await saveAna({ ancillaries: buy('0CD', '0CE') })) - fares).toBeCloseTo(900 + 1250);

  const member = { frequentFlyerNumber: '100200302', frequentFlyerProgram: 'QV' };
  const known = await saveAna({ ...member, ancillaries: buy('0CD', '0CE', '0CF') });
  const allowances = [3, 1].map((checked) => ({
    freeBaggageAllowancePerLegsArray: [{ freeBaggageAllowance: { checked } }, {}],
  }));
  expect(known.travelerInfo._collection).toMatchObject(allowances);
  expect(total(known) - fares).toBeCloseTo(1600);

  const { pnr } = (await pay()).body;
  const headers = createReservationHeader('Rivera', pnr);
  const { body } = await client.call('GET', 'manage', { query, headers });
  const freeBags = [{ type: '0CD' }, { type: '0CE' }];
  const ancillaries = { _collection: [...freeBags, ...freeBags, { type: '0CF', redeemed: false }] };
  expect(body).toMatchObject({
    _collection: [{ cart: { travelerInfo: { _collection: [{ ancillaries }, {}] } } }],
  });
});

test('on international flights an infant has a free bag, which does not change the price of the adult’s next bag', async () => {
  await searchFor('MEX_MAD_2027-02-01.MAD_MEX_2027-02-08', { travelersCode: 'A1_C0_I1_PH0_PC0' });
  const bag = (type: string) => ({
    _collection: [{ _meta: { class: 'TravelerAncillary' }, ancillary: { type }, quantity: 1 }],
  });
  const infant = { ...people[1], dateOfBirth: '2026-06-01' };
  await save({
    travelerInfo: { _collection: [{ ...people[0], ancillaries: bag('0CD') }, infant] },
  });
  const headers = createReservationHeader('Sol', (await pay()).body.pnr);
  const found = await client.call<{ _collection: { cart: Cart }[] }>('GET', 'manage', {
    query,
    headers,
  });
  const { _meta, travelerInfo } = found.body._collection[0]!.cart;
  expect(travelerInfo).toMatchObject({
    _collection: [{ freeBaggageAllowance: { checked: 2 } }],
  });
  const buy = async (type: string) => {
    const body = { travelerInfo: { _collection: [{ id: '1', ancillaries: bag(type) }] } };
    const cartQuery = { ...query, cartId: _meta.cartId };
    return total(
      (await client.call<Cart>('PUT', 'manageShoppingCart', { query: cartQuery, body })).body,
    );
  };
  expect([await buy('0CD'), await buy('0CE')]).toEqual([0, 1250]);
});

test('a booking without travelers, or with a name without Latin letters, cannot be paid', async () => {
  const unnamed = { _collection: [{ ...people[0], lastName: 'Иванов' }, people[1]] };
  for (const travelerInfo of [null, unnamed]) {
    await save({ travelerInfo });
    expect((await pay()).body).toMatchObject({ code: '11330205' });
  }
});

test('during the journey, upgrading a Basic fare charges only the remaining flights', async () => {
  await searchFor('OAX_CUN_2027-02-01.CUN_OAX_2027-02-08', { travelersCode: 'A1_C0_I0_PH0_PC0' });
  const fareChoices = { _collection: [choose(0, 'COACH_EC', 1), choose(1, 'COACH_EC')] };
  await save({ fareChoices, travelerInfo: { _collection: [people[0]] } });
  const headers = createReservationHeader('Sol', (await pay()).body.pnr);
  const getPremiumSeatPrice = async () => {
    const { body } = await client.call<Managed>('GET', 'manage', { query, headers });
    const { cartId } = body._collection[0]!.cart._meta;
    const seat = { segmentCode: 'MEX_CUN_QV_2027-02-01_0925', seat: { code: '2A' } };
    const travelerInfo = { _collection: [{ id: '1', segmentChoices: { _collection: [seat] } }] };
    const saved = { query: { ...query, cartId }, body: { travelerInfo } };
    return total((await client.call<Cart>('PUT', 'manageShoppingCart', saved)).body);
  };
  expect(await getPremiumSeatPrice()).toBe(2 * 2400);
  client.clock.now = new Date('2027-02-01T14:00:00Z');
  await client.fetchAccessToken();
  expect(await getPremiumSeatPrice()).toBe(2400);
});
