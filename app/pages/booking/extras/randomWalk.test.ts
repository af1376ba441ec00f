import { sumAmounts } from '#/models/base/money';
import { removeObsoleteBookingAncillaries } from '#/models/booking/bookingAncillaryRules';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import { getOfferProduct } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { FareType } from '#/models/booking/fareTypes';
import { getTotalBookingCartAndTaxes } from '#/models/booking/flightTotals';
import { getInsuredTravelers, applyCoversToCart } from '#/models/booking/insuredTravelers';
import { sumSeatPrices } from '#/models/booking/seatPrices';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { isReturnFareAllowed } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import { makeFare } from '#/models/booking/legFixtures';
import { selectFare } from '#/models/booking/selectFare';
import { readPaidBooking } from '#/models/booking/paidBooking';
import { getPaidAmount } from '#/models/booking/paymentSummary';
import { isSelected, getAncillaryType } from '#/models/booking/ancillarySelection';
import { toggleCover } from '#/models/rules/covers';
import { saveFareBeforeSeat } from '#/store/booking/bookingFlowActions';
import { getBookingAncillariesToShow } from '#/store/booking/bookingSelectors';

import {
  findRemovedSelections,
  withAllowedSeats,
  withFareBeforeSeats,
} from '../seats/seatSelection';
import { BenefitsPriorityBooking, withPriorityBoarding } from '../shared/prioritySegments';
import { getExtraLines } from '../shared/purchase/extraLines';
import { getAvailableBags, getBagChanges } from './bags/bagSelection';
import { arrangeBoxes, hasTwoBagBoxes } from './ancillaryBoxes';
import { setUpBookingTests } from './bookingTestUtils';
import { findSelectedExtra } from './findSelectedExtra';
import { getTravelerKits } from './traveler-selection/kits';
import { getInsuranceCost } from './insurance/insurance';

type Cart = BookingShoppingCartUIModel;
interface Booking {
  cart: Cart;
  offers: AncillaryOfferCollectionUIModel;
}

const { open, save, restart, pay, sellSeatToOther, findTrip, readCabins, readOffers, getStore } =
  setUpBookingTests();

/**
 * Number of bookings that are changed at random. For a longer test: WALKS=100 npm test --
 * app/pages/booking/extras/randomWalk
 */
const WALKS = Number(process.env.WALKS ?? 4);

const SOFIA = {
  firstName: 'Sofía',
  lastName: 'Luna',
  frequentFlyerNumber: '100200300',
  frequentFlyerProgram: 'QV',
};
const ANA = {
  firstName: 'Ana',
  lastName: 'Rivera',
  frequentFlyerNumber: null,
  frequentFlyerProgram: null,
};

const makeRandom = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

