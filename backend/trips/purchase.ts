import {
  isPaid,
  pay,
  type Payment,
  paymentRequests,
  refuseOtherPrice,
  withoutPayment,
} from '../sales/payment';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { refuseFor } from '../sales/cards';
import { totalOf } from '../sales/money';
import { isPremium } from '../sales/fares';
import { cabinOf, findSeat, rowsOf } from '../seats/cabins';
import { Refusal, sessionExpired } from '../server/answers';
import { recordOf, textOf } from '../jsonRecords';
import { takePoints } from '../members/memberBook';
import type { Member } from '../members/types';
import type { World } from '../world';
import { cartMeta, warningsOf } from './cartRecords';
import { cartPoints, cartPrice } from './cartPrice';
import {
  choicesOf,
  currencyOfCart,
  dropChoices,
  flightsOf,
  type LegCart,
  seatContext,
} from './legCart';
import { canJoinStandBy, isCheckinOpen, refuseWhenClosed } from './legStatus';
import { tellOtherCarts, dropOlderSeats, refuseSecondPayment } from './paidOnce';
import { collection, legRecord } from './records';
import { hasRefusedDocument, missingFields } from './requirements';
import { confirmedCart, ticketChoices } from './ticketedRecords';
import type { TripBook } from './tripBook';
import type { Extra, Traveller, Trip } from './types';
import { priceOfSeat } from '../seats/seatMap';

const isSameExtra = (one: Extra, other: Extra): boolean =>
  one.type === other.type &&
  one.legCode === other.legCode &&
  one.segmentCode === other.segmentCode &&
  one.benefitCodeId === other.benefitCodeId &&
  one.isPaidByCompany === other.isPaidByCompany;

/** Seats, extras and upgrades of the cart become the traveller's own. */
function commit(cart: LegCart, traveller: Traveller, book: TripBook) {
  const choices = choicesOf(cart, traveller);
  for (const flight of flightsOf(cart)) {
    const seat = choices.seats.get(flight.code);
    if (!seat) continue;
    const isPaid = totalOf(priceOfSeat(seat.code, seatContext(cart, traveller, flight))) > 0;
    book.holdSeat(traveller, flight, { ...seat, isPaid });
  }
  for (const extra of choices.extras) {
    const held = traveller.extras.find((one) => isSameExtra(one, extra));
    if (held) held.quantity += extra.quantity;
    else traveller.extras.push({ ...extra });
  }
  choices.upgradedSegments.forEach((code) => traveller.upgradedSegments.add(code));
  moveToFront(cart, traveller, book);
  dropChoices(cart, traveller);
}

/** Whoever had a seat further back and has bought the premium cabin gets one there. */
function moveToFront(cart: LegCart, traveller: Traveller, book: TripBook) {
  for (const flight of flightsOf(cart)) {
    const held = traveller.seats.get(flight.code);
    if (!held || !traveller.upgradedSegments.has(flight.code)) continue;
    if (findSeat(flight.aircraft, held.code)?.code === 'FIRST_CLASS') continue;
    assignFreeSeat(cart, traveller, flight, book);
  }
}

/** The first free seat of the cabin that was paid for. */
function assignFreeSeat(cart: LegCart, traveller: Traveller, flight: Flight, book: TripBook) {
  const { fareType, isUpgraded } = seatContext(cart, traveller, flight);
  const cabin = isPremium(fareType) || isUpgraded ? 'FIRST_CLASS' : 'COACH';
  const rows = (cabinOf(flight.aircraft) ?? [])
    .filter(({ code }) => code === cabin)
    .flatMap(rowsOf);
  const seat = rows.flatMap(({ seats }) => seats).find((code) => !book.isLost(flight, code));
  if (seat) book.holdSeat(traveller, flight, { code: seat, isPaid: false });
}

/** Who has no seat at check-in gets one. */
function assignFreeSeats(cart: LegCart, traveller: Traveller, book: TripBook) {
  for (const flight of flightsOf(cart)) {
    if (!traveller.seats.has(flight.code)) assignFreeSeat(cart, traveller, flight, book);
  }
}

/** An upgrade or a change of what is booked is bought by itself, and checks nobody in. */
const ONLY_BUYS = ['UPGRADE', 'MANAGE'];

