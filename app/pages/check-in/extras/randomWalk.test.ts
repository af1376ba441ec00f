import { setPriorityBoarding } from '#/components/extras/priority-boarding';
import { sumAmounts } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPaidSeatCodes, removeSeatPrice } from '#/models/cart/paidSeats';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { removeObsoleteTripAncillaries } from '#/models/cart/tripAncillaryRules';
import { findLostItems } from '#/models/purchases/lostItems';
import { toggleCover } from '#/models/rules/covers';
import { sendCompatibleCart } from '#/store/cart/sendCompatibleCart';

import {
  selectBags,
  toggleHeavierCarryOn,
  toBaggageLeg,
  getHeavierCarryOn,
  listBags,
} from '../bags/bagSelection';
import { setUpCheckInTests } from '../shared/checkInTestUtils';
import { getInsuredTravelers, applyCoversToCart } from '../shared/insurance/covers';
import { getAvailableUpgrades } from '../shared/availableUpgrades';
import { listEligibleTravelers, setExtra } from './extraSelection';
import { listPrioritySegments } from './priority/prioritySegments';

const { open, save, pay, fetchSeatmaps } = setUpCheckInTests();

/**
 * Number of trips that are changed at random. For a thorough test, run `WALKS=100 npm test --
 * app/pages/check-in/extras/randomWalk`.
 */
const WALKS = Number(process.env.WALKS ?? 6);
const DECLINED = '4000000000000002';

const makeRandom = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

type Trip = Awaited<ReturnType<typeof open>>;

