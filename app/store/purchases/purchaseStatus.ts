import {
  describePurchase,
  type PurchaseNews,
  type PurchaseStatus,
} from '#/models/purchases/purchaseStatus';
import { getMinute } from '#/platform/clock';
import type { SentOrder } from '#/reducers/orders';
import {
  getAllPNRFromTripCollection,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';
import { canBeAsked } from '#/store/orders/orderSelectors';
import { createTimedSelector } from '#/store/trips/createTimedSelector';
import { useTimed } from '#/store/trips/useTimed';

import { findCashPayment } from './cashPayment';

/** What tells of a purchase. */
type PurchaseState = Pick<RootState, 'tripsCollection' | 'profile' | 'orders' | 'cashPayments'>;

const readReservation = (state: PurchaseState, pnrCode: string): PurchaseNews['reservation'] => {
  const pnr = getPNRUIModelByPNRCode(state, pnrCode);
  const listed = state.profile.myTrips.find((trip) => trip.pnrCode === pnrCode);
  const trip = pnr ?? listed;
  if (!trip) return undefined;
  const { hoursToExpire, hoursReadAt } =
    (typeof pnr?.hoursToExpire === 'number' ? pnr : listed) ?? {};
  return {
    status: pnr?.reservationStatus || listed?.pnrStatus || '',
    hoursToExpire,
    hoursReadAt,
    // Worked out only where it counts: cards ask for their trips at every change of the store.
    get isCancelled() {
      return trip.getAllLegs().some((leg) => leg.isCancelled);
    },
  };
};

const PROGRESS = {
  sent: 'being-paid',
  unwatched: 'being-paid',
  open: 'perhaps-charged',
  unresolved: 'unresolved',
  paid: 'paid',
  refused: 'refused',
} as const;

const getProgress = (order: SentOrder) =>
  order.state === 'open' && !canBeAsked(order) ? 'unresolved' : PROGRESS[order.state];

/**
 * What became of the purchase of a trip: paid, held, lapsed and so on. Whoever speaks of its payment, or offers one,
 * asks here: the answer to the order, the reservation and the time tell it only together.
 */
export const getPurchaseStatus = (state: PurchaseState, pnrCode: string): PurchaseStatus => {
  const { orders } = state;
  const payment = orders.findLast(
    ({ isPayment, subject, ...order }) =>
      isPayment && subject === pnrCode && order.state !== 'refused',
  );
  return describePurchase({
    reservation: readReservation(state, pnrCode),
    booked: orders.find((order) => order.flow === 'BOOKING' && order.pnrCode === pnrCode),
    payment: payment && getProgress(payment),
    hasCashReferences: findCashPayment(state, pnrCode) !== undefined,
  });
};

/** The same for every trip on this device, by reservation code. What else changes in the store costs nothing here. */
export const getPurchaseStatuses = createTimedSelector(
  [
    ({ tripsCollection }: PurchaseState) => tripsCollection,
    ({ profile }: PurchaseState) => profile,
    ({ orders }: PurchaseState) => orders,
    ({ cashPayments }: PurchaseState) => cashPayments,
    getMinute,
  ],
  (tripsCollection, profile, orders, cashPayments): Readonly<Record<string, PurchaseStatus>> => {
    const state = { tripsCollection, profile, orders, cashPayments };
    return Object.fromEntries(
      getAllPNRFromTripCollection(state).map(({ pnrCode }) => [
        pnrCode,
        getPurchaseStatus(state, pnrCode),
      ]),
    );
  },
);

/** The same for screens: it is asked again when a minute begins. */
export const usePurchaseStatus = (pnrCode: string): PurchaseStatus =>
  useTimed((state) => getPurchaseStatus(state, pnrCode));

export const isTripPaid = (state: RootState, pnrCode: string): boolean =>
  getPurchaseStatus(state, pnrCode).kind === 'paid';

/**
 * What became of one order: of an upgrade, of a new booking, which may be held, or of a payment for a held trip, which
 * may have been paid elsewhere since.
 */
export const getStatusOfOrder = (state: RootState, order: SentOrder): PurchaseStatus => {
  const { flow, paysHold, pnrCode } = order;
  if (flow === 'BOOKING' && order.state === 'paid') return getPurchaseStatus(state, pnrCode);
  const status: PurchaseStatus = { kind: getProgress(order) };
  if (!paysHold) return status;
  const ofTrip = getPurchaseStatus(state, pnrCode);
  if (ofTrip.kind === 'paid') return ofTrip;
  const tellsMore = ofTrip.kind !== 'held' && ofTrip.kind !== 'unknown';
  return order.state === 'refused' && tellsMore ? ofTrip : status;
};
