import type { BaseModel } from '#/models/base/BaseModel';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import {
  type CashPayment,
  RemotePaymentSummaryUIModel,
  toCashPayment,
} from '#/models/booking/paymentSummary';
import type { PaymentSummaryRecord } from '#/models/cart/paymentSummaries';
import { now } from '#/platform/clock';

/** Whether a booking of this status is paid. One without a status is. */
export const isPaidPNR = (status: string | null | undefined): boolean =>
  !status || status === 'PAID';

/** Look-ups tell of a paid booking what can still be done with it; the app goes by what is paid. */
export const normalizeReservationStatus = (told?: string): string | undefined =>
  told === 'OPEN' || told === 'CLOSED' || told === 'REDIRECT_TO_CHECKIN' ? 'PAID' : told;

const HOUR = 60 * 60 * 1000;

/** How long the airline holds a booking that is not paid, and when it said so. */
export interface Hold {
  hoursToExpire?: number | null;
  hoursReadAt?: number;
  /** Where it is to be paid in a shop, or was. */
  cashPayment?: CashPayment;
}

/** All that is told of a hold, wherever a reservation is handed on. */
export const HOLD_FIELDS = [
  'hoursToExpire',
  'hoursReadAt',
  'cashPayment',
] as const satisfies readonly (keyof Hold)[];

export const pickHold = (reservation: Hold): Hold =>
  Object.fromEntries(HOLD_FIELDS.map((name) => [name, reservation[name]]));

/** What the airline is taken to say of a trip that it has no longer: nobody can pay it. */
export const EXPIRED_HOLD_HOURS = -1;

/** Whether the airline has said so. The clock alone does not tell: somebody may have paid in time. */
export const isHoldExpired = ({ hoursToExpire }: Hold): boolean => (hoursToExpire ?? 0) < 0;

export const readHold = (reservation: BaseModel): Hold => {
  const hoursToExpire = reservation.get<number>('hoursToExpire');
  const inShop = reservation
    .record('shopPayment')
    ?.toRavlinJson<PaymentSummaryRecord & { paymentAmount?: CurrencyValue }>();
  return {
    ...(typeof hoursToExpire === 'number' && { hoursToExpire, hoursReadAt: now().getTime() }),
    ...(inShop && {
      cashPayment: toCashPayment(new RemotePaymentSummaryUIModel(inShop), inShop.paymentAmount),
    }),
  };
};

interface HoldExpiry {
  /** When the time is certainly over, in milliseconds. */
  until: number;
  /** The airline has told whole hours, rounded down: it may be over up to an hour earlier. */
  isRounded?: boolean;
}

export const getHoldExpiry = ({ hoursToExpire, hoursReadAt }: Hold): HoldExpiry | undefined => {
  if (typeof hoursToExpire !== 'number') return undefined;
  const isRounded = Number.isInteger(hoursToExpire);
  const hours = hoursToExpire + (isRounded ? 1 : 0);
  return { until: (hoursReadAt ?? now().getTime()) + hours * HOUR, isRounded };
};
