import {
  derivePurchaseStatus,
  type PurchaseInfo,
  type PurchaseStatus,
} from '#/models/purchases/purchaseStatus';
import { getMinute, now } from '#/platform/clock';
import type { SentOrder } from '#/reducers/orders';
import {
  getAllPNRFromTripCollection,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';
import { createTimeAwareSelector } from '#/store/trips/createTimeAwareSelector';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

import { findCashPayment } from './cashPayment';

/** What tells of a purchase. */
type PurchaseState = Pick<RootState, 'tripsCollection' | 'profile' | 'orders' | 'cashPayments'>;

const getReservationDetails = (
  state: PurchaseState,
  pnrCode: string,
): PurchaseInfo['reservation'] => {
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
    get isCanceled() {
      return trip.getAllLegs().some((leg) => leg.isCanceled);
    },
  };
};

const STATUS_BY_ORDER_STATE = {
  sent: 'being-paid',
  open: 'being-paid',
  unresolved: 'unresolved',
  paid: 'paid',
  refused: 'refused',
} as const;

const DAY_MS = 24 * 60 * 60_000;

/** The user should call if the airline couldn't be reached for a whole day. */
const getOrderStatus = ({ state, sentAt }: SentOrder) =>
  state === 'open' && now().getTime() - sentAt > DAY_MS
    ? 'unresolved'
    : STATUS_BY_ORDER_STATE[state];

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
  return derivePurchaseStatus({
    reservation: getReservationDetails(state, pnrCode),
    booked: orders.find((order) => order.flow === 'BOOKING' && order.pnrCode === pnrCode),
    payment: payment && getOrderStatus(payment),
    hasCashReferences: findCashPayment(state, pnrCode) !== undefined,
  });
};

/** The same for every trip on this device, by reservation code. What else changes in the store costs nothing here. */
export const getPurchaseStatuses = createTimeAwareSelector(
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
  useTimeAwareSelector((state) => getPurchaseStatus(state, pnrCode));

export const isTripPaid = (state: RootState, pnrCode: string): boolean =>
  getPurchaseStatus(state, pnrCode).kind === 'paid';

/** Payments in a shop that have arrived. The user hasn't read that yet. */
export const getReceivedCashPayments = (state: RootState) =>
  state.cashPayments.filter(
    ({ pnrCode }) =>
      isTripPaid(state, pnrCode) && !state.orders.some((order) => order.pnrCode === pnrCode),
  );

/**
 * What became of one order: of an upgrade, of a new booking, which may be held, or of a payment for a held trip, which
 * may have been paid elsewhere since.
 */
export const getOrderPurchaseStatus = (state: RootState, order: SentOrder): PurchaseStatus => {
  const { flow, paysHold, pnrCode } = order;
  if (flow === 'BOOKING' && order.state === 'paid') return getPurchaseStatus(state, pnrCode);
  const status: PurchaseStatus = { kind: getOrderStatus(order) };
  if (!paysHold) return status;
  const ofTrip = getPurchaseStatus(state, pnrCode);
  if (ofTrip.kind === 'paid') return ofTrip;
  const tellsMore = ofTrip.kind !== 'held' && ofTrip.kind !== 'unknown';
  return order.state === 'refused' && tellsMore ? ofTrip : status;
};
