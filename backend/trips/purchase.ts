import { recordOf, textOf } from '../jsonRecords';
import { takePoints } from '../members/memberBook';
import type { Member } from '../members/types';
import type { Flight } from '../network/flight';
import { outcomeForTrip, refuseFor } from '../sales/cards';
import { totalOf } from '../sales/money';
import {
  alreadyPaid,
  isPaid,
  pay,
  type Payment,
  paymentRequests,
  priceChanged,
  refuseOtherPrice,
} from '../sales/payment';
import { Refusal, sessionExpired } from '../server/answers';
import type { World } from '../world';
import { countInFront } from './betterFares';
import { cartPoints, cartPrice } from './cartPrice';
import { checkIn, readyTravellers } from './checkIn';
import { confirmation, failedConfirmation, readOrder } from './confirmation';
import { assignFreeSeats, handOver, leaveGivenSeats, moveToFront } from './handOver';
import {
  choicesOf,
  currencyOfCart,
  flightsOf,
  keptSeat,
  type LegCart,
  listSeats,
  selectedTravellers,
} from './legCart';
import { refuseWhenClosed } from './legStatus';
import { isEmpty, tellOtherCarts } from './paidOnce';
import { needsCounter } from './requirements';
import { reviewChoices } from './reviewChoices';
import { hasMissedFlight } from './saveCart';
import { inTurn } from './turns';
import type { Traveller } from './types';

interface Order {
  body: unknown;
  member?: Member;
  /** Whoever only buys something asks not to be checked in by it. */
  checksIn?: boolean;
}

export const purchase = (placed: Order, world: World): Promise<object> =>
  world.orders.place(
    textOf(recordOf(placed.body).cartId),
    paymentRequests(placed.body).length > 0,
    () => order(placed, world),
  );

function order(placed: Order, world: World): Promise<object> {
  const { body } = placed;
  const cart = world.trips.cart(textOf(recordOf(body).cartId));
  if (cart.order) return cart.order;
  const hasNoPayment = paymentRequests(body).length === 0;
  const isForPointsOnly = hasNoPayment && cartPoints(cart) > 0;
  cart.isBeingPaid = true;
  const answer = inTurn(cart.trip, () => payCart(cart, placed, world)).finally(
    () => (cart.isBeingPaid = false),
  );
  cart.order = answer;
  if (isForPointsOnly) world.orders.keep(cart.id, answer);
  answer.catch(() => {
    cart.order = undefined;
    // The next try names no payment either, and would only hear of this refusal again.
    if (isForPointsOnly) world.orders.forget(cart.id);
  });
  return answer;
}

/** Where the traveller sits once the cart is paid. Who changes cabin leaves the seat further back. */
function seatAfter(cart: LegCart, traveller: Traveller, flight: Flight): string | undefined {
  const { isSelected, seats, upgradedSegments } = choicesOf(cart, traveller);
  const chosen = isSelected ? seats.get(flight.code) : undefined;
  const held = upgradedSegments.has(flight.code) ? undefined : keptSeat(cart, traveller, flight);
  return (chosen ?? held)?.code;
}

async function payCart(cart: LegCart, placed: Order, world: World) {
  reviewChoices(cart);
  refuseWhenClosed(cart, world.now().getTime());
  if (hasMissedFlight(cart)) throw priceChanged();
  const { code, travellers } = cart.trip;
  const party = flightsOf(cart).map((flight) => ({
    flight,
    seats: travellers.flatMap((one) => seatAfter(cart, one, flight) ?? []),
    inFront: countInFront(cart, flight),
  }));
  return world.trips.seats.whileSeatsAreKept(party, () => charge(cart, placed, world), code);
}

