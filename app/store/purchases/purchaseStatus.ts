import type { CashPayment } from '#/models/booking/paymentSummary';
import {
  derivePurchaseStatus,
  type PurchaseInfo,
  type PurchaseStatus,
} from '#/models/purchases/purchaseStatus';
import { hasReservationEnded, isPaymentConfirmed } from '#/models/trips/onHold';
import { getMinute, now } from '#/platform/clock';
import type { SentOrder } from '#/models/purchases/order';
import type { RootState } from '#/store/asyncActions';
import { createTimeAwareSelector } from '#/store/trips/createTimeAwareSelector';
import {
  getAllPNRFromTripCollection,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

type PurchaseState = Pick<RootState, 'tripsCollection' | 'profile' | 'orders' | 'cashPayments'>;

/**
 * Returns how to pay for a trip in a shop. After a new booking this is known before the trip is
 * loaded.
 */
export const findCashPayment = (
  state: Pick<RootState, 'tripsCollection' | 'cashPayments'>,
  pnrCode: string,
): CashPayment | undefined =>
  getPNRUIModelByPNRCode(state, pnrCode)?.cashPayment ??
  state.cashPayments.find((payment) => payment.pnrCode === pnrCode);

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
  const status = pnr?.reservationStatus || listed?.pnrStatus || '';
  // Only the member's list of trips always distinguishes a locked fare from other holds.
  const isFareLocked = status === 'ON_HOLD' && listed?.pnrStatus === 'ON_HOLD_FARELOCK';
  return {
    status: isFareLocked ? 'ON_HOLD_FARELOCK' : status,
    hoursToExpire,
    hoursReadAt,
    // A getter, because trip cards call this whenever the store changes.
    get isCanceled() {
      return trip.getAllLegs().some((leg) => leg.isCanceled);
    },
  };
};

const DAY_MS = 24 * 60 * 60_000;

/** The user should call if the airline couldn't be reached for a whole day. */
const getOrderStatus = ({ state, sentAt }: SentOrder) => {
  if (state !== 'sent' && state !== 'open') return state;
  return now().getTime() - sentAt > DAY_MS ? 'unresolved' : 'being-paid';
};

/**
 * Returns the status of the purchase of a trip. Use it wherever the app shows or offers a payment:
 * it combines the order, the reservation, and the time.
 */
export const getPurchaseStatus = (state: PurchaseState, pnrCode: string): PurchaseStatus => {
  const { orders } = state;
  const payment = orders.findLast(
    (order) => order.isPayment && order.subject === pnrCode && order.state !== 'refused',
  );
  return derivePurchaseStatus({
    reservation: getReservationDetails(state, pnrCode),
    booked: orders.find((order) => order.flow === 'BOOKING' && order.pnrCode === pnrCode),
    payment: payment && getOrderStatus(payment),
    hasCashReferences: findCashPayment(state, pnrCode) !== undefined,
  });
};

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

export const usePurchaseStatus = (pnrCode: string): PurchaseStatus =>
  useTimeAwareSelector((state) => getPurchaseStatus(state, pnrCode));

export const isTripPaid = (state: RootState, pnrCode: string): boolean =>
  getPurchaseStatus(state, pnrCode).kind === 'paid';

/** Payments that have arrived from a shop, and that the user does not know about yet. */
export const getReceivedCashPayments = (state: RootState) =>
  state.cashPayments.filter(
    ({ pnrCode }) =>
      isPaymentConfirmed(getReservationDetails(state, pnrCode)?.status) &&
      !state.orders.some((order) => order.pnrCode === pnrCode),
  );

/**
 * Returns the result of one order. A new booking may be held, and a hold may have been paid for
 * elsewhere since.
 */
export const getOrderPurchaseStatus = (state: RootState, order: SentOrder): PurchaseStatus => {
  const { flow, paysHold, pnrCode } = order;
  if (flow === 'BOOKING' && order.state === 'paid') return getPurchaseStatus(state, pnrCode);
  const status: PurchaseStatus = { kind: getOrderStatus(order) };
  if (!paysHold) return status;
  const tripStatus = getPurchaseStatus(state, pnrCode);
  const hasEnded = hasReservationEnded(getReservationDetails(state, pnrCode)?.status);
  if (tripStatus.kind === 'paid') return hasEnded ? status : tripStatus;
  const isMoreSpecific = tripStatus.kind !== 'held' && tripStatus.kind !== 'unknown';
  return order.state === 'refused' && isMoreSpecific ? tripStatus : status;
};
