import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getDeviceTime } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';
import { isPossiblyPaid } from '#/store/orders/isPossiblyPaid';

type BookingStatus =
  | 'none'
  /**
   * The app was closed during the booking. The server has the cart, which has yet to be fetched.
   */
  | 'stored'
  | 'open'
  /** The server no longer has the cart. What it contained has to be selected again in a new one. */
  | 'expired'
  /** The cart was ordered, and the order is not known to be rejected. */
  | 'ordered';

type WithBooking = Pick<RootState, 'booking'>;

/** The server deletes a cart this long after its last change, in milliseconds. */
const EXPIRED_SESSION_TIMEOUT = 20 * 60_000;

const getExpiry = (lastUpdate: number): number => lastUpdate + EXPIRED_SESSION_TIMEOUT;

const isInFuture = (moment = 0): boolean => getDeviceTime() < moment;

export const getCartExpiry = ({
  booking: { bookingShoppingCart: cart, shoppingCartLastUpdate: lastUpdate },
}: WithBooking): number | undefined =>
  cart && lastUpdate !== null ? getExpiry(lastUpdate) : undefined;

/**
 * The cart that the server has for the booking. After one has expired, this is the new one, even
 * while that is empty.
 */
export const getActiveBookingCart = (state: WithBooking): BookingShoppingCartUIModel | null =>
  isInFuture(getCartExpiry(state)) ? state.booking.bookingShoppingCart : null;

/** The cart with the user's selection, even if the server's new cart does not contain it yet. */
export const getCartWithSelection = ({ booking }: WithBooking): BookingShoppingCartUIModel | null =>
  booking.expiredCart ?? booking.bookingShoppingCart;

export const getBookingCartId = ({
  booking: { bookingShoppingCart, earlierCart },
}: WithBooking): string | null =>
  (bookingShoppingCart ? bookingShoppingCart.getCartId() : earlierCart?.cartId) ?? null;

export const getBookingStatus = (state: Pick<RootState, 'booking' | 'orders'>): BookingStatus => {
  const { earlierCart, expiredCart } = state.booking;
  if (isPossiblyPaid(state, { id: getBookingCartId(state) })) return 'ordered';
  if (expiredCart) return 'expired';
  const expiry = getCartExpiry(state);
  if (expiry !== undefined) return isInFuture(expiry) ? 'open' : 'expired';
  return earlierCart && isInFuture(getExpiry(earlierCart.lastUpdate)) ? 'stored' : 'none';
};

/**
 * True if the next search for the same trip continues the booking, with its cart or in a new one.
 */
export const hasBookingInProgress = (state: Pick<RootState, 'booking' | 'orders'>): boolean =>
  ['stored', 'open', 'expired'].includes(getBookingStatus(state));

/**
 * True while the booking can be continued. After the user has left it, the travelers stay for as
 * long as the server would keep a cart.
 */
export const shouldKeepTravelers = (state: Pick<RootState, 'booking' | 'orders'>): boolean =>
  hasBookingInProgress(state) || isInFuture(getExpiry(state.booking.shoppingCartLastUpdate ?? 0));