async function charge(cart: LegCart, { body, member, checksIn = true }: Order, world: World) {
  const [requests, price] = [paymentRequests(body), cartPrice(cart)];
  const isPaidElsewhere = totalOf(price) === 0 && isEmpty(cart);
  refuseOtherPrice(requests, price, isPaidElsewhere ? alreadyPaid : priceChanged);
  const settlePoints = takePointsOf(cart, member);
  let isBought = false;
  try {
    const payment = await pay({
      requests,
      price,
      currency: currencyOfCart(cart),
      now: world.now(),
      savedCard: (request) => world.members.cardOf(request, member),
      takeGift: (payment) => world.giftCards.take(payment),
    });
    const isUpgrade = recordOf(body).operation === 'UPGRADE';
    const isCheckIn = cart.kind === 'checkin' && checksIn && !isUpgrade;
    const answer = settle(cart, payment, world, isCheckIn);
    isBought = isPaid(payment);
    return answer;
  } finally {
    settlePoints(isBought);
  }
}

/** Takes the points of a cart until its order is settled. Only who is signed in spends them. */
function takePointsOf(cart: LegCart, member?: Member): (isBought: boolean) => void {
  const points = cartPoints(cart);
  if (points === 0) return () => {};
  if (!member || member !== cart.member) throw sessionExpired();
  takePoints(member, points);
  member.orderedPoints = (member.orderedPoints ?? 0) + points;
  return (isBought) => {
    member.orderedPoints! -= points;
    if (!isBought) member.balance += points;
  };
}

function settle(cart: LegCart, payment: Payment, world: World, checksIn: boolean): object {
  const outcome = outcomeForTrip(payment.outcome);
  const reopen = () => {
    cart.order = undefined;
    world.orders.fail(cart.id);
  };
  if (outcome === 'deferred') {
    reopen();
    return {
      _meta: { class: 'ThreeDSPurchaseOrderDeferral' },
      class: 'ThreeDSPurchaseOrderDeferral',
      cartId: cart.id,
    };
  }
  if (outcome === 'declined' && cart.kind === 'manage') {
    reopen();
    return failedConfirmation(cart, world.now());
  }
  refuseFor(outcome);
  return complete(cart, payment, world, checksIn);
}

/** Who gets nothing by an order, and has nothing yet, lacks something to check in. */
function refuseForNothing(cart: LegCart) {
  const leg = cart.legs[0]!;
  const hasSomething = selectedTravellers(cart).some(
    (one) =>
      needsCounter(one, leg) ||
      one.checkedInLegs.has(leg.code) ||
      choicesOf(cart, one).seats.size > 0,
  );
  if (hasSomething) return;
  const msg = 'Nobody could be checked in. Complete the travelers.';
  throw new Refusal(409, '22111320', msg, 'FIX');
}

/** What is paid becomes the travellers' own, and who can be checked in is. */
function complete(cart: LegCart, payment: Payment, world: World, checksIn: boolean): object {
  const { trips, now } = world;
  const isBought = payment.summary !== null || cartPoints(cart) > 0;
  const ready = checksIn ? readyTravellers(cart, world) : [];
  if (checksIn && !isBought && ready.length === 0) refuseForNothing(cart);
  const order = readOrder(cart);
  const buyers = selectedTravellers(cart);
  const seatless = leaveGivenSeats(cart);
  for (const traveller of buyers) {
    tellOtherCarts(cart, traveller, isBought, trips);
    handOver(cart, traveller, trips);
  }
  moveToFront(cart, buyers, trips);
  for (const { flight, travellers } of seatless) {
    const waiting = travellers.filter(({ seats }) => !seats.has(flight.code));
    assignFreeSeats(cart, waiting, flight, trips);
  }
  cart.isPaid ||= isBought;
  checkIn(cart, ready, world);
  if (checksIn) {
    const others = buyers.filter((one) => !ready.includes(one));
    for (const one of others) (one.counterLegs ??= new Set()).add(cart.legs[0]!.code);
  }
  cart.knownSeats = listSeats(cart.trip);
  if (cart.kind === 'manage' && cart.trip.status !== 'PAID') {
    cart.trip.shopPayment = undefined;
    trips.settle(cart.trip);
  }
  return confirmation(cart, { order, payment, now: now() });
}
