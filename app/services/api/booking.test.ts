import type { BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import { getKitPrice } from '#/models/booking/ancillaryPrices';
import { getTotalWithoutTaxes } from '#/models/booking/flightTotals';
import { readPaidBooking } from '#/models/booking/paidBooking';

import { connectToAirline, respondWith } from '../airlineTestUtils';
import {
  createCardPayment,
  outbound,
  testTravelers,
  startBooking,
  getTotal,
} from './bookingFixtures';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let api: typeof import('../ApiService').ApiService;

beforeAll(async () => {
  airline = await connectToAirline();
  ({ ApiService: api } = await import('../ApiService'));
});
afterAll(() => airline.close());

const save = (cart: Parameters<typeof api.updateBookingShoppingCart>[2]) =>
  api.updateBookingShoppingCart('mx', 'es', cart);

it('a search returns flights with fares, and the cart contains them at the same price', async () => {
  const { searchResult, selectedFares, cart } = await startBooking(api);
  expect(searchResult).toMatchObject({ market: 'DOMESTIC', status: 'AVAILABLE' });
  expect(searchResult.alternateDates!.collection[0]!.collection[3]!.cityPairDateCode).toBe(
    outbound,
  );

  const [out, back] = selectedFares.map(({ legFare }) => legFare.estimate!.currency!.total!);
  expect(getTotal(cart)).toBeCloseTo(2 * (out! + back!));
  expect(cart.getTripType()).toBe('ROUND_TRIP');
  expect(cart.getCurrentAdultFarePrice(0)).toBe(out);
  expect(cart.getTUATotal()).toBeGreaterThan(0);
});

it('an accepted offer changes the fares of all legs', async () => {
  const { cart } = await startBooking(api);
  const difference = cart.getUpsellPriceDifference()!;
  const flexible = await save(cart.addAcceptUpsellEvent(cart.getUpsellOffers()!));
  expect(flexible.getLegFareType(1)).toBe('COACH_CF');
  expect(getTotal(flexible)).toBeCloseTo(getTotal(cart) + 2 * difference);
});

it('saved carts contain the selected travelers, seats and extras, which can be paid', async () => {
  const withTravelers = await save((await startBooking(api)).cart.setTravelers(testTravelers));
  expect(withTravelers.getTravelersCollection()).toMatchObject([
    { id: '1', firstName: 'Eva', indexId: 0, requiresWheelchair: false },
    { id: '2', firstName: 'Ivo', indexId: 1, requiresWheelchair: true, paxType: 'ADULT' },
  ]);

  const cartId = withTravelers.getCartId()!;
  const segmentCode = withTravelers.getSegmentCodesForSeatmap()![0]!;
  const seatmap = await api.getSeatmap('mx', cartId, 'BOOK');
  // A seat in the front rows would include priority boarding.
  const seat = seatmap
    .getAvailableSeats([segmentCode], 0)
    .findLast(({ choice }) => choice?.getUpgradeCurrencyTotal().total)!;
  const [eva, ivo] = withTravelers.getNonInfantTravelersCollection()!;
  const seated = await save(
    withTravelers.updateNonInfantTravelers([eva!.addSegmentChoice(seat, null, segmentCode), ivo!]),
  );
  const choice = seated.getTravelerInfoByIndex(0)!.getSegmentChoiceBySegmentCode(segmentCode)!;
  const seatPrice = choice.getUpgradeCurrencyTotal()!.total;
  expect(choice.getSeatCode()).toBe(seat.code);
  expect(seatPrice).toBeGreaterThan(0);
  expect(getTotal(seated)).toBeCloseTo(getTotal(withTravelers) + seatPrice);

  const offers = await api.getBookingAncillaries('mx', cartId, 'es');
  const bags = offers.collection.find((offer) => 'extraBags' in offer)!;
  const bag = bags.extraBags!.collection[1]!;
  const boarding = offers.getAncillaryByType('PRI')!;
  const { legCode } = seated.fareChoices!.collection.first()!.segments!;
  const withExtras = await save(
    seated
      .setMultipleAncillariesToMultipleTravelers(
        { 1: [{ ancillary: bag, quantity: 1, legCode }] },
        false,
      )
      .setPriorityBoarding([0], boarding.ancillary!, [{ segmentCode, isCheck: true }]),
  );
  const findOwners = (offer: BookingAncillaryOffer) =>
    withExtras.getTravelersCollection()!.filter((traveler) => traveler.hasAncillaryItem(offer));
  expect(findOwners(bags)).toMatchObject([{ firstName: 'Ivo' }]);
  expect(findOwners(boarding)).toMatchObject([{ firstName: 'Eva' }]);
  const extras = bag.getTotal(legCode)! + boarding.getTotal()!;
  expect(getTotal(withExtras)).toBeCloseTo(getTotal(seated) + extras);

  const { pnr, cart } = await api.submitBookingPayment('mx', 'es', createCardPayment(withExtras));
  expect(pnr).toMatch(/^[A-Z0-9]{6}$/);
  expect(cart).toMatchObject({ travelerInfo: { _collection: [{ firstName: 'Eva' }, {}] } });
});

it.each([
  ['cart', 'null'],
  ['price', '{"_meta":{"class":"Cart"}}'],
])('a confirmation without its %s contains the ordered one', async (_, sentCart) => {
  const cart = await save((await startBooking(api)).cart.setTravelers(testTravelers));
  airline.setFault(({ path }) =>
    path.includes('purchase-order')
      ? respondWith(`{"pnr":"ABCDEF","cart":${sentCart}}`)
      : undefined,
  );
  const purchase = await api.submitBookingPayment('mx', 'es', createCardPayment(cart));
  airline.setFault();
  const booking = readPaidBooking(purchase)!;
  expect(getTotal(booking.cart)).toBe(getTotal(cart));
  const getFlightPrice = (one: typeof cart) => getTotalWithoutTaxes(one.fareChoices!.collection);
  expect(getFlightPrice(cart)).toBeGreaterThan(0);
  expect(getFlightPrice(booking.cart)).toBe(getFlightPrice(cart));
  expect(booking.lastName).toBe(testTravelers[0]!.lastName);
  expect(booking.confirmation.getSelectedSegmentsAsLegUIModels()).toHaveLength(2);
});

it('a seat in the premium cabin changes the fare of the whole leg', async () => {
  const cart = await save((await startBooking(api)).cart.setTravelers(testTravelers));
  const segmentCode = cart.getSegmentCodesForSeatmap()![0]!;
  const seatmap = await api.getSeatmap('mx', cart.getCartId()!, 'BOOK');
  const seats = seatmap.getAvailableSeats([segmentCode], 0);
  const { choice } = seats.find((seat) => seat.choice && 'upsell' in seat.choice)!;
  const { legFare } = 'upsell' in choice! ? choice.upsell : {};
  const seated = cart.getTravelerInfoByIndex(0)!.addSegmentChoice({ choice }, null, segmentCode);

  const upgraded = await save(cart.updateTravelerWithUpsell(seated, legFare!, 0));
  expect(upgraded.getLegFareType(0)).toBe('FIRST_FL');
  expect(upgraded.getLegFareType(1)).toBe('COACH_CL');
  expect(
    upgraded.getTravelerInfoByIndex(0)!.getSegmentChoiceBySegmentCode(segmentCode)!.getSeatCode(),
  ).toBe(choice!.code);
  expect(getTotal(upgraded)).toBeCloseTo(getTotal(cart) + 2 * legFare!.estimate.upsellDifference!);
});

it('a whole kit costs the price of the kit, and a part of it the price of that part', async () => {
  const cart = await save((await startBooking(api)).cart.setTravelers(testTravelers));
  const offers = await api.getBookingAncillaries('mx', cart.getCartId()!, 'es');
  const kit = offers.collection.find((offer) => offer.isZondaKitAncillary === true)!;
  const bundle = 'ancillary' in kit ? kit.ancillary! : undefined;
  const parts = cart
    .getTravelerInfoByIndex(0)!
    .getAncillaryOptions(bundle!)!
    .map(({ ancillary }) => ancillary);

  for (const [selected, removed] of [
    [parts, []],
    [parts.slice(0, 1), parts.slice(1)],
  ] as const) {
    const saved = await save(
      cart.setOptionTravelerAncillaryToMultipleTravelers(bundle!, { 0: selected }, { 0: removed }),
    );
    const savedKit = saved
      .getTravelerInfoByIndex(0)!
      .getAncillaries()
      .find(({ options }) => options?.length)!;
    const { total } = getKitPrice(savedKit);
    expect(total).toBeGreaterThan(0);
    expect(getTotal(saved)).toBeCloseTo(getTotal(cart) + total);
  }
});

it('a booking can be paid in a shop, with the fee of the payment method', async () => {
  const cart = await save((await startBooking(api)).cart.setTravelers(testTravelers));
  const { collection } = await api.getBookingPaymentMethods('mx', cart.getCartId()!);
  expect(collection.find(({ bankName }) => bankName)?.installments).toMatchObject([
    { numberOfMonths: 3, installmentFee: { total: 0 } },
    {},
    {},
    {},
  ]);
  const fee = collection.find(({ cashFeeCharge }) => cashFeeCharge)!.cashFeeCharge!;
  const order = { ...createCardPayment(cart), paymentType: 'CASH', paymentInfo: fee } as const;
  const purchase = await api.submitBookingPayment('mx', 'es', order);
  expect(purchase.paymentSummary).toMatchObject({
    _collection: [{ _meta: { class: 'RemotePaymentSummary' } }],
  });
  expect(airline.getRequestsTo('purchase-order').at(-1)!.body).toMatchObject({
    paymentInfo: { _collection: [{ feeCashPayment: { fee: { total: expect.any(Number) } } }] },
  });
});

it('returns the amenities of each segment', async () => {
  const amenities = await api.getAmenities('es', 'MEX_NRT_58_788.NRT_ICN_701_738');
  expect(amenities.map((segment) => segment.getSegmentCode())).toEqual(['MEX_NRT', 'NRT_ICN']);
  expect(amenities[0]!.getMainCabin().complimentaryFeatures).toContain('USB');
});