/** Who can be checked in now: complete, in time and with papers that the destination accepts. */
function readyTravellers(cart: LegCart, { now }: World): Traveller[] {
  const leg = cart.legs[0]!;
  const moment = now().getTime();
  if (!isCheckinOpen(leg, moment) || !canJoinStandBy(leg, moment)) return [];
  return cart.trip.travellers.filter(
    (traveller) =>
      choicesOf(cart, traveller).isSelected &&
      missingFields(traveller, leg).length === 0 &&
      !hasRefusedDocument(traveller),
  );
}

function checkIn(cart: LegCart, travellers: Traveller[], { trips }: World) {
  const leg = cart.legs[0]!;
  for (const traveller of travellers) {
    // Who stands by gets a seat at the gate, if there is one.
    if (!leg.isStandBy) assignFreeSeats(cart, traveller, trips);
    traveller.checkedInLegs.add(leg.code);
  }
}

const transaction = (cart: LegCart, now: Date) => ({
  transactionId: `${cart.trip.code}${now.getTime()}`,
  transactionTime: now.toISOString(),
  itineraryPdf: {},
});

const lastOrders = new WeakMap<Trip, Promise<unknown>>();

/**
 * Lasts while a bank is asked about an order of the trip, by whichever cart. Who looks the trip up again
 * meanwhile, or orders from a second phone, would else pay twice.
 */
export const whenPaid = async (trip: Trip): Promise<void> => void (await lastOrders.get(trip));

/** Begins an order of the trip once the one before is settled. */
export function inTurn<Answer>(trip: Trip, begin: () => Promise<Answer>): Promise<Answer> {
  const order = whenPaid(trip).then(begin);
  lastOrders.set(
    trip,
    order.catch(() => {}),
  );
  return order;
}

export const purchase = (body: unknown, world: World, member?: Member): Promise<object> =>
  world.orders.place(textOf(recordOf(body).cartId), paymentRequests(body).length > 0, () =>
    order(body, world, member),
  );

function order(body: unknown, world: World, member?: Member): Promise<object> {
  const cart = world.trips.cart(textOf(recordOf(body).cartId));
  if (cart.order) return cart.order;
  const isForPointsOnly = paymentRequests(body).length === 0 && cartPoints(cart) > 0;
  // Whoever asks again what became of an order buys nothing by it.
  if (isForPointsOnly && Number(recordOf(body).retryCount) > 0) throw withoutPayment();
  cart.isBeingPaid = true;
  const answer = inTurn(cart.trip, () => payCart(cart, body, world, member)).finally(
    () => (cart.isBeingPaid = false),
  );
  cart.order = answer;
  if (isForPointsOnly) world.orders.keep(cart.id, answer);
  answer.catch(() => (cart.order = undefined));
  return answer;
}

/** Where the traveller sits once the cart is paid. Who changes cabin leaves the seat further back. */
function seatAfter(cart: LegCart, traveller: Traveller, flight: Flight): string | undefined {
  const { isSelected, seats, upgradedSegments } = choicesOf(cart, traveller);
  const chosen = isSelected ? seats.get(flight.code) : undefined;
  const held = upgradedSegments.has(flight.code) ? undefined : traveller.seats.get(flight.code);
  return (chosen ?? held)?.code;
}

async function payCart(cart: LegCart, body: unknown, world: World, member?: Member) {
  refuseSecondPayment(cart);
  refuseWhenClosed(cart, world.now().getTime());
  const { code, travellers } = cart.trip;
  const party = flightsOf(cart).map((flight) => ({
    flight,
    seats: travellers.flatMap((one) => seatAfter(cart, one, flight) ?? []),
  }));
  return world.trips.whileSeatsAreKept(party, () => charge(cart, body, world, member), code);
}

