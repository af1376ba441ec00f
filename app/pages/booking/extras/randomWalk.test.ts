import { sumAmounts } from '#/models/base/money';
import { withoutMisfits } from '#/models/booking/bookingMisfits';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import { productOf } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { FareType } from '#/models/booking/fareTypes';
import { getTotalBookingCartAndTaxes } from '#/models/booking/flightTotals';
import { listInsured, putCoversInCart } from '#/models/booking/insuredTravelers';
import { sumSeats } from '#/models/booking/seatPrices';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { toggleCover } from '#/models/rules/covers';
import { getBookingAncillariesToShow } from '#/store/bookingSelectors';

import { withAllowedSeats } from '../seats/seatChoices';
import { BenefitsPriorityBooking, withPriorityBoarding } from '../shared/prioritySegments';
import { getExtras } from '../shared/purchase/extraLines';
import { getBagSale, listBagChanges } from './bags/bagChoices';
import { arrangeBoxes, hasTwoBagBoxes } from './boxes';
import { bookingForTest } from './bookingForTest';
import { findHeld } from './heldExtras';
import { listKits } from './holders/kits';
import { getInsuranceCost } from './insurance/insurance';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

type Cart = BookingShoppingCartUIModel;
interface Booking {
  cart: Cart;
  offers: AncillaryOfferCollectionUIModel;
}

const { open, save, readCabins, readOffers, getStore } = bookingForTest();

/** Numbers from 0 to 1 that are the same for every run of a walk. */
const makeRandom = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