const walk = (seed: number, legs: readonly { collection: readonly Leg[] }[]) => {
  const random = makeRandom(seed);
  const isOn = () => random() < 0.5;
  const pick = <Item>(items: readonly Item[]): Item | undefined =>
    items[Math.floor(random() * items.length)];
  const find = (offers: Booking['offers'], type: string) =>
    offers.collection.find(
      (offer) => getOfferProduct(offer)?.type === type,
    ) as AncillaryOfferUIModel;

  const chooseSeat = async ({ cart }: Booking): Promise<Cart> => {
    const maps = await readCabins(cart);
    const flights = cart.getSegmentCodesForSeatmap() ?? [];
    const flight = pick(flights) ?? '';
    const [map] = maps.getSeatmapsByLeg([flight]);
    const takenSeats = cart
      .getNonInfantTravelersCollection()!
      .map((person) => person.getSegmentChoiceBySegmentCode(flight)?.getSeatCode());
    const hasEnoughSeats = (choice: SeatUIModel['choice']) =>
      !choice ||
      !('upsell' in choice) ||
      (choice.upsell.legFare.seatsRemaining ?? 0) >= cart.getNonInfantTravelersNumber();
    const isFree = ({ status, code, choice }: SeatUIModel) =>
      status === 'AVAILABLE' &&
      !takenSeats.includes(code) &&
      !choice?.isExitRowSeat &&
      hasEnoughSeats(choice) &&
      code !== '20D';
    const section = pick(map?.sections ?? []);
    const seat = pick(section?.rows.flatMap(({ seats }) => seats).filter(isFree) ?? []);
    const traveler = pick(cart.getNonInfantTravelersCollection()!)!;
    const leg = cart.getLegIndexBySegmentIndex(flights.indexOf(flight)) ?? 0;
    const isAllowed = cart
      .getAvailableSelectingFares(flights.indexOf(flight))
      .some((code) => code === section?.code);
    if (!seat || !isAllowed) {
      const cartWithoutSeat = cart.copySeatsFrom([traveler.removeSegmentChoice(flight)]);
      return (
        withFareBeforeSeats(cartWithoutSeat, leg, getStore().getState().booking.faresBeforeSeats) ??
        cartWithoutSeat
      );
    }
    const seated = traveler.addSegmentChoice(seat, map?.seatSelectionFee, flight);
    return seat.choice && 'upsell' in seat.choice
      ? withAllowedSeats(
          cart.updateTravelerWithUpsell(seated, seat.choice.upsell.legFare, leg),
          maps,
        )
      : cart.copySeatsFrom([seated]);
  };
  const choosePriority = ({ cart, offers }: Booking): Cart =>
    withPriorityBoarding(
      cart,
      find(offers, 'PRI'),
      BenefitsPriorityBooking(cart, find(offers, 'PRI')).map((segment) => ({
        ...segment,
        isCheck: isOn(),
      })),
    );
  const chooseBags = ({ cart, offers }: Booking): Cart => {
    const { baggage } = arrangeBoxes(offers.collection, cart);
    if (!baggage) return cart;
    const type =
      hasTwoBagBoxes(baggage, cart) && isOn() ? 'CARRY_ON_BAGGAGE' : 'DOCUMENTED_BAGGAGE';
    const legs = cart
      .fareChoices!.collection.toArray()
      .map(({ segments }) => segments?.legCode ?? '');
    return cart.setMultipleAncillariesToMultipleTravelers(
      Object.fromEntries(
        cart.getNonInfantTravelersCollection()!.map((traveler) => [
          traveler.indexId,
          legs.flatMap((legCode) => {
            const availableBags = getAvailableBags(
              { cart, ancillary: baggage, type },
              traveler,
              legCode,
            );
            const bags = availableBags.extraBags
              .slice(0, Math.floor(random() * 3))
              .map(() => pick(['light', 'regular'] as const)!);
            const specialBags = availableBags.specialBags
              .filter(() => random() < 0.1)
              .map((ancillary) => ancillary.type ?? '');
            return getBagChanges(traveler, availableBags, { bags, specialBags });
          }),
        ]),
      ),
      false,
    );
  };
  const chooseKit = ({ cart, offers }: Booking): Cart => {
    const kit = getOfferProduct(find(offers, 'KEN') ?? find(offers, 'KEI'))!;
    const wanted = getTravelerKits(cart, kit).map(({ traveler, options }) => ({
      traveler,
      options: options.map(({ product }) => ({ product, isWanted: isOn() })),
    }));
    const productsOf = (isChosen: boolean) =>
      Object.fromEntries(
        wanted.map(({ traveler, options }) => [
          traveler.indexId,
          options.filter(({ isWanted }) => isWanted === isChosen).map(({ product }) => product),
        ]),
      );
    return cart.setOptionTravelerAncillaryToMultipleTravelers(
      kit,
      productsOf(true),
      productsOf(false),
    );
  };
  const chooseCovers = ({ cart, offers }: Booking): Cart =>
    applyCoversToCart(
      cart,
      offers,
      getInsuredTravelers(cart, offers).map((traveler) =>
        traveler.covers
          .filter(({ isShown }) => isShown && isOn())
          .reduce((insured, { code }) => toggleCover(insured, code), traveler),
      ),
    );
  /**
   * Replaces the first traveler: by a member of the highest tier, who has free seats and bags, or
   * by a person who is too old for insurance.
   */
  const changePerson = ({ cart }: Booking): Cart => {
    const [traveler, ...others] = cart.getTravelersCollection()!;
    const person = pick([
      { ...SOFIA, dateOfBirth: '1985-03-12' },
      { ...ANA, dateOfBirth: '1990-01-01' },
      { ...ANA, dateOfBirth: '1930-01-01' },
    ])!;
    return cart.setTravelers([traveler!.change(person), ...others]);
  };
  const takeOtherFlight = ({ cart }: Booking): Cart => {
    const seats = cart.getNonInfantTravelersNumber();
    const choose = (currentCart: Cart, legIndex: number): Cart => {
      const outboundArrival = currentCart.fareChoices?.getLastSegment(0)?.arrivalDateTime;
      const offers = legs[legIndex]!.collection.flatMap(({ segments, fares }) =>
        fares!.collection.map((legFare) => ({ segments, legFare })),
      ).filter(
        ({ segments, legFare }) =>
          (legFare.seatsRemaining ?? 0) >= seats &&
          (legIndex === 0 ||
            (isReturnFareAllowed(legFare.fareType, currentCart.getLegFareType(0)) &&
              outboundArrival! < segments!.collection[0]!.departureDateTime!)),
      );
      const offer = pick(offers);
      const travelersCode = currentCart.travelersCode!;
      return offer ? selectFare(currentCart, { ...offer, legIndex, travelersCode }) : currentCart;
    };
    const changed = choose(cart, isOn() ? legs.length - 1 : 0);
    return changed.getAllSegments().length < legs.length ? choose(changed, 1) : changed;
  };
  const takeBetterFare = ({ cart }: Booking): Cart => {
    const upsell = pick([cart.upsellOffers, cart.tripSummary].filter((offer) => offer !== null));
    return upsell && random() < 0.3 ? cart.addAcceptUpsellEvent(upsell) : cart;
  };
  return pick([
    chooseSeat,
    chooseSeat,
    choosePriority,
    chooseBags,
    chooseBags,
    chooseKit,
    chooseCovers,
    takeBetterFare,
    takeOtherFlight,
    changePerson,
  ])!;
};

