import { BaseModel } from '../base/BaseModel';
import { PAYMENT_SUMMARY_CLASSES } from '../cart/paymentClasses';
import type { PaymentMethod } from './BookingPurchaseOrder';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingPurchase } from './PurchaseOrderTransformer';
import { ShoppingCartTransformer } from './ShoppingCartTransformer';

interface CashReference {
  /** The shops that take it, separated by commas. */
  establishments: string;
  referenceNumber: string;
}

/** How a booking was paid, or is to be paid. */
interface BookingPaymentSummary {
  _meta?: { class?: string };
  cardType?: string;
  maskedCcNumber?: string;
  /** Of a gift card. */
  maskedCardCode?: string;
  installments?: { numberOfMonths?: number };
  paymentAmount?: { total?: number; currencyCode?: string };
  /** Of a payment in cash. */
  expirationDate?: string;
  referenceNumbers?: readonly CashReference[];
}

/** What the airline has answered to the order of a new booking. */
export interface PaidBooking {
  pnrCode: string;
  /** Of an adult who travels: with the code it opens the trip. */
  lastName: string;
  transactionId: string;
  /** Such as it was ordered; its total includes the fee of the way to pay. */
  cart: BookingShoppingCartUIModel;
  /** Nothing for the ways to pay that no screen tells apart. */
  method?: PaymentMethod;
  payment?: BookingPaymentSummary;
  /** In the order of the travellers. */
  ticketNumbers: readonly string[];
  /** Until when its places are kept, where something is still to be paid. */
  payUntil?: string;
  /** Codes of the extras that the airline offers now. */
  offerCodes: readonly string[];
}

const METHODS: Readonly<Record<string, PaymentMethod | undefined>> = {
  [PAYMENT_SUMMARY_CLASSES.REMOTE]: 'CASH',
  [PAYMENT_SUMMARY_CLASSES.CREDIT_CARD]: 'CARD',
  [PAYMENT_SUMMARY_CLASSES.UATP]: 'UATP',
};

/** Only the first payment counts. */
export const readPaymentMethod = (purchase?: BookingPurchase): PaymentMethod | undefined => {
  const payments = new BaseModel(purchase?.paymentSummary);
  if (payments.className() === PAYMENT_SUMMARY_CLASSES.FAILED) return 'FAILED';
  return METHODS[payments.collection()?.[0]?.className() ?? ''];
};

/** What somebody needs who pays a booking in a shop. */
export interface CashPayment {
  pnrCode: string;
  payUntil: string;
  total: number;
  currencyCode: string;
  references: readonly { shops: string; number: string }[];
}

/** Nothing for a booking that is paid otherwise. */
export const readCashPayment = (purchase: BookingPurchase): CashPayment | undefined => {
  const booking = readPaidBooking(purchase);
  if (booking?.method !== 'CASH') return undefined;
  const { paymentAmount, referenceNumbers = [] } = booking.payment ?? {};
  return {
    pnrCode: booking.pnrCode,
    payUntil: booking.payUntil ?? '',
    total: paymentAmount?.total ?? 0,
    currencyCode: paymentAmount?.currencyCode ?? '',
    references: referenceNumbers.map(({ establishments, referenceNumber }) => ({
      shops: establishments,
      number: referenceNumber.trim(),
    })),
  };
};

/** After a refused payment the airline keeps the places for so long. */
const HOURS_TO_TRY_AGAIN = 12;

const getPayUntil = (
  order: BaseModel,
  method?: PaymentMethod,
  payment?: BookingPaymentSummary,
): string | undefined => {
  if (method === 'CASH') return payment?.expirationDate;
  if (method !== 'FAILED') return order.get<string>('fareLockDateExpired');
  const refusedAt = Date.parse(order.get<string>('transactionTime') ?? '');
  return Number.isNaN(refusedAt)
    ? undefined
    : new Date(refusedAt + HOURS_TO_TRY_AGAIN * 3_600_000).toISOString();
};

export const readPaidBooking = (purchase: BookingPurchase): PaidBooking | null => {
  const order = new BaseModel(purchase);
  const cart = order.record('cart');
  const pnrCode = order.get<string>('pnr');
  if (!cart || !pnrCode) return null;
  const method = readPaymentMethod(purchase);
  const payment = order.items('paymentSummary')[0]?.toRavlinJson<BookingPaymentSummary>();
  const travelers = cart.items('travelerInfo');
  const adult = travelers.find((one) => one.get('paxType') === 'ADULT') ?? travelers[0];
  return {
    pnrCode,
    lastName: adult?.get<string>('lastName') ?? '',
    transactionId: order.get<string>('transactionId') ?? '',
    cart: ShoppingCartTransformer.fromAPIModel(cart),
    method,
    payment,
    ticketNumbers: travelers.map((traveler) => traveler.get<string>('ticketNumber') ?? ''),
    payUntil: getPayUntil(order, method, payment),
    offerCodes: order
      .items('confirmationOffersCollection')
      .map((offer) => offer.get<string>('offerCode') ?? ''),
  };
};