const makeChanges = ({ pnr, offers, cart: booked }: Trip, random: () => number) => {
  const pick = <Item>(items: readonly Item[]): Item | undefined =>
    items[Math.floor(random() * items.length)];
  const pickTravelerIndex = (cart: CartPNR) => Math.floor(random() * cart.travelerInfo.size);
  const products = offers.getNonBaggageAncillaries();
  const pickLeg = (cart: CartPNR) =>
    pick(
      pnr.getAllLegs().filter(({ legCode }) => cart.type === 'MANAGE' || legCode === cart.legCode),
    )!;

  const chooseSeat = async (cart: CartPNR): Promise<CartPNR> => {
    const leg = pickLeg(cart);
    const flight = pick(leg.getSegmentCodesForSeatmap()) ?? '';
    const travelerIndex = pickTravelerIndex(cart);
    const traveler = cart.travelerInfo.get(travelerIndex)!;
    const isInPremiumCabin = traveler.isBookedInPremiumCabin(flight);
    const [seatmap] = (await fetchSeatmaps(cart)).getSeatmapsByLeg([flight]);
    const takenSeats = cart
      .getTravelerArray()
      .map((person) => person.getSegmentChoice(flight)?.getSeatCode());
    const getBetterFare = ({ choice }: SeatUIModel) =>
      !isInPremiumCabin && choice && 'upsell' in choice ? choice.upsell.legFare : undefined;
    const isFree = (seat: SeatUIModel) =>
      seat.status === 'AVAILABLE' &&
      !takenSeats.includes(seat.code) &&
      seat.code !== '20D' &&
      !seat.choice?.isExitRowSeat &&
      (getBetterFare(seat)?.seatsRemaining ?? Infinity) >= cart.countOutsidePremiumCabin(flight);
    const sections = seatmap?.sections.filter(
      ({ code }) => !isInPremiumCabin || code === 'FIRST_CLASS',
    );
    const rows = pick(sections ?? [])?.rows ?? [];
    const listed = pick(rows.flatMap(({ seats }) => seats).filter(isFree));
    const isPaid = listed && getPaidSeatCodes(booked, flight).includes(listed.code);
    const seat = isPaid ? removeSeatPrice(listed) : listed;
    const currentSeat = traveler.getSegmentChoice(flight);
    if (!seat || (currentSeat && 'isPaid' in currentSeat)) {
      return cart.copySeatsFrom([traveler.removeSegmentChoice(flight)]);
    }
    const seatSelectionFee = seatmap?.seatSelectionFee;
    if (!getBetterFare(seat)) {
      return cart.copySeatsFrom([traveler.addSegmentChoice(seat, seatSelectionFee, flight)]);
    }
    const flights = leg.getSegmentCodesForSeatmap();
    return cart.setUpgradeSeatAndFare({
      legNumber: leg.legNumber ?? 1,
      nonInfantTravelerModelList: cart
        .getNonInfantTravelers()
        .map((person) => person.removeSegmentChoicesForLeg(flights)),
      seatModel: seat,
      seatSelectionFee,
      segmentCode: flight,
      travelerIndex,
    });
  };
  const changeCabin = (cart: CartPNR): CartPNR =>
    getAvailableUpgrades(cart, pnr).reduce(
      (next, offer) =>
        random() < 0.3
          ? next.addCabinUpgradeForAllPassengers(offer)
          : next.removeCabinUpgradeForAllPassengers(offer),
      cart,
    );
  const choosePriority = (cart: CartPNR): CartPNR => {
    const product = products.find(({ ancillary }) => ancillary.type === 'PRI')?.ancillary;
    if (!product) return cart;
    const flights = listPrioritySegments(cart, pnr, product);
    return setPriorityBoarding(
      cart,
      product,
      flights.map((flight) => ({ ...flight, isCheck: random() < 0.6 })),
    );
  };
  const chooseSomeBags = (cart: CartPNR): CartPNR => {
    const [travelerIndex, leg] = [pickTravelerIndex(cart), pickLeg(cart)];
    const bags = listBags(
      cart,
      travelerIndex,
      toBaggageLeg(leg),
      offers.getBaggageAncillaryOffer(),
    );
    return selectBags(cart, bags, {
      travelerIndex,
      legCode: leg.legCode,
      upTo: Math.floor(random() * 4),
    });
  };
  const chooseMoreWeight = (cart: CartPNR): CartPNR => {
    const [travelerIndex, leg] = [pickTravelerIndex(cart), pickLeg(cart)];
    const carryOn = getHeavierCarryOn(
      cart,
      travelerIndex,
      toBaggageLeg(leg),
      offers.getBaggageAncillaryOffer(),
    );
    return carryOn.isPaid
      ? cart
      : toggleHeavierCarryOn(cart, carryOn, { travelerIndex, legCode: leg.legCode });
  };
  const chooseCovers = (cart: CartPNR): CartPNR =>
    applyCoversToCart(
      cart,
      offers,
      getInsuredTravelers(cart, offers, pnr).map((traveler) =>
        traveler.covers
          .filter(({ isShown }) => isShown && random() < 0.4)
          .reduce((insured, { code }) => toggleCover(insured, code), traveler),
      ),
    );
  const chooseExtra = (cart: CartPNR): CartPNR => {
    const others = ['DPM', 'DPI', 'QVK', 'CO2', '029'];
    const offer = pick(products.filter(({ ancillary }) => others.includes(ancillary.type ?? '')));
    const { legCode } = pickLeg(cart);
    if (!offer) return cart;
    const travelers = listEligibleTravelers(cart, offer, legCode).filter(() => random() < 0.6);
    return setExtra(cart, offer, { travelers, legCode, shouldAdd: random() < 0.5 });
  };
  return [
    chooseSeat,
    chooseSeat,
    chooseSeat,
    changeCabin,
    choosePriority,
    chooseSomeBags,
    chooseMoreWeight,
    chooseCovers,
    chooseExtra,
  ];
};

const TRIPS: readonly [code: string, operation: 'CHECKIN' | 'MANAGE', lastName?: string][] = [
  ['ABIERT', 'CHECKIN'],
  ['ENLACE', 'MANAGE'],
  ['EMPRES', 'CHECKIN'],
  ['MEJORA', 'MANAGE'],
  ['PAGADO', 'CHECKIN'],
  ['SEMANA', 'MANAGE'],
  ['TITANI', 'CHECKIN', 'Luna'],
  ['FAMILI', 'CHECKIN'],
  ['VAYVEN', 'CHECKIN'],
  ['CAMBIA', 'MANAGE'],
  ['BASICO', 'CHECKIN'],
  ['CONEXI', 'CHECKIN'],
  ['MUNDOS', 'CHECKIN'],
  ['FRONTE', 'MANAGE'],
  ['LIGERA', 'CHECKIN'],
  ['PUENTE', 'CHECKIN'],
];