const readSums = ({ cart, offers }: Booking) => {
  const travelers = cart.getTravelersCollection()!;
  const seats = sumSeatPrices(travelers);
  const { totalWithoutTaxes, totalTax } = getTotalBookingCartAndTaxes(cart.fareChoices?.collection);
  const listed = travelers.flatMap((traveler) => {
    const { tripLines, linesByLeg } = getExtraLines(traveler, {
      offers: offers.collection,
      storefront: 'mx',
    });
    return [...tripLines, ...linesByLeg.flatMap(({ lines }) => lines)].map(
      ({ price }) => price ?? 0,
    );
  });
  const shown = getBookingAncillariesToShow(getStore().getState());
  const { baggage, priority, others } = arrangeBoxes(shown, cart);
  const boxes = [
    baggage && findSelectedExtra(cart, baggage, 'DOCUMENTED_BAGGAGE'),
    baggage && hasTwoBagBoxes(baggage, cart)
      ? findSelectedExtra(cart, baggage, 'CARRY_ON_BAGGAGE')
      : undefined,
    priority && findSelectedExtra(cart, priority),
    ...others
      .filter(({ isUpgradeAncillary }) => !isUpgradeAncillary)
      .map((offer) => findSelectedExtra(cart, offer)),
  ];
  return {
    list: sumAmounts(listed),
    boxes: sumAmounts([...boxes.map((extra) => extra?.total), getInsuranceCost(cart)]),
    airline: sumAmounts([cart.meta?.total?.currency?.total, -totalWithoutTaxes, -totalTax, -seats]),
  };
};

const createSummary = (name: string, seats: readonly unknown[], extras: readonly unknown[]) => ({
  name,
  seats: seats.map(String).sort(),
  extras: extras.map(String).sort(),
});

const listChoices = (cart: Cart) =>
  cart.getNonInfantTravelersCollection()!.map((traveler) =>
    createSummary(
      traveler.getTravelerName(),
      traveler.segmentChoices.collection
        .toArray()
        .filter((choice) => choice.hasSeatChoice())
        .map(({ segmentCode, seat }) => `${segmentCode} ${seat?.code}`),
      traveler
        .getAncillaries()
        .filter((extra) => isSelected(extra) && !extra.options?.length)
        .map((extra) => `${getAncillaryType(extra)} ${extra.segmentCode || extra.legCode || ''}`),
    ),
  );
