import {
  AncillaryOfferUIModel as BookingAncillaryOfferUIModel,
  BaggageAncillaryOfferUIModel as BookingBaggageAncillaryOfferUIModel,
  SeatUpgradeAncillaryOfferUIModel as BookingSeatUpgradeAncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import { AncillaryUIModel as BookingAncillaryUIModel } from '#/models/booking/BookingAncillary';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { BookedTraveler } from '#/models/cart/BookedTraveler';
import { CartPNR } from '#/models/cart/CartPNR';
import { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { SeatUIModel } from '#/models/cart/seatmaps';
import { makeCart } from '#/models/trips/fixtures';
import { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { setClock } from '#/platform/clock';

import { rootReducer, type RootState } from './rootReducer';

type Action = { type: string; [field: string]: unknown };

const initialState = rootReducer(undefined, { type: '' });
const reduce = (state: RootState, ...actions: Action[]): RootState =>
  actions.reduce((next, action) => rootReducer(next, action), state);

const createCart = (id: string, travelersCode = '') =>
  CartPNR.create({ id, travelersCode, type: 'MANAGE' });

describe('overlapping saves of a cart', () => {
  const start = { type: 'SAVE_SHOPPING_CART', cartId: 'A' };
  const success = (travelersCode: string, cartId = 'A') => ({
    type: 'SAVE_SHOPPING_CART_SUCCESS',
    cartId,
    result: createCart(cartId, travelersCode),
  });
  const fail = { type: 'SAVE_SHOPPING_CART_FAIL', cartId: 'A' };
  const open = (travelersCode: string) => ({
    type: 'SAVE_NEW_CART',
    shoppingCartCopy: createCart('B', travelersCode),
  });

  it.each<[string, Action[], string, object]>([
    [
      'show the last saved cart when all have ended',
      [start, start, success('1'), success('2')],
      '2',
      { updating: false, lastSaveFailed: false },
    ],
    [
      'are in progress until all have ended',
      [start, start, success('1')],
      '',
      { updating: true, lastSaveFailed: false },
    ],
    [
      'show the saved cart even if the other save fails',
      [start, start, success('1'), fail],
      '1',
      { updating: false, lastSaveFailed: true },
    ],
    [
      'do not change the cart of another trip that the user has opened',
      [start, open('new'), success('1')],
      'new',
      { updating: false },
    ],
    [
      'do not delay a save of the other cart',
      [start, open('new'), { ...start, cartId: 'B' }, success('2', 'B')],
      '2',
      { updating: false },
    ],
    [
      'do not overwrite later changes of the other cart',
      [start, open('new'), { ...start, cartId: 'B' }, success('2', 'B'), open('3'), success('1')],
      '3',
      { updating: false },
    ],
    [
      'do not replace the other cart with a late save in the background',
      [open('new'), { ...start, isBackgroundSave: true }, success('1')],
      'new',
      { updating: false },
    ],
    [
      'show a second save that goes to the new cart after the first cart had expired',
      [
        start,
        { ...success('1'), result: createCart('B') },
        { ...start, cartId: 'B', isBackgroundSave: true },
        success('2', 'B'),
      ],
      '2',
      { updating: false },
    ],
  ])('%s', (_case, actions, travelersCode, flags) => {
    const { shoppingCart } = reduce(initialState, ...actions);
    expect(shoppingCart.cartModel.travelersCode ?? '').toBe(travelersCode);
    expect(shoppingCart).toMatchObject(flags);
  });
});

it('late responses for another cart change neither the offers nor the confirmation', () => {
  const createOffers = (quantity: number) =>
    new AncillaryOfferCollectionUIModel(
      Array.from(
        { length: quantity },
        () => ({ ancillary: { type: 'DPM', _ravlinJSON: {} } }) as never,
      ),
    );
  const pay = (cartId: string) => ({ purchaseOrder: { cartId }, order: { cartId } });
  const paid = (cartId: string) => ({
    ...pay(cartId),
    result: { paid: { cart: createCart(cartId) } },
  });
  const state = reduce(
    initialState,
    { type: 'RETRIEVE_ANCILLARIES', cartId: 'A' },
    { type: 'RETRIEVE_ANCILLARIES', cartId: 'B' },
    { type: 'RETRIEVE_ANCILLARIES_SUCCESS', cartId: 'B', results: [{ result: createOffers(1) }] },
    { type: 'RETRIEVE_ANCILLARIES_SUCCESS', cartId: 'A', results: [{ result: createOffers(2) }] },
    { type: 'RETRIEVE_ANCILLARIES_FAIL', cartId: 'A' },
    { type: 'SUBMIT_PAYMENT', ...pay('A') },
    { type: 'SUBMIT_PAYMENT', ...pay('B') },
    { type: 'SUBMIT_PAYMENT_SUCCESS', ...paid('B') },
    { type: 'SUBMIT_PAYMENT_SUCCESS', ...paid('A') },
  );
  expect(state.ancillary.ancillaryCollection.getNumberOfAncillaries()).toBe(1);
  expect(state.confirmation.confirmationModel?.cart.id).toBe('B');
});

it('resetting a manage-booking cart removes only unpaid extras', () => {
  const items = [
    { ancillaryClass: 'PaidTravelerAncillary', type: '0IA', quantity: 1 },
    {
      ancillaryClass: 'TravelerAncillary',
      ancillary: { type: 'DPM', _ravlinJSON: {} },
      quantity: 1,
    },
  ];
  const travelerInfo = [{ ancillaries: { items } }];
  const cart = CartPNR.create({ id: '1', type: 'MANAGE', travelerInfo } as never);
  const pnr = new ManagePNRUIModel({ pnrCode: 'A', cart });
  const state = reduce(
    initialState,
    { type: 'ADD_MANAGE_CART', pnr },
    { type: 'RESET_MANAGE_CART', payload: { pnrCode: 'A' } },
  );
  const [traveler] = state.manageCarts.pnrs[0]!.cart.travelerInfo;
  expect(traveler!.ancillaries.items.map((item) => item.getType()).toArray()).toEqual(['0IA']);
});

it('a manage-booking cart gets a timestamp if it differs from a stored one, and loses it after a payment', () => {
  setClock('2026-12-22T10:00:00Z');
  const add = (pnrCode: string, id: string) => ({
    type: 'ADD_MANAGE_CART',
    pnr: new ManagePNRUIModel({ pnrCode, cart: createCart(id) }),
  });
  const stamps = (state: RootState) =>
    state.manageCarts.pnrs.map(({ pnrCode, lastUpdateDateCart }) => [
      pnrCode,
      !!lastUpdateDateCart,
    ]);
  const first = reduce(initialState, add('A', '1'));
  expect(stamps(first)).toEqual([['A', false]]);
  expect(stamps(reduce(first, add('B', '2'), add('A', '1')))).toEqual([
    ['A', true],
    ['B', true],
  ]);

  const cart = createCart('1', 'saved');
  const save = { type: 'SAVE_SHOPPING_CART_SUCCESS', cartId: '1', result: cart };
  expect(reduce(first, { ...save, pnrCode: '' }).manageCarts).toBe(first.manageCarts);
  const saved = reduce(first, { ...save, pnrCode: 'A' }).manageCarts.pnrs[0]!;
  expect(saved.cart.travelersCode).toBe('saved');
  expect(saved.getDestinationAirportCode()).toBe('');
  setClock();

  const paid = {
    result: { paid: { cart: {} } },
    purchaseOrder: { pnrCode: 'A' },
    order: {},
  };
  const both = reduce(first, add('B', '2'), add('A', '1'));
  expect(stamps(reduce(both, { type: 'SUBMIT_PAYMENT_SUCCESS', ...paid }))).toEqual([
    ['A', false],
    ['B', true],
  ]);
});

describe('the seat map', () => {
  const traveler = (id: string, paxType: string) =>
    BookedTraveler.create({ id, paxType, firstName: `Name of ${id}` });
  const travelerInfo = [
    traveler('adult1', 'ADULT'),
    traveler('infant', 'INFANT'),
    traveler('adult2', 'ADULT'),
    traveler('child', 'CHILD'),
  ];
  const state = reduce(initialState, {
    type: 'INIT_SEATMAP',
    segmentsToDisplay: ['S1', 'S2'],
    totalSegments: 2,
    totalTravelers: 3,
    travelerInfo,
  });
  const saveSeat = (currentTravelerIndex: number) => ({
    type: 'SAVE_SEAT',
    currentTravelerIndex,
    segmentCode: 'S1',
    seatModel: new SeatUIModel({
      code: '12A',
      seatChoiceClass: 'SeatChoice',
      choice: { code: '12A' },
    }),
  });

  it('gives seats to all travelers except infants, who are assigned to the adults in order', () => {
    const { assignedInfants, nonInfantTravelerModelList } = state.seatmap.cart;
    expect(assignedInfants).toEqual({ adult1: 'Name of infant' });
    expect(nonInfantTravelerModelList.map(({ id }) => id).toArray()).toEqual([
      'adult1',
      'adult2',
      'child',
    ]);
  });

  it('reads the infants of a reservation from its adults', () => {
    const ana = { firstName: 'Ana', isSelectedToCheckin: true };
    const booked = makeCart([ana, { ...ana, hasInfant: true, infantFirstName: 'Leo' }]);
    const { seatmap } = reduce(initialState, {
      type: 'INIT_SEATMAP',
      travelerInfo: booked.travelerInfo,
    });
    expect(seatmap.cart.assignedInfants).toEqual({ 2: 'Leo' });
  });

  it('moves on to the next traveler without a seat, and starts with the first one on the next flight', () => {
    const position = ({ seatmap: { navigation } }: RootState) => [
      navigation.currentSegmentNum,
      navigation.currentTravelerNum,
      navigation.isFinalTraveler,
    ];
    const steps = [0, 1, 2].reduce<RootState[]>(
      (states, index) => [...states, reduce(states[index]!, saveSeat(index))],
      [state],
    );
    expect(steps.map(position)).toEqual([
      [1, 1, false],
      [1, 2, false],
      [1, 3, true],
      [1, 3, true],
    ]);
    const next = reduce(steps[3]!, { type: 'STEP_FORWARD' });
    expect(position(next)).toEqual([2, 1, false]);
    expect(next.seatmap.navigation).toMatchObject({
      isFinalSegment: true,
      selectedTravelers: [false, false, false],
    });
    const seated = steps[3]!.seatmap.cart.nonInfantTravelerModelList.get(0);
    expect(seated instanceof BookedTraveler && seated.getSegmentChoice('S1')).toMatchObject({
      seat: { code: '12A' },
    });
  });

  it('stays with a traveler who has only changed seats, and starts the next flight with a traveler without a seat', () => {
    const all = reduce(state, saveSeat(0), saveSeat(1), saveSeat(2));
    const getActiveTravelerIndex = ({ seatmap }: RootState) =>
      seatmap.navigation.currentTravelerIndex;
    const picked = reduce(all, { type: 'UPDATE_TRAVELER_INDEX', travelerIndex: 1 });
    expect(getActiveTravelerIndex(reduce(picked, saveSeat(1)))).toBe(1);
    const seatOnNextFlight = { ...saveSeat(0), segmentCode: 'S2' };
    expect(getActiveTravelerIndex(reduce(all, seatOnNextFlight, { type: 'STEP_FORWARD' }))).toBe(1);
    expect(
      getActiveTravelerIndex(
        reduce(all, { type: 'REMOVE_SEAT', travelerIndex: 2, segmentCode: 'S1' }),
      ),
    ).toBe(2);
  });

  it('saves the seats of a new booking, too', () => {
    const seats = reduce(
      initialState,
      { type: 'INIT_SEAT_MODEL', travelerInfo: [BookingTravelerUIModel.create({})] },
      saveSeat(0),
    );
    const [seated] = seats.seatmap.cart.nonInfantTravelerModelList;
    expect(
      seated instanceof BookingTravelerUIModel && seated.getSegmentChoiceBySegmentCode('S1'),
    ).toMatchObject({ seat: { code: '12A' } });
  });
});

it('the texts of extras are added to copies of the offers', () => {
  const offers = new AncillaryOfferCollectionUIModel([
    { offerClass: 'AncillaryOffer', ancillary: { type: 'DPI', _ravlinJSON: {} } },
    { offerClass: 'BaggageAncillaryOffer', extraBags: { 1: { type: 'BAG', _ravlinJSON: {} } } },
  ]);
  const texts = ['DPI', 'DPI', 'MSB'].map((type, index) => ({
    ancillary: { type, headline: `${type} ${index}` },
  }));
  const { ancillary } = reduce(initialState, {
    type: 'RETRIEVE_ANCILLARIES_SUCCESS',
    operation: 'MANAGE',
    page: 'extras',
    results: [{ result: offers }, { result: { ancillaries: texts } }],
  });
  const headlines = (collection: AncillaryOfferCollectionUIModel) => [
    collection.getNonBaggageAncillaries()[0]!.ancillary.headline,
    collection.getExtraBaggageAncillaries()[1]!.headline,
  ];
  expect(headlines(ancillary.ancillaryCollection)).toEqual(['DPI 1', 'MSB 2']);
  expect(headlines(offers)).toEqual(['', '']);
  expect(ancillary).toMatchObject({ firstTimeExtras: false });
  expect(ancillary.firstTimeBaggage).toBeUndefined();
});

it('if only the texts of extras fail, the offers keep loading and the texts are requested again', () => {
  const waiting = reduce(
    initialState,
    { type: 'REMOVE_ANCILLARIES' },
    { type: 'RETRIEVE_ANCILLARIES' },
    { type: 'RETRIEVE_ANCILLARIES_CMS_FAIL' },
  );
  expect(waiting.ancillary.loadingAncillaryCollection).toBe(true);
  const { ancillary } = reduce(waiting, {
    type: 'RETRIEVE_ANCILLARIES_SUCCESS',
    operation: 'MANAGE',
    page: 'extras',
    results: [{ result: new AncillaryOfferCollectionUIModel() }, { result: undefined }],
  });
  expect(ancillary).toMatchObject({ loadingAncillaryCollection: false, firstTimeExtras: true });
});

it('booking extras are in the order of their texts, and those without texts come last', () => {
  const collection = [
    BookingAncillaryOfferUIModel.create({
      ancillary: BookingAncillaryUIModel.create({ type: 'X' }),
    }),
    BookingSeatUpgradeAncillaryOfferUIModel.create({ type: 'UPG' }),
    BookingBaggageAncillaryOfferUIModel.create({}),
  ];
  const ancillaries = ['MSB', '0MJ', '0CZ', 'UPG'].map((type) => ({ ancillary: { type } }));
  const { booking } = reduce(initialState, {
    type: 'RETRIEVE_BOOKING_ANCILLARIES_SUCCESS',
    results: [{ result: { collection } }, { result: { ancillaries } }],
  });
  expect(booking.ancillaries?.collection).toMatchObject([
    { isBaggageAncillary: true, cms: { type: 'MSB' }, carryOnBaggageCmsInfo: { type: '0CZ' } },
    { type: 'UPG', cms: { order: 3 } },
    { ancillary: { type: 'X' }, cms: null },
  ]);
});

it.each([
  [true, 1],
  [false, 0],
])(
  'a failed payment may have been charged only if the order charges money: %s',
  (isReviewAndPay, retry) => {
    const { confirmation } = reduce(initialState, {
      type: 'SUBMIT_PAYMENT_FAIL',
      order: {},
      purchaseOrder: { isReviewAndPay },
      incident: { code: '22111322', actionable: 'ABORT', isFatal: false, verdict: 'unknown' },
    });
    expect(confirmation.paymentRetry).toBe(retry);
  },
);
