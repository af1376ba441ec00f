/*
 * Checks the transformers by passing plain server JSON through BaseModel and comparing what is
 * read or written. The first tests look at single transformers for amounts, segments, offers and
 * trips. The cart tests read a whole cart into a CartPNR model, and most of them write it again to
 * see what the server would get back. They share one traveler and replace single fields of it.
 */
import { BaseModel } from '#/models/base/BaseModel';
import { CartPNR } from '#/models/cart/CartPNR';
import { PNRCollectionTransformer } from '#/models/cart/PNRTransformers';
import { SegmentUIModel } from '../SegmentUIModel';
import { CartAncillaryOfferCollectionTransformer } from './AncillaryOfferTransformers';
import { CartPNRTransformer } from './CartPNRTransformer';
import { CartCurrencyValueTransformer, roundToCents } from './CurrencyValueTransformer';
import { SegmentTransformer } from './SegmentTransformer';

/**
 * Wraps items in the form in which the server sends a list.
 */
const collection = (...items: object[]) => ({ _collection: items });
const currency = { currencyCode: 'MXN', total: 100 };
/**
 * No reader names the field "unread". The cart test looks for it in the written product, to prove
 * that unknown fields survive the way there and back.
 */
const product = (type: string, fields: object = {}) => ({
  type,
  currency,
  unread: 'kept',
  ...fields,
});

// In binary, 1.005 times 100 is slightly less than 100.5, so plain rounding would give 1 and not
// 1.01. A negative half rounds up, from -1.005 to -1. Amounts may also be text. Missing amounts
// give NaN, and so does 1e-7, which JavaScript prints with an exponent.
test.each([
  [1.005, 1.01],
  [2.675, 2.68],
  ['0.125', 0.13],
  [19.999, 20],
  [-1.005, -1],
  [null, NaN],
  [undefined, NaN],
  [1e-7, NaN],
])('rounds the amount %s to %s', (amount, rounded) => {
  // The matcher toBe compares with Object.is, so an expected NaN matches NaN.
  expect(roundToCents(amount)).toBe(rounded);
});

test('writes an amount without its missing fields', () => {
  const amount = CartCurrencyValueTransformer.fromAPIModel(
    new BaseModel({ currencyCode: 'MXN', total: 5, base: 0 }),
  );
  // The base of 0 is expected to be left out like a field that was never there, while taxDetails
  // is written as an empty object.
  expect(CartCurrencyValueTransformer.toAPIModelUATPUpgrade(amount)).toEqual({
    _meta: { class: 'CurrencyValue' },
    currencyCode: 'MXN',
    total: 5,
    taxDetails: {},
  });
});

test('removes leading zeros from flight numbers, and throws if a flight has none', () => {
  const codes = { marketingFlightCode: '0045', operatingFlightCode: '45' };
  // Later fields replace the codes, so a test can also take a code away by passing undefined.
  const read = (fields: object) =>
    SegmentTransformer.fromAPIModel(new BaseModel({ ...codes, ...fields }));
  // The null list makes sure that reading copes with a feature list that has no value.
  const amenitiesMainCabin = { complimentaryFeatures: null, paidFeatures: ['WIFI'] };
  const segment = new SegmentUIModel(
    read({ arrivalTerminal: 'Terminal 2', thruFlightStops: 0, amenitiesMainCabin }),
  );
  // The short terminal is cut out of the full text, which is kept next to it. The boarding
  // terminal is not in the input, and the model shows it as null.
  expect(segment).toMatchObject({
    marketingFlightCode: '45',
    boardingTerminal: null,
    arrivalTerminal: '2',
    arrivalTerminalFull: 'Terminal 2',
  });
  expect(() => read({ operatingFlightCode: undefined })).toThrow('operatingFlightCode');
});

// The short name is the part after "Terminal" or "T-", or a single letter as it stands. TBD names
// no terminal and gives undefined.
test.each([
  ['Terminal B', 'B'],
  ['B', 'B'],
  ['T-1', '1'],
  ['TBD', undefined],
])('reads the terminal %s as %s', (boardingTerminal, shown) => {
  const codes = { marketingFlightCode: '45', operatingFlightCode: '45' };
  const record = new BaseModel({ ...codes, boardingTerminal });
  expect(SegmentTransformer.fromAPIModel(record).boardingTerminal).toBe(shown);
});

