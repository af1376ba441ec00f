import { isPartner } from '../network/routes';
import type { Payment } from '../sales/payment';
import { cartMeta, warningRecords } from './cartRecords';
import { type TripCart, getSelectedTravelers } from './tripCart';
import { collection, legRecord } from './records';
import { needsCounterCheck } from './requirements';
import { confirmedCart, ticketChoices } from './ticketedRecords';
import { getFirstFlight } from './types';

const transaction = (cart: TripCart, now: Date) => ({
  transactionId: `${cart.trip.code}${now.getTime()}`,
  transactionTime: now.toISOString(),
  itineraryPdf: {},
});

const legRecords = (cart: TripCart, now: number) =>
  collection(
    'BookedLeg',
    cart.legs.map((leg) => legRecord(cart.trip, leg, now)),
  );

/** Call this before the purchase is applied, because that empties the cart. */
export const readOrder = (cart: TripCart) => ({
  meta: cartMeta(cart, cart.kind === 'checkin' ? 'CartPNRConfirmation' : 'ManageCart'),
  tickets: new Map(
    getSelectedTravelers(cart).map((traveler) => [traveler.id, ticketChoices(cart, traveler)]),
  ),
});

/** The app expects a regular response with a failed payment summary, not an error. */
export function failedConfirmation(cart: TripCart, now: Date) {
  return {
    _meta: { class: 'ManageConfirmation' },
    cartConfirmation: confirmedCart(cart, {
      name: 'ManagedTraveler',
      tickets: new Map(),
      now: now.getTime(),
      meta: cartMeta(cart, 'ManageCart'),
    }),
    legConfirmation: legRecords(cart, now.getTime()),
    paymentSummary: { _meta: { class: 'FailedPaymentSummary' }, type: 'DECLINED' },
    ...transaction(cart, now),
  };
}

/** The first flight is with another airline, whose counter has to check the documents. */
const PARTNER_WARNING = { code: '201013', msg: 'Another airline has to see the documents.' };

const needsPartnersCounter = (cart: TripCart): boolean => {
  const leg = cart.legs[0]!;
  return (
    isPartner(getFirstFlight(leg)) &&
    getSelectedTravelers(cart).some((traveler) => needsCounterCheck(traveler, leg))
  );
};

interface CompletedOrder {
  order: ReturnType<typeof readOrder>;
  payment: Payment;
  now: Date;
}

export function confirmation(cart: TripCart, { order, payment, now }: CompletedOrder) {
  const moment = now.getTime();
  const shared = {
    ...(payment.summary && { paymentSummary: collection('PaymentSummary', [payment.summary]) }),
    ...transaction(cart, now),
  };
  if (cart.kind === 'manage') {
    return {
      _meta: { class: 'ManageConfirmation' },
      cartConfirmation: confirmedCart(cart, { ...order, now: moment, name: 'ManagedTraveler' }),
      legConfirmation: legRecords(cart, moment),
      offers: [],
      dailyForecasts: [],
      ...shared,
      _warnings: warningRecords([]),
    };
  }
  return {
    _meta: { class: 'CheckInConfirmation' },
    checkedInCart: confirmedCart(cart, { ...order, now: moment, name: 'TicketedTraveler' }),
    checkedInLeg: legRecord(cart.trip, cart.legs[0]!, moment),
    ...shared,
    _warnings: warningRecords(needsPartnersCounter(cart) ? [PARTNER_WARNING] : []),
  };
}