const listTickets = (trip: Awaited<ReturnType<typeof findTrip>>) => {
  const carts = trip.carts.getAllCarts();
  return carts[0]!.getTravelerArray().map((_traveler, index) => {
    const travelerByCart = carts.map((cart) => cart.getTravelerArray()[index]!);
    const seats = travelerByCart.flatMap((traveler) =>
      traveler.seats().map((choice) => `${choice.segmentCode} ${choice.getSeatCode()}`),
    );
    const extras = travelerByCart.flatMap((traveler) =>
      traveler.ancillaries
        .getTravelerAncillaries()
        // Benefits of a tier are listed in addition to the selected extras, and a kit in addition
        // to its parts.
        .filter((extra) => !extra.isRedeemed() && !['KEI', 'KEN'].includes(extra.getType()))
        .map((extra) => `${extra.getType()} ${extra.segmentCode || extra.legCode || ''}`),
    );
    return createSummary(travelerByCart[0]!.getTravelerName(), seats, [...new Set(extras)]);
  });
};

/**
 * A seat in the premium cabin upgrades the fare. What the leg had before is saved, so that it can be
 * restored.
 */
const saveFares = (before: Cart, after: Cart) =>
  before.fareChoices?.collection.forEach(({ segments, legFare }, leg) => {
    const upgradedTo = after.getLegFareType(leg) ?? '';
    if (!legFare || legFare.fareType === upgradedTo) return;
    const removed = findRemovedSelections(before, after);
    getStore().dispatch(
      saveFareBeforeSeat({ legCode: segments?.legCode ?? '', fare: legFare, upgradedTo, removed }),
    );
  });

test('extras that become useless after a change are removed, each with a reason', async () => {
  const { cart, offers } = await open({
    fareType: 'COACH_EC',
    returnsInDays: undefined,
    passengers: { ADULT: 1, CHILD: 0, INFANT: 0 },
  });
  const { legCode = '' } = cart.fareChoices!.collection.get(0)!.segments!;
  const { baggage } = arrangeBoxes(offers.collection, cart);
  const bag = (ancillary: typeof baggage & object, isCarryOn: boolean, quantity: number) => ({
    ancillary: (isCarryOn ? ancillary.carryOn!.collection[0] : ancillary.extraBags!.collection[1])!,
    quantity,
    legCode,
  });
  const priority = offers.getAncillaryByType('PRI') as AncillaryOfferUIModel;
  const flights = BenefitsPriorityBooking(cart, priority).map((segment) => ({
    ...segment,
    isCheck: true,
  }));
  const cartWithExtras = withPriorityBoarding(
    cart,
    priority,
    flights,
  ).setMultipleAncillariesToMultipleTravelers(
    { 0: [bag(baggage!, true, 1), bag(baggage!, false, 1)] },
    false,
  );
  const [insured] = getInsuredTravelers(cartWithExtras, offers);
  const { cart: full } = await save(
    applyCoversToCart(cartWithExtras, offers, [toggleCover(toggleCover(insured!, 'SDE'), 'SXC')]),
  );

  const maps = await readCabins(full);
  const [flight = ''] = full.getSegmentCodesForSeatmap()!.map(String);
  const qvPlusSection = maps
    .getSeatmapsByLeg([flight])[0]!
    .sections.find(({ code }) => code === 'QV_PLUS');
  const [traveler] = full.getTravelersCollection()!;
  const getRemovalReasons = (changed: Cart) =>
    [...removeObsoleteBookingAncillaries(changed, offers).changes].sort();
  expect(getRemovalReasons(full)).toEqual([]);
  // The airline decides with which fares it sells an additional carry-on.
  expect(getRemovalReasons(full.changeLegFare(makeFare('COACH_CL'), 0))).toEqual([]);
  expect(getRemovalReasons(full.changeLegFare(makeFare('FIRST_CL'), 0))).toEqual([
    'CARRY_ON_INCLUDED',
    'PRIORITY',
  ]);
  expect(
    [
      full.copySeatsFrom([
        traveler!.addSegmentChoice(qvPlusSection!.rows[0]!.seats[0]!, null, flight),
      ]),
      full.addAcceptUpsellEvent(full.upsellOffers!),
      full.setMultipleAncillariesToMultipleTravelers(
        { 0: [bag(baggage!, false, 0), bag(baggage!, true, 0)] },
        false,
      ),
    ].map(getRemovalReasons),
  ).toEqual([['PRIORITY'], ['CARRY_ON_INCLUDED', 'PRIORITY'], ['BAG_COVER']]);
});

