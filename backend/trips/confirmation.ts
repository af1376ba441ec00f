import { isPartner } from '../network/routes';
import type { Payment } from '../sales/payment';
import { cartMeta, warningsOf } from './cartRecords';
import { type LegCart, selectedTravellers } from './legCart';
import { collection, legRecord } from './records';
import { needsCounter } from './requirements';
import { confirmedCart, ticketChoices } from './ticketedRecords';
import { firstFlightOf } from './types';

const transaction = (cart: LegCart, now: Date) => ({
  transactionId: `${cart.trip.code}${now.getTime()}`,
  transactionTime: now.toISOString(),
  itineraryPdf: {},
});

const legsOf = (cart: LegCart, now: number) =>
  collection(
    'BookedLeg',
    cart.legs.map((leg) => legRecord(cart.trip, leg, now)),
  );

/** What is bought, as it stands in the cart before the travellers have it. */
export const readOrder = (cart: LegCart) => ({
  meta: cartMeta(cart, cart.kind === 'checkin' ? 'CartPNRConfirmation' : 'ManageCart'),
  tickets: new Map(selectedTravellers(cart).map((one) => [one.id, ticketChoices(cart, one)])),
});

/** A declined payment of a managed trip is a normal answer that says so. */
export function failedConfirmation(cart: LegCart, now: Date) {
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

/** The journey begins at the counter of another airline, which has to see the papers of someone who wanted to check in. */
const PARTNER_WARNING = { code: '201013', msg: 'Another airline has to see the documents.' };

const needsPartnersCounter = (cart: LegCart): boolean => {
  const leg = cart.legs[0]!;
  return (
    isPartner(firstFlightOf(leg)) && selectedTravellers(cart).some((one) => needsCounter(one, leg))
  );
};

interface Settled {
  order: ReturnType<typeof readOrder>;
  payment: Payment;
  now: Date;
}

/** What the travellers have now, and how it was paid. */
export function confirmation(cart: LegCart, { order, payment, now }: Settled) {
  const moment = now.getTime();
  const shared = {
    ...(payment.summary && { paymentSummary: collection('PaymentSummary', [payment.summary]) }),
    ...transaction(cart, now),
  };
  if (cart.kind === 'manage') {
    return {
      _meta: { class: 'ManageConfirmation' },
      cartConfirmation: confirmedCart(cart, { ...order, now: moment, name: 'ManagedTraveler' }),
      legConfirmation: legsOf(cart, moment),
      offers: [],
      dailyForecasts: [],
      ...shared,
      _warnings: warningsOf([]),
    };
  }
  return {
    _meta: { class: 'CheckInConfirmation' },
    checkedInCart: confirmedCart(cart, { ...order, now: moment, name: 'TicketedTraveler' }),
    checkedInLeg: legRecord(cart.trip, cart.legs[0]!, moment),
    ...shared,
    _warnings: warningsOf(needsPartnersCounter(cart) ? [PARTNER_WARNING] : []),
  };
}
