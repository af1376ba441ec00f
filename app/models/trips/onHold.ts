import type { BaseModel } from '#/models/base/BaseModel';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import {
  type CashPayment,
  RemotePaymentSummaryUIModel,
  toCashPayment,
} from '#/models/booking/paymentSummary';
import type { PaymentSummaryRecord } from '#/models/cart/paymentSummaries';
import { now } from '#/platform/clock';

/**
 * Only holds, "ON_HOLD" and "ON_HOLD_FARELOCK", are unpaid. Servers have many other statuses for a
 * paid reservation, such as "PAID", "OPEN" or "TICKETED".
 */
export const isPaidPNR = (status: string | null | undefined): boolean =>
  !status?.startsWith('ON_HOLD');

/** True if the reservation is over. Its status doesn't tell then whether it was ever paid for. */
export const hasReservationEnded = (status: string | null | undefined): boolean =>
  /^(CANCEL|EXPIRED|VOID)/.test(status ?? '');

/** True if the airline says that the reservation is paid. A missing status doesn't say so. */
export const isPaymentConfirmed = (status: string | null | undefined): boolean =>
  Boolean(status) && isPaidPNR(status) && !hasReservationEnded(status);

const HOUR = 60 * 60 * 1000;

export interface Hold {
  hoursToExpire?: number | null;
  hoursReadAt?: number;
  /** Set if the customer has chosen to pay in a shop, also after the payment. */
  cashPayment?: CashPayment;
}

export const HOLD_FIELDS = [
  'hoursToExpire',
  'hoursReadAt',
  'cashPayment',
] as const satisfies readonly (keyof Hold)[];

export const pickHold = (reservation: Hold): Hold =>
  Object.fromEntries(HOLD_FIELDS.map((name) => [name, reservation[name]]));

/** Stands for a trip that the server no longer has, so it cannot be paid any more. */
export const EXPIRED_HOLD_HOURS = -1;

/** Only the server knows this, because the customer may have paid in time. */
export const isHoldExpired = ({ hoursToExpire }: Hold): boolean => (hoursToExpire ?? 0) < 0;

export const readHold = (reservation: BaseModel): Hold => {
  const hoursToExpire = reservation.get<number>('hoursToExpire');
  const shopPayment = reservation
    .record('shopPayment')
    ?.toRavlinJson<PaymentSummaryRecord & { paymentAmount?: CurrencyValue }>();
  return {
    ...(typeof hoursToExpire === 'number' && { hoursToExpire, hoursReadAt: now().getTime() }),
    ...(shopPayment && {
      cashPayment: toCashPayment(
        new RemotePaymentSummaryUIModel(shopPayment),
        shopPayment.paymentAmount,
      ),
    }),
  };
};

interface HoldExpiry {
  until: number;
  /**
   * True if the server sent whole hours. They are rounded down, so the hold can end up to an hour
   * before `until`.
   */
  isRounded?: boolean;
}

export const getHoldExpiry = ({ hoursToExpire, hoursReadAt }: Hold): HoldExpiry | undefined => {
  if (typeof hoursToExpire !== 'number') return undefined;
  const isRounded = Number.isInteger(hoursToExpire);
  const hours = hoursToExpire + (isRounded ? 1 : 0);
  return { until: (hoursReadAt ?? now().getTime()) + hours * HOUR, isRounded };
};