const countPaid = (cart: CartPNR) =>
  cart.getTravelerArray().map((traveler) =>
    traveler.ancillaries
      .getTravelerAncillaries()
      .filter(({ isPaid }) => isPaid)
      .map((ancillary) =>
        [
          ancillary.getType(),
          ancillary.segmentCode || ancillary.legCode || '',
          ancillary.quantity,
        ].join(' '),
      ),
  );

test.each(Array.from({ length: WALKS }, (_, walk) => [TRIPS[walk % TRIPS.length]![0], walk]))(
  'after random selections, changes and payments, the items, the amount due and the airline have the same total (%s, %i)',
  async (code, walk) => {
    const random = makeRandom((walk + 5) * 7919);
    const [, operation, lastName] = TRIPS[walk % TRIPS.length]!;
    const openTrip = () => open(code, lastName, random() < 0.3 ? 'MANAGE' : operation);
    let trip = await openTrip();
    let { cart } = trip;
    const removeObsolete = (changedCart: CartPNR) =>
      removeObsoleteTripAncillaries(changedCart, { pnr: trip.pnr, isGroupInsurable: true });
    const change = async (currentTrip: Trip, from: CartPNR) => {
      const changes = makeChanges(currentTrip, random);
      const randomChange = changes[Math.floor(random() * changes.length)]!;
      return { name: randomChange.name, chosen: removeObsolete(await randomChange(from)).cart };
    };

    const buyElsewhere = async () => {
      const other = await openTrip();
      const bought = await save((await change(other, other.cart)).chosen);
      if (bought.getCartTotal() > 0) await pay(bought);
      const result = await save(cart).then(
        () => 'saved',
        ({ code: refusal }: { code: string }) => refusal,
      );
      expect(['saved', 'CART_PAID']).toContain(result);
    };
    const payHere = async () => {
      const isManage = cart.type === 'MANAGE';
      const isDeclined = await pay(cart, DECLINED).then(
        (result) => 'rejectionReason' in result && result.rejectionReason === 'declined',
        ({ code: refusal }: { code: string | number }) => Number(refusal) === 22111310,
      );
      expect(isDeclined).toBe(true);
      const { cart: unchanged } = await open(code, lastName, isManage ? 'MANAGE' : 'CHECKIN');
      expect(countPaid(unchanged)).toEqual(countPaid(cart));
      expect(await pay(cart)).toHaveProperty('paid');
    };

    for (let step = 0; step < 25; step += 1) {
      const { name, chosen } = await change(trip, cart);
      const before = cart;
      const saveAll = async (sent: CartPNR) => {
        const saved = await save(sent);
        const lostItems = findLostItems(sent.travelerInfo, saved.getAllTravelers());
        expect([`${step} ${name} ${cart.type}`, lostItems]).toEqual([expect.anything(), []]);
        return saved;
      };
      cart = (await sendCompatibleCart(chosen, removeObsolete, saveAll)) as CartPNR;
      const listed = getPurchasesInCart(cart.getTravelerArray()).flatMap(({ lines }) => lines);
      const context = `${step} ${name} ${cart.type}`;
      const total = cart.getCartTotal();
      // Only the server knows the price of a fare that is added or removed together with a seat.
      const isFare =
        name === 'chooseSeat' &&
        [before, cart].some((anyCart) => anyCart.getUnpaidCabinUpgradeAncillaries().length > 0);
      const expectedTotal = isFare ? total : chosen.getAmountDue();
      expect([context, expectedTotal, sumAmounts(listed.map((line) => line.total))]).toEqual([
        context,
        total,
        total,
      ]);
      expect([context, removeObsolete(cart).changes]).toEqual([context, []]);

      const next = random();
      if (next > 0.2) continue;
      if (next < 0.1 && total > 0) await payHere();
      else if (next < 0.15) await buyElsewhere();
      trip = await openTrip();
      ({ cart } = trip);
      expect([context, cart.getCartTotal(), cart.getAmountDue()]).toEqual([context, 0, 0]);
      for (const paidItems of countPaid(cart)) {
        expect([context, paidItems]).toEqual([context, [...new Set(paidItems)]]);
        expect([context, paidItems.filter((item) => !item.endsWith(' 1'))]).toEqual([context, []]);
      }
    }
  },
  60_000,
);
