import { toRecord, toText } from '../jsonRecords';
import { redeemPoints } from '../members/memberRepository';
import type { Member } from '../members/types';
import type { Flight } from '../network/flight';
import { getPaymentStatusForTrip, assertPaymentAccepted } from '../sales/cards';
import { getTotal } from '../sales/money';
import {
  alreadyPaidError,
  isPaid,
  pay,
  type Payment,
  paymentRequests,
  priceChangedError,
  assertShownPrice,
} from '../sales/payment';
import { ApiError, sessionExpiredError } from '../server/responses';
import type { AirlineState } from '../airlineState';
import { countPremiumPassengers } from './cabinUpgrades';
import { cartPoints, cartPrice } from './cartPrice';
import { checkIn, getTravelersReadyForCheckIn } from './checkIn';
import { confirmation, failedConfirmation, readOrder } from './confirmation';
import {
  assignFreeSeats,
  applyCartChoices,
  releaseSwappedSeats,
  moveToPremiumCabin,
} from './applyCartChoices';
import {
  getChoices,
  getCartCurrency,
  getCartFlights,
  getRetainedSeat,
  type TripCart,
  getSelectedTravelers,
} from './tripCart';
import { assertCartOpen } from './legStatus';
import { isEmpty, updateOtherCarts } from './duplicatePurchases';
import { needsCounterCheck } from './requirements';
import { reviewChoices } from './reviewChoices';
import { hasChoicesForClosedFlight } from './saveCart';
import { runExclusive } from './tripMutex';
import type { Traveler } from './types';

interface Order {
  body: unknown;
  member?: Member;
  /** False if the traveler only buys something, and must not be checked in by it. */
  checksIn?: boolean;
}

export const purchase = (placed: Order, state: AirlineState): Promise<object> =>
  state.orders.placeOnce(
    toText(toRecord(placed.body).cartId),
    paymentRequests(placed.body).length > 0,
    () => order(placed, state),
  );

function order(placed: Order, state: AirlineState): Promise<object> {
  const { body } = placed;
  const cart = state.trips.getCart(toText(toRecord(body).cartId));
  if (cart.order) return cart.order;
  const hasNoPayment = paymentRequests(body).length === 0;
  const isForPointsOnly = hasNoPayment && cartPoints(cart) > 0;
  cart.isBeingPaid = true;
  const response = runExclusive(cart.trip, () => payCart(cart, placed, state)).finally(
    () => (cart.isBeingPaid = false),
  );
  cart.order = response;
  if (isForPointsOnly) state.orders.trackOrder(cart.id, response);
  response.catch(() => {
    cart.order = undefined;
    // Otherwise the order status would still report this failure after a retry.
    if (isForPointsOnly) state.orders.removeOrder(cart.id);
  });
  return response;
}

/** Returns the traveler's seat after the payment. Upgraded travelers lose their main-cabin seat. */
function seatAfter(cart: TripCart, traveler: Traveler, flight: Flight): string | undefined {
  const { isSelected, seats, upgradedSegments } = getChoices(cart, traveler);
  const selected = isSelected ? seats.get(flight.code) : undefined;
  const retained = upgradedSegments.has(flight.code)
    ? undefined
    : getRetainedSeat(cart, traveler, flight);
  return (selected ?? retained)?.code;
}

async function payCart(cart: TripCart, placed: Order, state: AirlineState) {
  reviewChoices(cart);
  assertCartOpen(cart, state.now().getTime());
  if (hasChoicesForClosedFlight(cart)) throw priceChangedError();
  const { code, travellers } = cart.trip;
  const seatRequests = getCartFlights(cart).map((flight) => ({
    flight,
    seats: travellers.flatMap((traveler) => seatAfter(cart, traveler, flight) ?? []),
    premiumSeatCount: countPremiumPassengers(cart, flight),
  }));
  return state.trips.seats.withReservedSeats(seatRequests, () => charge(cart, placed, state), code);
}

