import { getRecordClass, type JsonRecord, toRecord, toText } from '../jsonRecords';
import { redeemPoints } from '../members/memberRepository';
import type { Member } from '../members/types';
import { assertPaymentAccepted } from '../sales/cards';
import { COUPONS, hasPremiumCabin, isPremium } from '../sales/fares';
import { addPrices, ZERO_PRICE, type Price } from '../sales/money';
import { paymentFee } from '../sales/formsOfPayment';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import { isOnSale } from '../sales/onSale';
import {
  pay,
  type Payment,
  paymentRequests,
  priceChangedError,
  assertShownPrice,
} from '../sales/payment';
import { collection } from '../trips/records';
import { getLegCode, type Trip } from '../trips/types';
import type { AirlineState } from '../airlineState';
import {
  type BookingCart,
  bookingPrice,
  findCorporateCompany,
  type Confirmation,
  getAncillariesTotal,
  getBookingCurrency,
  fareLockPrice,
  seatsNeeded,
} from './bookingCart';
import { bookingRecord } from './bookingRecord';
import { checkTravelers } from './checkTravelers';
import { getFlightsSellingPriority } from './includedAncillaries';
import { notOnSaleError } from './selectedLegs';
import {
  canBePaidLater,
  CASH_PAYMENT_WINDOW_MS,
  getHoldExpiry,
  getFareLockDuration,
  PAYMENT_RETRY_WINDOW_MS,
  tooLateForCashError,
} from './holds';
import { issueTickets } from './issueTickets';

const isDeclinedWithHold = ({ outcome }: Payment): boolean => outcome === 'declined-and-held';

function getHoldTerms(
  cart: BookingCart,
  payment: Payment,
): Pick<Trip, 'status'> & { time?: number } {
  if (cart.isFareLocked) return { status: 'ON_HOLD_FARELOCK', time: getFareLockDuration(cart) };
  if (isDeclinedWithHold(payment)) return { status: 'ON_HOLD', time: PAYMENT_RETRY_WINDOW_MS };
  if (payment.shopPayment) return { status: 'ON_HOLD', time: CASH_PAYMENT_WINDOW_MS };
  return { status: 'PAID' };
}

function createTrip(
  cart: BookingCart,
  payment: Payment,
  state: AirlineState,
  member?: Member,
): Trip {
  const { status, time } = getHoldTerms(cart, payment);
  const company = findCorporateCompany(cart);
  return state.trips.add({
    code: state.trips.newCode(),
    store: cart.store,
    createdAt: cart.pricedAt,
    legs: cart.legs.map((leg) => ({ ...leg, code: getLegCode(leg.flights) })),
    travellers: issueTickets(cart, state),
    status,
    discount: COUPONS[cart.coupon],
    ...(time && {
      expiresAt: getHoldExpiry(cart, state.now(), time),
      owedExtras: getAncillariesTotal(cart),
    }),
    ...(payment.shopPayment && { shopPayment: payment.shopPayment }),
    ...(company && { company }),
    members: new Set(member ? [member.ffNumber] : []),
  });
}

export const purchaseBooking = (
  body: unknown,
  state: AirlineState,
  member?: Member,
): Promise<Confirmation> =>
  state.orders.placeOnce(toText(toRecord(body).cartId), paymentRequests(body).length > 0, () =>
    order(body, state, member),
  );

function order(body: unknown, state: AirlineState, member?: Member): Promise<Confirmation> {
  const cart = state.bookings.getCart(toText(toRecord(body).cartId));
  if (cart.order) return cart.order;
  cart.order = payBooking(cart, paymentRequests(body), state, member);
  cart.order.catch(() => (cart.order = undefined));
  return cart.order;
}

async function payBooking(
  cart: BookingCart,
  requests: JsonRecord[],
  state: AirlineState,
  member?: Member,
) {
  checkTravelers(cart);
  const seatRequests = cart.legs.flatMap(({ flights, fareType }) =>
    flights.map((flight) => ({
      flight,
      seats: cart.travelers.flatMap(({ seats }) => seats.get(flight.code) ?? []),
      premiumSeatCount: isPremium(fareType) && hasPremiumCabin(flight) ? seatsNeeded(cart) : 0,
    })),
  );
  return state.trips.seats.withReservedSeats(seatRequests, () =>
    charge(cart, requests, state, member),
  );
}

async function charge(
  cart: BookingCart,
  requests: JsonRecord[],
  state: AirlineState,
  member?: Member,
) {
  const now = state.now();
  // The flights may have gone off sale since they were selected.
  if (!cart.legs.every(({ flights }) => isOnSale(flights, now.getTime()))) throw notOnSaleError();
  const currency = getBookingCurrency(cart);
  const price = bookingPrice(cart);
  // The price that the app has shown does not include the fee for the form of payment.
  assertShownPrice(requests, price);
  const lock = cart.isFareLocked ? fareLockPrice(cart) : undefined;
  // The departure is too near for a fare lock. The traveler must not be charged the full fare
  // instead.
  if (cart.isFareLocked && !lock) throw priceChangedError();
  const fee = lock ? ZERO_PRICE : paymentFee(requests[0], currency);
  const canWait = canBePaidLater(cart, now);
  if (!canWait && getRecordClass(requests[0] ?? {}) === 'RemotePaymentRequest')
    throw tooLateForCashError();
  const payment = await pay({
    requests,
    price: lock ?? addPrices([price, fee]),
    currency,
    now,
    findSavedCard: (request) => state.members.findSavedCard(request, member),
    redeemGiftCard: (payment) => state.giftCards.redeem(payment),
    // The fee for a fare lock cannot be paid in cash, because the lock begins at once.
    cashUntil:
      currency === 'MXN' && !lock ? getHoldExpiry(cart, now, CASH_PAYMENT_WINDOW_MS) : undefined,
    redeemPoints: (points) => redeemPoints(member, points),
  });
  if (cart.isFareLocked || !isDeclinedWithHold(payment) || !canWait) {
    assertPaymentAccepted(payment.outcome === 'deferred' ? 'declined' : payment.outcome);
  }
  return confirmation(cart, { payment, fee }, state, member);
}

interface PaidOrder {
  payment: Payment;
  fee: Price;
}

function confirmation(
  cart: BookingCart,
  { payment, fee }: PaidOrder,
  state: AirlineState,
  member?: Member,
) {
  const trip = createTrip(cart, payment, state, member);
  const now = state.now();
  const record = bookingRecord(cart, fee);
  const declined = isDeclinedWithHold(payment) && {
    expirationDate: new Date(trip.expiresAt!).toISOString(),
  };
  // The app lists infants last.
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
        record.travelerInfo._collection.map((traveler, index) => ({
          ...traveler,
          ticketNumber: tickets[index],
        })),
      ),
    },
    paymentSummary: {
      ...collection('PaymentSummary', payment.summary ? [{ ...payment.summary, ...declined }] : []),
      ...(declined && { _meta: { class: 'FailedPaymentSummary' } }),
    },
    confirmationOffersCollection: collection('ConfirmationOffer', [
      { offerCode: 'QVK' },
      ...(getFlightsSellingPriority(cart).length > 0 ? [{ offerCode: PRIORITY_BOARDING }] : []),
    ]),
    _warnings: collection('Warning', []),
  };
}