const TRIPS: readonly [to: string, fareType: FareType][] = [
  ['CUN', 'COACH_EC'],
  ['CUN', 'COACH_CL'],
  ['MIA', 'COACH_EC'],
  ['MIA', 'COACH_QV'],
];

test.each(Array.from({ length: WALKS }, (_, walk) => [walk]))(
  'after random changes all totals agree and no useless extra is paid (walk %i)',
  async (round) => {
    const [to, fareType] = TRIPS[round % TRIPS.length]!;
    const random = makeRandom((round + 22) * 7919);
    const passengers = { ADULT: 2, CHILD: round % 3, INFANT: round % 2 };
    let booking: Booking = await open({ to, fareType, passengers });
    const offeredLegs = getStore().getState().booking.detailedFares!.collection!;
    for (let step = 0; step < 25; step += 1) {
      const change = walk(Math.floor(random() * 1e9) + 1, offeredLegs);
      const before = booking.cart;
      const changed = await change(booking);
      const { cart } = removeObsoleteBookingAncillaries(changed, booking.offers);
      const saved = await save(changed);
      if (change.name === 'chooseSeat') saveFares(before, saved.cart);
      booking =
        random() < 0.1
          ? await restart()
          : { cart: saved.cart, offers: await readOffers(saved.cart) };
      const sums = readSums(booking);
      const context = `${round}/${step} ${change.name}`;
      expect([context, saved.cart.lostItems]).toEqual([context, []]);
      expect([context, sums.list, sums.boxes]).toEqual([context, sums.airline, sums.airline]);
      const checkedAgain = removeObsoleteBookingAncillaries(booking.cart, booking.offers);
      expect([context, checkedAgain.changes, checkedAgain.cart === booking.cart]).toEqual([
        context,
        [],
        true,
      ]);
      // The bar shows this total before the server has responded. Only the server knows what a new
      // fare or member costs.
      const total = saved.cart.getTotal();
      const isKnown = changed.fareChoices === before.fareChoices && change.name !== 'changePerson';
      const expectedTotal = isKnown ? cart.getTotal() : total;
      expect([context, expectedTotal]).toEqual([context, total]);
    }

    // Another customer buys the seat first. Then the bank declines the first card.
    const isSeatGone = await sellSeatToOther(booking.cart);
    expect(isSeatGone ? await pay() : {}).toMatchObject(
      isSeatGone ? { kind: 'refused', rejectionReason: 'items-lost' } : {},
    );
    const remainingCart = getStore().getState().booking.bookingShoppingCart!;
    booking = { cart: remainingCart, offers: await readOffers(remainingCart) };
    const finalSums = readSums(booking);
    expect([finalSums.list, finalSums.boxes]).toEqual([finalSums.airline, finalSums.airline]);
    expect(await pay('4000000000000002')).toEqual({ kind: 'refused', rejectionReason: 'declined' });
    const payment = await pay();
    const paid = 'paid' in payment ? readPaidBooking(payment.paid) : undefined;
    expect(getPaidAmount(paid?.confirmation.primaryPayment).total).toBe(booking.cart.getTotal());
    expect(paid?.cart.getTotal()).toBe(booking.cart.getTotal());
    const trip = await findTrip(paid!.pnrCode, paid!.lastName);
    expect(listTickets(trip)).toEqual(listChoices(booking.cart));
    // Otherwise the next booking of the same flights would count as this one.
    const { acknowledgeBooking } = await import('#/store/orders/orderActions');
    getStore().dispatch(acknowledgeBooking(paid!.pnrCode));
  },
  60_000,
);
