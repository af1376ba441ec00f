import { BaseModel } from '../base/BaseModel';
import { type BookedHold, readBookedHold } from '../purchases/bookedHold';
import { createItemKey, getItemName, getItemSuffix } from '../purchases/itemKey';
import { foldName } from '../trips/accentFolding';
import type { BookingConfirmationUIModel } from './BookingConfirmationUIModel';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { BookingPurchase } from './PurchaseOrderTransformer';
import { readBookingConfirmation } from './readBookingConfirmation';
import { ShoppingCartTransformer } from './ShoppingCartTransformer';

/** What the airline has answered to the order of a new booking. */
export interface PaidBooking {
  pnrCode: string;
  /** Of an adult who travels: with the code it opens the trip. */
  lastName: string;
  transactionId: string;
  /** Such as it was ordered; its total includes the fee for paying in cash. */
  cart: BookingShoppingCartUIModel;
  /** The tickets, and how they are paid. */
  confirmation: BookingConfirmationUIModel;
  /** Its order has not paid it, but kept its places. */
  hold?: BookedHold;
  /** Codes of the extras that the airline offers now. */
  offerCodes: readonly string[];
}

export const readPaidBooking = (purchase: BookingPurchase): PaidBooking | null => {
  const order = new BaseModel(purchase);
  const cart = order.record('cart');
  const pnrCode = order.get<string>('pnr');
  if (!cart || !pnrCode) return null;
  const travelers = cart.items('travelerInfo');
  const adult = travelers.find((one) => one.get('paxType') === 'ADULT') ?? travelers[0];
  return {
    pnrCode,
    lastName: adult?.get<string>('lastName') ?? '',
    transactionId: order.get<string>('transactionId') ?? '',
    cart: ShoppingCartTransformer.fromAPIModel(cart),
    confirmation: readBookingConfirmation(order),
    hold: readBookedHold(purchase),
    offerCodes: order
      .items('confirmationOffersCollection')
      .map((offer) => offer.get<string>('offerCode') ?? ''),
  };
};

/** The order of a booking, and who flies with it. */
interface OrderWithTravelers {
  things?: readonly string[];
}

/** Somebody who flies, as the order of their booking names them. */
export const getTravelerKey = (traveler: BookingTravelerUIModel): string =>
  createItemKey(foldName(traveler.getTravelerName()), traveler.dateOfBirth ?? '');

const getTravelerKeys = (cart: BookingShoppingCartUIModel): string[] =>
  (cart.getTravelersCollection() ?? []).map(getTravelerKey);

/** Whether all people of a cart fly with an order already. */
export const includesAllTravelers = (
  { things: flying = [] }: OrderWithTravelers,
  cart: BookingShoppingCartUIModel,
): boolean => getTravelerKeys(cart).every((one) => flying.includes(one));

/**
 * Whether somebody of the cart flies with an order already, or nobody can tell. Their name or birth date may have been
 * corrected since.
 */
export const mayShareTravelers = (
  { things: flying = [] }: OrderWithTravelers,
  cart: BookingShoppingCartUIModel,
): boolean => {
  const isSame = (one: string) => (other: string) =>
    getItemName(one) === getItemName(other) || getItemSuffix(one) === getItemSuffix(other);
  return flying.length === 0 || getTravelerKeys(cart).some((one) => flying.some(isSame(one)));
};
