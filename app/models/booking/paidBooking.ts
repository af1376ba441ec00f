import { BaseModel } from '../base/BaseModel';
import type { PaymentMethod } from './BookingPurchaseOrder';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingPurchase } from './PurchaseOrderTransformer';
import {
  type BookingPaymentSummary,
  readPaymentMethod,
  readPaymentSummary,
} from './paymentSummary';
import { ShoppingCartTransformer } from './ShoppingCartTransformer';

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
  const payment = readPaymentSummary(purchase);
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
