import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getDeviceTime } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';
import { isPossiblyPaid } from '#/store/orders/isPossiblyPaid';

export type BookingStatus =
  /** There is none to go on with. */
  | 'none'
  /** The app was closed in its middle: the airline has its cart, which is yet to be read. */
  | 'kept'
  | 'open'
  /** The airline has its cart no longer: what that held is still to be chosen again in a new one. */
  | 'expired'
  /** Its cart was ordered, and nothing says that this was refused. */
  | 'ordered';

type WithBooking = Pick<RootState, 'booking'>;

/** The airline keeps a cart for this long after its last change. */
const EXPIRED_SESSION_TIMEOUT = 20 * 60_000;

const getExpiry = (lastUpdate: number): number => lastUpdate + EXPIRED_SESSION_TIMEOUT;

const isAhead = (moment = 0): boolean => getDeviceTime() < moment;

/** Until when the airline has the cart that was opened last, in milliseconds. */
export const getCartExpiry = ({
  booking: { bookingShoppingCart: cart, shoppingCartLastUpdate: lastUpdate },
}: WithBooking): number | undefined =>
  cart && lastUpdate !== null ? getExpiry(lastUpdate) : undefined;

/** The cart that the airline has for the booking: after an expired one this is the new one, also while it is empty. */
export const getActiveBookingCart = (state: WithBooking): BookingShoppingCartUIModel | null =>
  isAhead(getCartExpiry(state)) ? state.booking.bookingShoppingCart : null;

/** What was chosen, also before a new cart holds it. */
export const getCartWithSelection = ({ booking }: WithBooking): BookingShoppingCartUIModel | null =>
  booking.expiredCart ?? booking.bookingShoppingCart;

/** Which cart the booking has, also before it is read again after a restart. */
export const getBookingCartId = ({
  booking: { bookingShoppingCart, earlierCart },
}: WithBooking): string | null =>
  (bookingShoppingCart ? bookingShoppingCart.getCartId() : earlierCart?.cartId) ?? null;

/** How far the new booking has come. Whoever goes on with it, or begins another one, asks here. */
export const getBookingStatus = (state: Pick<RootState, 'booking' | 'orders'>): BookingStatus => {
  const { earlierCart, expiredCart } = state.booking;
  if (isPossiblyPaid(state, { id: getBookingCartId(state) })) return 'ordered';
  if (expiredCart) return 'expired';
  const end = getCartExpiry(state);
  if (end !== undefined) return isAhead(end) ? 'open' : 'expired';
  return earlierCart && isAhead(getExpiry(earlierCart.lastUpdate)) ? 'kept' : 'none';
};

/** Whether the next search for the same trip takes the booking up, with its cart or in a new one. */
export const hasBookingInProgress = (state: Pick<RootState, 'booking' | 'orders'>): boolean =>
  ['kept', 'open', 'expired'].includes(getBookingStatus(state));

/** Who flies stays known while their booking can be gone on with, and once that was left for as long as a cart is kept. */
export const shouldKeepTravelers = (state: Pick<RootState, 'booking' | 'orders'>): boolean =>
  hasBookingInProgress(state) || isAhead(getExpiry(state.booking.shoppingCartLastUpdate ?? 0));