test('reads the offers of a cart and leaves out unknown ones, empty bags and bags without a price', () => {
  // Bag 2 is null and bag 3 has no currency, so neither can be offered. Bags 1 and 4 are complete
  // and keep their keys: they are not numbered again.
  const bags = {
    _meta: { class: 'BaggageAncillaryOffer' },
    extraBags: {
      _collection: { 1: product('0CC'), 2: null, 3: { type: '0CE' }, 4: product('0CF') },
    },
    specialBags: collection(),
    carryOn: collection(product('0CZ')),
  };
  const offers = collection({ _meta: { class: 'NewOffer' } }, bags);
  const [offer, ...others] = CartAncillaryOfferCollectionTransformer.fromAPIModel(
    new BaseModel(offers),
  );
  expect(others).toEqual([]);
  // The input has no extraBagsLight and no adminFee. They are read as an empty object and an empty
  // array.
  expect(offer).toMatchObject({
    extraBags: { 1: { type: '0CC' }, 4: { type: '0CF' } },
    extraBagsLight: {},
    adminFee: [],
  });
});

test('leaves out a trip that cannot be read, and throws if no trip can be read', () => {
  const trip = { pnr: 'SEMANA', legs: collection() };
  // Its only leg is an empty object without segments, which is why the error below mentions them.
  const invalidTrip = { pnr: 'ABIERT', legs: collection({}) };
  const read = (...trips: object[]) =>
    PNRCollectionTransformer.fromAPIModel(new BaseModel(collection(...trips))).items;
  expect(read(invalidTrip, trip)).toMatchObject([{ pnrCode: 'SEMANA' }]);
  // One unreadable trip is skipped as long as another can be read. If all of them fail, the error
  // is thrown. A list that was empty from the start is not an error.
  expect(() => read(invalidTrip, invalidTrip)).toThrow('segments');
  expect(read()).toEqual([]);
});