const walk = (seed: number) => {
  const random = makeRandom(seed);
  const isOn = () => random() < 0.5;
  const pick = <Item>(items: readonly Item[]): Item | undefined =>
    items[Math.floor(random() * items.length)];
  const find = (offers: Booking['offers'], type: string) =>
    offers.collection.find((one) => productOf(one)?.type === type) as AncillaryOfferUIModel;

  const chooseSeat = async ({ cart }: Booking): Promise<Cart> => {
    const maps = await readCabins(cart);
    const flights = cart.getSegmentCodesForSeatmap() ?? [];
    const flight = pick(flights) ?? '';
    const [map] = maps.getSeatmapsByLeg([flight]);
    const held = cart
      .getNonInfantTravelersCollection()!
      .map((one) => one.getSeatCodeForSegment(flight));
    const isFree = ({ status, code, choice }: SeatUIModel) =>
      status === 'AVAILABLE' && !held.includes(code) && !choice?.isExitRowSeat && code !== '20D';
    const section = pick(map?.sections ?? []);
    const seat = pick(section?.rows.flatMap(({ seats }) => seats).filter(isFree) ?? []);
    const who = pick(cart.getNonInfantTravelersCollection()!)!;
    const leg = cart.getLegIndexBySegmentIndex(flights.indexOf(flight)) ?? 0;
    const isAllowed = cart
      .getAvailableSelectingFares(flights.indexOf(flight))
      .some((code) => code === section?.code);
    if (!seat || !isAllowed) return cart.takeSeatsOf([who.removeSegmentChoice(flight)]);
    const seated = who.addSegmentChoice(seat, map?.seatSelectionFee, flight);
    return seat.choice && 'upsell' in seat.choice
      ? withAllowedSeats(
          cart.updateTravelerWithUpsell(seated, seat.choice.upsell.legFare, leg),
          maps,
        )
      : cart.takeSeatsOf([seated]);
  };
  const choosePriority = ({ cart, offers }: Booking): Cart =>
    withPriorityBoarding(
      cart,
      find(offers, 'PRI'),
      BenefitsPriorityBooking(cart, find(offers, 'PRI')).map((one) => ({
        ...one,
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
            const sale = getBagSale({ cart, ancillary: baggage, type }, traveler, legCode);
            const bags = sale.places
              .slice(0, Math.floor(random() * 3))
              .map(() => pick(['light', 'regular'] as const)!);
            const special = sale.special.filter(() => random() < 0.1).map((one) => one.type ?? '');
            return listBagChanges(traveler, sale, { bags, special });
          }),
        ]),
      ),
      false,
    );
  };
  const chooseKit = ({ cart, offers }: Booking): Cart => {
    const kit = productOf(find(offers, 'KEN') ?? find(offers, 'KEI'))!;
    const wanted = listKits(cart, kit).map(({ traveler, options }) => ({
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
    putCoversInCart(
      cart,
      offers,
      listInsured(cart, offers).map((one) =>
        one.covers
          .filter(({ isShown }) => isShown && isOn())
          .reduce((insured, { code }) => toggleCover(insured, code), one),
      ),
    );
  const takeBetterFare = ({ cart }: Booking): Cart => {
    const better = pick([cart.upsellOffers, cart.tripSummary].filter((offer) => offer !== null));
    return better && random() < 0.3 ? cart.addAcceptUpsellEvent(better) : cart;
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
  ])!;
};

/** What the list of the cart, the boxes of the page and the airline say that seats and extras cost. */
const readSums = ({ cart, offers }: Booking) => {
  const travelers = cart.getTravelersCollection()!;
  const seats = sumSeats(travelers);
  const { totalWithoutTaxes, totalTax } = getTotalBookingCartAndTaxes(cart.fareChoices?.collection);
  const listed = travelers.flatMap((traveler) => {
    const { ofTrip, ofLegs } = getExtras(traveler, { offers: offers.collection, storefront: 'mx' });
    return [...ofTrip, ...ofLegs.flatMap(({ lines }) => lines)].map(({ price }) => price ?? 0);
  });
  const shown = getBookingAncillariesToShow(getStore().getState());
  const { baggage, priority, others } = arrangeBoxes(shown, cart);
  const boxes = [
    baggage && findHeld(cart, baggage, 'DOCUMENTED_BAGGAGE'),
    baggage && hasTwoBagBoxes(baggage, cart)
      ? findHeld(cart, baggage, 'CARRY_ON_BAGGAGE')
      : undefined,
    priority && findHeld(cart, priority),
    ...others
      .filter(({ isUpgradeAncillary }) => !isUpgradeAncillary)
      .map((one) => findHeld(cart, one)),
  ];
  return {
    list: sumAmounts(listed),
    boxes: sumAmounts([...boxes.map((held) => held?.total), getInsuranceCost(cart)]),
    airline: sumAmounts([cart.meta?.total?.currency?.total, -totalWithoutTaxes, -totalTax, -seats]),
  };
};

test.each<[seed: number, to: string, fareType: FareType]>([
  [22, 'CUN', 'COACH_EC'],
  [28, 'CUN', 'COACH_EC'],
  [35, 'CUN', 'COACH_CL'],
  [3, 'MIA', 'COACH_EC'],
])(
  'whatever is chosen, changed and given back, all tell the same sum and nothing useless is paid (%i, to %s in %s)',
  async (seed, to, fareType) => {
    let booking: Booking = await open({ to, fareType });
    const random = makeRandom(seed * 7919);
    for (let step = 0; step < 25; step += 1) {
      const change = walk(Math.floor(random() * 1e9) + 1);
      const before = booking.cart.fareChoices;
      const changed = await change(booking);
      const { cart } = withoutMisfits(changed, booking.offers);
      const saved = await save(changed);
      booking = { cart: saved.cart, offers: await readOffers(saved.cart) };
      const told = readSums(booking);
      const where = `${seed}/${step} ${change.name}`;
      expect([where, told.list, told.boxes]).toEqual([where, told.airline, told.airline]);
      const again = withoutMisfits(booking.cart, booking.offers);
      expect([where, again.changes, again.cart === booking.cart]).toEqual([where, [], true]);
      // Before the airline has answered the bar tells what it will answer. Only a new fare is the airline's to price.
      const total = saved.cart.getTotal();
      const foreseen = changed.fareChoices === before ? cart.getTotal() : total;
      expect([where, foreseen]).toEqual([where, total]);
    }
  },
  60_000,
);

test('what a change leaves without use is taken out, for a reason that is told', async () => {
  const { cart, offers } = await open({
    fareType: 'COACH_EC',
    returnsIn: undefined,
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
  const flights = BenefitsPriorityBooking(cart, priority).map((one) => ({ ...one, isCheck: true }));
  const packed = withPriorityBoarding(
    cart,
    priority,
    flights,
  ).setMultipleAncillariesToMultipleTravelers(
    { 0: [bag(baggage!, true, 1), bag(baggage!, false, 1)] },
    false,
  );
  const [insured] = listInsured(packed, offers);
  const { cart: full } = await save(
    putCoversInCart(packed, offers, [toggleCover(toggleCover(insured!, 'SDE'), 'SXC')]),
  );

  const maps = await readCabins(full);
  const [flight = ''] = full.getSegmentCodesForSeatmap()!.map(String);
  const roomy = maps.getSeatmapsByLeg([flight])[0]!.sections.find(({ code }) => code === 'QV_PLUS');
  const [traveler] = full.getTravelersCollection()!;
  const changesOf = (changed: Cart) => [...withoutMisfits(changed, offers).changes].sort();
  expect(changesOf(full)).toEqual([]);
  expect(
    [
      full.takeSeatsOf([traveler!.addSegmentChoice(roomy!.rows[0]!.seats[0]!, null, flight)]),
      full.addAcceptUpsellEvent(full.upsellOffers!),
      full.setMultipleAncillariesToMultipleTravelers(
        { 0: [bag(baggage!, false, 0), bag(baggage!, true, 0)] },
        false,
      ),
      full.setTravelers([traveler!.set('dateOfBirth', '1930-01-01')]),
    ].map(changesOf),
  ).toEqual([['PRIORITY'], ['CARRY_ON', 'PRIORITY'], ['BAG_COVER'], ['INSURANCE']]);
});
