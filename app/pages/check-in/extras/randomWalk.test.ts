import { sumAmounts } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { withoutMisfits } from '#/models/cart/tripMisfits';
import { toggleCover } from '#/models/rules/covers';
import { setPriorityBoarding } from '#/components/extras/priority-boarding';

import { chooseBags, getBagTrip, listBags } from '../bags/chosenBags';
import { checkInForTest } from '../shared/checkInForTest';
import { listInsured, putCoversInCart } from '../shared/insurance/covers';
import { listPrioritySegments } from './priority/prioritySegments';

const { open, save, readCabins } = checkInForTest();

/** Numbers from 0 to 1 that are the same for every run of a walk. */
const makeRandom = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

type Trip = Awaited<ReturnType<typeof open>>;

const makeChanges = ({ pnr, leg, offers }: Trip, random: () => number) => {
  const pick = <Item>(items: readonly Item[]): Item | undefined =>
    items[Math.floor(random() * items.length)];
  const whoOf = (cart: CartPNR) => Math.floor(random() * cart.travelerInfo.size);
  const trip = getBagTrip(leg);

  const chooseSeat = async (cart: CartPNR): Promise<CartPNR> => {
    const flight = pick(leg.getSegmentCodesForSeatmap()) ?? '';
    const traveler = cart.travelerInfo.get(whoOf(cart))!;
    const [map] = (await readCabins(cart)).getSeatmapsByLeg([flight]);
    const held = cart.getTravelerArray().map((one) => one.getSegmentChoice(flight)?.getSeatCode());
    const isFree = ({ status, code, choice }: SeatUIModel) =>
      status === 'AVAILABLE' &&
      !held.includes(code ?? '') &&
      code !== '20D' &&
      !(choice && ('upsell' in choice || choice.isExitRowSeat));
    const section = pick(map?.sections ?? []);
    const seat = pick(section?.rows.flatMap(({ seats }) => seats).filter(isFree) ?? []);
    return cart.takeSeatsOf([
      seat && !traveler.travelsUpFront(flight)
        ? traveler.addSegmentChoice(seat, map?.seatSelectionFee, flight)
        : traveler.removeSegmentChoice(flight),
    ]);
  };
  const choosePriority = (cart: CartPNR): CartPNR => {
    const product = offers
      .getNonBaggageAncillaries()
      .find(({ ancillary }) => ancillary.type === 'PRI')!;
    const flights = listPrioritySegments(cart, pnr, product.ancillary);
    return setPriorityBoarding(
      cart,
      product.ancillary,
      flights.map((one) => ({ ...one, isCheck: random() < 0.6 })),
    );
  };
  const chooseSomeBags = (cart: CartPNR): CartPNR => {
    const who = whoOf(cart);
    const bags = listBags(cart, who, trip, offers.getBaggageAncillaryOffer());
    return chooseBags(cart, bags, { who, legCode: leg.legCode, upTo: Math.floor(random() * 4) });
  };
  const chooseCovers = (cart: CartPNR): CartPNR =>
    putCoversInCart(
      cart,
      offers,
      listInsured(cart, offers, pnr).map((one) =>
        one.covers
          .filter(({ isShown }) => isShown && random() < 0.4)
          .reduce((insured, { code }) => toggleCover(insured, code), one),
      ),
    );
  return [chooseSeat, chooseSeat, chooseSeat, choosePriority, chooseSomeBags, chooseCovers];
};

test.each([
  ['ABIERT', 5],
  ['ABIERT', 6],
  ['ENLACE', 7],
])(
  'whatever is chosen, changed and given back on a trip, list, bar and airline tell the same sum (%s, %i)',
  async (code, seed) => {
    const random = makeRandom(seed * 7919);
    const trip = await open(code);
    const changes = makeChanges(trip, random);
    let { cart } = trip;
    const tidy = (one: CartPNR) => withoutMisfits(one, { pnr: trip.pnr, isPartyInsurable: true });
    for (let step = 0; step < 25; step += 1) {
      const change = changes[Math.floor(random() * changes.length)]!;
      const chosen = tidy(await change(cart)).cart;
      cart = await save(chosen);
      const listed = getPurchasesInCart(cart.getTravelerArray()).flatMap(({ lines }) => lines);
      const where = `${step} ${change.name}`;
      const total = cart.getCartTotal();
      expect([where, chosen.getAmountDue(), sumAmounts(listed.map((line) => line.total))]).toEqual([
        where,
        total,
        total,
      ]);
      expect([where, tidy(cart).changes]).toEqual([where, []]);
    }
  },
  60_000,
);
