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

export interface PaidBooking {
  pnrCode: string;
  /** Last name of an adult. The trip can be opened with this name and the reservation code. */
  lastName: string;
  transactionId: string;
  /** The cart as it was ordered. Its total includes the fee for a cash payment. */
  cart: BookingShoppingCartUIModel;
  confirmation: BookingConfirmationUIModel;
  hold?: BookedHold;
  offerCodes: readonly string[];
}

export const readPaidBooking = (purchase: BookingPurchase): PaidBooking | null => {
  const order = new BaseModel(purchase);
  const cart = order.record('cart');
  const pnrCode = order.get<string>('pnr');
  if (!cart || !pnrCode) return null;
  const travelers = cart.items('travelerInfo');
  const adult = travelers.find((traveler) => traveler.get('paxType') === 'ADULT') ?? travelers[0];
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

/** `things` contains the key of each traveler, see `getTravelerKey`. */
interface OrderWithTravelers {
  things?: readonly string[];
}

export const getTravelerKey = (traveler: BookingTravelerUIModel): string =>
  createItemKey(foldName(traveler.getTravelerName()), traveler.dateOfBirth ?? '');

const getTravelerKeys = (cart: BookingShoppingCartUIModel): string[] =>
  (cart.getTravelersCollection() ?? []).map(getTravelerKey);

/**
 * True if a traveler of the cart may be on the order, or if the order names no travelers. The same
 * name or the same date of birth is enough, because the user may have corrected the other one
 * since.
 */
export const mayShareTravelers = (
  { things: orderedKeys = [] }: OrderWithTravelers,
  cart: BookingShoppingCartUIModel,
): boolean => {
  const isSameTraveler = (a: string) => (b: string) =>
    getItemName(a) === getItemName(b) || getItemSuffix(a) === getItemSuffix(b);
  return (
    orderedKeys.length === 0 ||
    getTravelerKeys(cart).some((key) => orderedKeys.some(isSameTraveler(key)))
  );
};