async function charge(
  cart: TripCart,
  { body, member, checksIn = true }: Order,
  state: AirlineState,
) {
  const [requests, price] = [paymentRequests(body), cartPrice(cart)];
  const isPaidElsewhere = getTotal(price) === 0 && isEmpty(cart);
  assertShownPrice(requests, price, isPaidElsewhere ? alreadyPaidError : priceChangedError);
  const finalizePoints = reservePoints(cart, member);
  let isBought = false;
  try {
    const payment = await pay({
      requests,
      price,
      currency: getCartCurrency(cart),
      now: state.now(),
      findSavedCard: (request) => state.members.findSavedCard(request, member),
      redeemGiftCard: (payment) => state.giftCards.redeem(payment),
    });
    const isUpgrade = toRecord(body).operation === 'UPGRADE';
    const isCheckIn = cart.kind === 'checkin' && checksIn && !isUpgrade;
    const response = completePayment(cart, payment, state, isCheckIn);
    isBought = isPaid(payment);
    return response;
  } finally {
    finalizePoints(isBought);
  }
}

/**
 * Deducts the points before the payment, so that they cannot be spent twice. Returns a function
 * that refunds them if nothing was bought.
 */
function reservePoints(cart: TripCart, member?: Member): (isBought: boolean) => void {
  const points = cartPoints(cart);
  if (points === 0) return () => {};
  if (!member || member !== cart.member) throw sessionExpiredError();
  redeemPoints(member, points);
  member.orderedPoints = (member.orderedPoints ?? 0) + points;
  return (isBought) => {
    member.orderedPoints! -= points;
    if (!isBought) member.balance += points;
  };
}

function completePayment(
  cart: TripCart,
  payment: Payment,
  state: AirlineState,
  checksIn: boolean,
): object {
  const status = getPaymentStatusForTrip(payment.outcome);
  const reopen = () => {
    cart.order = undefined;
    state.orders.markAsFailed(cart.id);
  };
  if (status === 'deferred') {
    reopen();
    return {
      _meta: { class: 'ThreeDSPurchaseOrderDeferral' },
      class: 'ThreeDSPurchaseOrderDeferral',
      cartId: cart.id,
    };
  }
  if (status === 'declined' && cart.kind === 'manage') {
    reopen();
    return failedConfirmation(cart, state.now());
  }
  assertPaymentAccepted(status);
  return complete(cart, payment, state, checksIn);
}

/** Throws if the order buys nothing and checks no traveler in, because required data is missing. */
function assertOrderHasEffect(cart: TripCart) {
  const leg = cart.legs[0]!;
  const hasSomething = getSelectedTravelers(cart).some(
    (traveler) =>
      needsCounterCheck(traveler, leg) ||
      traveler.checkedInLegs.has(leg.code) ||
      getChoices(cart, traveler).seats.size > 0,
  );
  if (hasSomething) return;
  const msg = 'Nobody could be checked in. Complete the travelers.';
  throw new ApiError(409, '22111320', msg, 'FIX');
}

function complete(
  cart: TripCart,
  payment: Payment,
  state: AirlineState,
  checksIn: boolean,
): object {
  const { trips, now } = state;
  const isBought = payment.summary !== null || cartPoints(cart) > 0;
  const ready = checksIn ? getTravelersReadyForCheckIn(cart, state) : [];
  if (checksIn && !isBought && ready.length === 0) assertOrderHasEffect(cart);
  const order = readOrder(cart);
  const buyers = getSelectedTravelers(cart);
  const seatless = releaseSwappedSeats(cart);
  for (const traveler of buyers) {
    updateOtherCarts(cart, traveler, isBought, trips);
    applyCartChoices(cart, traveler, trips);
  }
  moveToPremiumCabin(cart, buyers, trips);
  for (const { flight, travellers } of seatless) {
    const waiting = travellers.filter(({ seats }) => !seats.has(flight.code));
    assignFreeSeats(cart, waiting, flight, trips);
  }
  cart.isPaid ||= isBought;
  checkIn(cart, ready, state);
  if (checksIn) {
    const leg = cart.legs[0]!;
    for (const traveler of buyers)
      if (needsCounterCheck(traveler, leg)) (traveler.counterLegs ??= new Set()).add(leg.code);
  }
  cart.knownTravelers = structuredClone(cart.trip.travellers);
  if (cart.kind === 'manage' && cart.trip.status !== 'PAID') {
    cart.trip.shopPayment = undefined;
    trips.markAsPaid(cart.trip);
  }
  return confirmation(cart, { order, payment, now: now() });
}
