import { classOf, type JsonRecord, recordOf, textOf } from '../jsonRecords';
import { takePoints } from '../members/memberBook';
import type { Member } from '../members/types';
import { refuseFor } from '../sales/cards';
import { COUPONS, hasOwnPremiumCabin, isPremium } from '../sales/fares';
import { addPrices, freeOfCharge, type Price } from '../sales/money';
import { paymentFee } from '../sales/formsOfPayment';
import { PRIORITY_BOARDING } from '../sales/included';
import { isOnSale } from '../sales/onSale';
import {
  pay,
  type Payment,
  paymentRequests,
  priceChanged,
  refuseOtherPrice,
} from '../sales/payment';
import { collection } from '../trips/records';
import { legCodeOf, type Trip } from '../trips/types';
import type { World } from '../world';
import {
  type BookingCart,
  bookingPrice,
  companyOf,
  type Confirmation,
  extrasPrice,
  currencyOfBooking,
  fareLockPrice,
  seatsNeeded,
} from './bookingCart';
import { bookingRecord } from './bookingRecord';
import { checkParty } from './checkParty';
import { flightsWithPriority } from './includedExtras';
import { notOnSale } from './chosenLegs';
import {
  canBePaidLater,
  CASH_LIMIT,
  endOfHold,
  lockTime,
  RETRY_LIMIT,
  tooLateForCash,
} from './holds';
import { ticketTravellers } from './tickets';

/** The bank refused the card, and the airline keeps the places for another try. */
const isRefused = ({ outcome }: Payment): boolean => outcome === 'declined-and-held';

/** How a trip is held that is not paid yet, and for how long: its fare is locked, or its payment is to come. */
function holdOf(cart: BookingCart, payment: Payment): Pick<Trip, 'status'> & { time?: number } {
  if (cart.isFareLocked) return { status: 'ON_HOLD_FARELOCK', time: lockTime(cart) };
  if (isRefused(payment)) return { status: 'ON_HOLD', time: RETRY_LIMIT };
  if (payment.inShop) return { status: 'ON_HOLD', time: CASH_LIMIT };
  return { status: 'PAID' };
}

function createTrip(cart: BookingCart, payment: Payment, world: World, member?: Member): Trip {
  const { status, time } = holdOf(cart, payment);
  const company = companyOf(cart);
  return world.trips.add({
    code: world.trips.newCode(),
    store: cart.store,
    // Its fares stay those of the cart.
    createdAt: cart.pricedAt,
    legs: cart.legs.map((leg) => ({ ...leg, code: legCodeOf(leg.flights) })),
    travellers: ticketTravellers(cart, world),
    status,
    discount: COUPONS[cart.coupon],
    ...(time && { expiresAt: endOfHold(cart, world.now(), time), owedExtras: extrasPrice(cart) }),
    ...(payment.inShop && { shopPayment: payment.inShop }),
    ...(company && { company }),
    members: new Set(member ? [member.ffNumber] : []),
  });
}

export const purchaseBooking = (
  body: unknown,
  world: World,
  member?: Member,
): Promise<Confirmation> =>
  world.orders.place(textOf(recordOf(body).cartId), paymentRequests(body).length > 0, () =>
    order(body, world, member),
  );

function order(body: unknown, world: World, member?: Member): Promise<Confirmation> {
  const cart = world.bookings.cart(textOf(recordOf(body).cartId));
  if (cart.order) return cart.order;
  cart.order = payBooking(cart, paymentRequests(body), world, member);
  cart.order.catch(() => (cart.order = undefined));
  return cart.order;
}

async function payBooking(
  cart: BookingCart,
  requests: JsonRecord[],
  world: World,
  member?: Member,
) {
  checkParty(cart);
  const seated = cart.legs.flatMap(({ flights, fareType }) =>
    flights.map((flight) => ({
      flight,
      seats: cart.travellers.flatMap(({ seats }) => seats.get(flight.code) ?? []),
      inFront: isPremium(fareType) && hasOwnPremiumCabin(flight) ? seatsNeeded(cart) : 0,
    })),
  );
  return world.trips.seats.whileSeatsAreKept(seated, () => charge(cart, requests, world, member));
}

async function charge(cart: BookingCart, requests: JsonRecord[], world: World, member?: Member) {
  const now = world.now();
  // The cart may have been open for a while.
  if (!cart.legs.every(({ flights }) => isOnSale(flights, now.getTime()))) throw notOnSale();
  const currency = currencyOfBooking(cart);
  const price = bookingPrice(cart);
  // The fee for the way of paying comes on top of what the cart has told.
  refuseOtherPrice(requests, price);
  const lock = cart.isFareLocked ? fareLockPrice(cart) : undefined;
  // The flight has come too near: nobody pays the whole fare in place of the lock.
  if (cart.isFareLocked && !lock) throw priceChanged();
  const fee = lock ? freeOfCharge : paymentFee(requests[0], currency);
  const canWait = canBePaidLater(cart, now);
  if (!canWait && classOf(requests[0] ?? {}) === 'RemotePaymentRequest') throw tooLateForCash();
  const payment = await pay({
    requests,
    price: lock ?? addPrices([price, fee]),
    currency,
    now,
    savedCard: (request) => world.members.cardOf(request, member),
    takeGift: (payment) => world.giftCards.take(payment),
    // A fare is held at once, and for nobody who has yet to pay for that.
    cashUntil: currency === 'MXN' && !lock ? endOfHold(cart, now, CASH_LIMIT) : undefined,
    takePoints: (points) => takePoints(member, points),
  });
  if (cart.isFareLocked || !isRefused(payment) || !canWait) {
    refuseFor(payment.outcome === 'deferred' ? 'declined' : payment.outcome);
  }
  return confirmation(cart, { payment, fee }, world, member);
}

interface PaidOrder {
  payment: Payment;
  fee: Price;
}

function confirmation(
  cart: BookingCart,
  { payment, fee }: PaidOrder,
  world: World,
  member?: Member,
) {
  const trip = createTrip(cart, payment, world, member);
  const now = world.now();
  const record = bookingRecord(cart, fee);
  const refused = isRefused(payment) && { expirationDate: new Date(trip.expiresAt!).toISOString() };
  // Infants come last in a cart.
  const tickets = [
    ...trip.travellers.map(({ ticketNumber }) => ticketNumber),
    ...trip.travellers.flatMap(({ infant }) => infant?.ticketNumber ?? []),
  ];
  return {
    _meta: { class: 'PurchaseOrderConfirmation' },
    pnr: trip.code,
    transactionId: `${trip.code}${now.getTime()}`,
    transactionTime: now.toISOString(),
    ...(cart.isFareLocked && { fareLockDateExpired: new Date(trip.expiresAt!).toISOString() }),
    cart: {
      ...record,
      travelerInfo: collection(
        'Traveler',
        record.travelerInfo._collection.map((traveller, index) => ({
          ...traveller,
          ticketNumber: tickets[index],
        })),
      ),
    },
    paymentSummary: {
      ...collection('PaymentSummary', payment.summary ? [{ ...payment.summary, ...refused }] : []),
      ...(refused && { _meta: { class: 'FailedPaymentSummary' } }),
    },
    confirmationOffersCollection: collection('ConfirmationOffer', [
      { offerCode: 'QVK' },
      ...(flightsWithPriority(cart).length > 0 ? [{ offerCode: PRIORITY_BOARDING }] : []),
    ]),
    _warnings: collection('Warning', []),
  };
}