async function charge(cart: LegCart, body: unknown, world: World, member?: Member) {
  const [requests, price] = [paymentRequests(body), cartPrice(cart)];
  refuseOtherPrice(requests, price);
  const settlePoints = takePointsOf(cart, member);
  let isBought = false;
  try {
    const payment = await pay({
      requests,
      price,
      currency: currencyOfCart(cart),
      now: world.now(),
      savedCard: (id) => world.members.cardOf(id, member),
    });
    const checksIn =
      cart.kind === 'checkin' && !ONLY_BUYS.includes(textOf(recordOf(body).operation) ?? '');
    const answer = settle(cart, payment, world, checksIn);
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
  if (payment.outcome === 'deferred') {
    cart.order = undefined;
    return {
      _meta: { class: 'ThreeDSPurchaseOrderDeferral' },
      class: 'ThreeDSPurchaseOrderDeferral',
      cartId: cart.id,
    };
  }
  if (payment.outcome === 'declined' && cart.kind === 'manage') {
    cart.order = undefined;
    return failedConfirmation(cart, world.now());
  }
  refuseFor(payment.outcome);
  return confirmation(cart, payment, world, checksIn);
}

/** A declined payment of a managed trip is a normal answer that says so. */
function failedConfirmation(cart: LegCart, now: Date) {
  return {
    _meta: { class: 'ManageConfirmation' },
    cartConfirmation: confirmedCart(cart, {
      name: 'ManagedTraveler',
      tickets: new Map(),
      now: now.getTime(),
      meta: cartMeta(cart, 'ManageCart'),
    }),
    legConfirmation: legsOf(cart, now.getTime()),
    paymentSummary: { _meta: { class: 'FailedPaymentSummary' }, type: 'DECLINED' },
    ...transaction(cart, now),
  };
}

const legsOf = (cart: LegCart, now: number) =>
  collection(
    'BookedLeg',
    cart.legs.map((leg) => legRecord(cart.trip, leg, now)),
  );

/** The counter of another airline has to see the papers of someone who wanted to check in. */
const PARTNER_WARNING = { code: '201013', msg: 'Another airline has to see the documents.' };

function confirmation(cart: LegCart, payment: Payment, world: World, checksIn: boolean) {
  const now = world.now();
  const selected = cart.trip.travellers.filter((one) => choicesOf(cart, one).isSelected);
  const isRefused = cart.kind === 'checkin' && selected.some(hasRefusedDocument);
  const ready = checksIn ? readyTravellers(cart, world) : [];
  const leg = cart.legs[0]!;
  const isBought = payment.summary !== null || cartPoints(cart) > 0;
  const isForNothing =
    cart.kind === 'checkin' &&
    checksIn &&
    !isBought &&
    !isRefused &&
    ready.length === 0 &&
    !selected.some((one) => one.checkedInLegs.has(leg.code) || choicesOf(cart, one).seats.size > 0);
  if (isForNothing) {
    throw new Refusal(
      409,
      '22111320',
      'Nobody could be checked in. Complete the travellers.',
      'FIX',
    );
  }
  const meta = cartMeta(cart, cart.kind === 'checkin' ? 'CartPNRConfirmation' : 'ManageCart');
  const tickets = new Map(selected.map((one) => [one.id, ticketChoices(cart, one)]));
  for (const traveller of selected) {
    if (isBought) tellOtherCarts(cart, traveller, world.trips);
    else dropOlderSeats(cart, traveller, world.trips);
    commit(cart, traveller, world.trips);
  }
  cart.isPaid ||= isBought;
  // Its own phone sees the new seats in the answer.
  cart.formerSeats.clear();
  const order = { tickets, now: now.getTime(), meta };
  const shared = {
    ...(payment.summary && { paymentSummary: collection('PaymentSummary', [payment.summary]) }),
    ...transaction(cart, now),
    _warnings: warningsOf(isRefused && leg.flights.some(isPartner) ? [PARTNER_WARNING] : []),
  };
  if (cart.kind === 'manage') {
    cart.trip.status = 'PAID';
    cart.trip.expiresAt = undefined;
    cart.trip.owedExtras = undefined;
    return {
      _meta: { class: 'ManageConfirmation' },
      cartConfirmation: confirmedCart(cart, { ...order, name: 'ManagedTraveler' }),
      legConfirmation: legsOf(cart, now.getTime()),
      offers: [],
      dailyForecasts: [],
      ...shared,
    };
  }
  checkIn(cart, ready, world);
  return {
    _meta: { class: 'CheckInConfirmation' },
    checkedInCart: confirmedCart(cart, { ...order, name: 'TicketedTraveler' }),
    checkedInLeg: legRecord(cart.trip, leg, now.getTime()),
    ...shared,
  };
}