describe('a cart', () => {
  const segmentCode = 'MEX_GDL_QV_2026-12-24_0830';
  // The PRI item has its segment code on itself and the U87 item has it on its product, which
  // covers both sources that the writer uses. The paid item has quantity 0 and is dropped on
  // reading, so two ancillaries remain.
  const traveler = {
    id: '1',
    firstName: 'JUAN CARLOS',
    lastName: 'DE LA O',
    middleName: 'LUIS',
    checkinStatus: false,
    isSelectedToCheckin: true,
    ancillaries: collection(
      {
        _meta: { class: 'TravelerAncillary' },
        quantity: 1,
        legCode: 'A',
        segmentCode,
        ancillary: product('PRI'),
      },
      {
        _meta: { class: 'TravelerAncillary' },
        quantity: 1,
        ancillary: product('U87', { segmentCode }),
      },
      { _meta: { class: 'PaidTravelerAncillary' }, quantity: 0, type: 'QVK' },
    ),
    segmentChoices: collection(
      { _meta: { class: 'TicketedSegmentChoice' } },
      {
        _meta: { class: 'SegmentChoice' },
        segmentCode,
        seat: { _meta: { class: 'SeatChoice' }, code: '12A', blocked: true },
      },
    ),
    infant: { firstName: 'LEO', timaticInfo: { status: 'CONDITIONAL', documentType: '2' } },
  };
  const other = { ...traveler, id: '2', isSelectedToCheckin: false, infant: undefined };
  // Goes the full way from JSON through the transformer to the cart model, so the tests below see
  // what the app sees.
  const read = (...travelers: object[]) =>
    CartPNR.create(
      CartPNRTransformer.fromAPIModel(
        new BaseModel({ _meta: { cartId: 'X' }, travelerInfo: collection(...travelers) }),
      ),
    );

  test('sends its travelers back with all their selections', () => {
    // The travelers go in as 2, 1 and are expected as 1, 2: the cart does not keep the order of
    // the input.
    const { travelerInfo } = CartPNRTransformer.toAPIModel(read(other, traveler));
    const [first, second] = travelerInfo._collection;
    expect([first!.id, second!.id]).toEqual(['1', '2']);
    expect(first).toMatchObject({
      firstName: 'Juan Carlos',
      lastName: 'De La O',
      middleName: 'LUIS',
      documentType: 1,
      specialServiceAvailable: false,
      travelDocument: null,
      infant: { firstName: 'Leo', travelDocument: null },
      ancillaries: {
        _collection: [
          {
            _meta: { class: 'TravelerAncillary' },
            legCode: 'A',
            segmentCode,
            ancillary: { unread: 'kept' },
          },
          { _meta: { class: 'UpgradeAncillary' }, type: 'UPG', ancillaryOffer: { quantity: 1 } },
        ],
      },
    });
    // This infant has no travel document, and writeInfant sends the other papers only together
    // with one.
    expect(first!.infant).not.toHaveProperty('timaticInfo');
    // Of the two segment choices, the ticketed one is not sent back.
    expect(first!.segmentChoices?._collection).toHaveLength(1);
    expect(first!.segmentChoices?._collection[0]!.seat).not.toHaveProperty('blocked');
  });

  test('keeps a seat of an unknown class as a plain one', () => {
    const seat = { _meta: { class: 'NewSeat' }, code: '1A' };
    const segmentChoices = collection({ _meta: { class: 'SegmentChoice' }, segmentCode, seat });
    const [first] = CartPNRTransformer.toAPIModel(read({ ...traveler, segmentChoices }))
      .travelerInfo._collection;
    expect(first!.segmentChoices?._collection).toMatchObject([
      { seat: { _meta: { class: 'SeatChoice' }, code: '1A' } },
    ]);
  });

  test('sends back fields that the app does not know, but no token', () => {
    // No name list contains groupName, so it travels in _ravlinJSON. The token is listed, which
    // keeps it out.
    const [first] = CartPNRTransformer.toAPIModel(
      read({ ...traveler, groupName: 'Coro', token: 'secret' }),
    ).travelerInfo._collection;
    expect(first).toMatchObject({ groupName: 'Coro' });
    // Searches the whole cart as text, so that the value is found wherever it might have been
    // stored.
    expect(JSON.stringify(read({ ...traveler, token: 'secret' }))).not.toContain('secret');
  });

  test("writes the member's number into the account of every traveler", () => {
    // The number is set on the cart after reading. Neither traveler has an account in the input,
    // yet both are expected to get one.
    const cart = read(traveler, other).change({ userLQNumber: '100200300' });
    const accounts = CartPNRTransformer.toAPIModel(cart).travelerInfo._collection.map(
      ({ ManageUserProfileAccount }) => ManageUserProfileAccount,
    );
    const account = { account: { frequentFlyerNumber: '100200300' } };
    expect(accounts).toEqual([account, account]);
  });

  test('counts all travelers as selected once all are checked in', () => {
    // The second traveler has isSelectedToCheckin set to false in the input, so the expected true
    // can only come from the check-in status.
    const cart = read({ ...traveler, checkinStatus: true }, { ...other, checkinStatus: true });
    expect(
      cart.travelerInfo.map(({ isSelectedToCheckin }) => isSelectedToCheckin).toArray(),
    ).toEqual([true, true]);
  });

  test('counts a seat without a number and a bag of an unknown class as paid, and sends them back', () => {
    // The bag has no quantity, so readUnknownItem counts it as 1. Its type 0CC makes it show up
    // among the paid baggage.
    const bag = { _meta: { class: 'NewAncillary' }, type: '0CC', legCode: 'A', note: 'kept' };
    const choice = { _meta: { class: 'PaidSegmentChoice' }, segmentCode, paidSeat: true };
    const cart = read({
      ...traveler,
      ancillaries: collection(bag),
      segmentChoices: collection(choice),
    });
    const [first] = cart.getTravelerArray();
    expect(first!.ancillaries.getPaidBaggageAncillaries()).toMatchObject([
      { isPaid: true, quantity: 1, legCode: 'A' },
    ]);
    expect(first!.getSegmentChoice(segmentCode)).toMatchObject({ isPaid: true, seat: null });
    // Both items must go back with the class that they came with. For the bag this works because
    // _ravlinJSON replaces the paid class on writing.
    expect(CartPNRTransformer.toAPIModel(cart).travelerInfo._collection[0]).toMatchObject({
      ancillaries: { _collection: [bag] },
      segmentChoices: { _collection: [choice] },
    });
  });
});
