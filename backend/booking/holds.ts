import { DAY, HOUR } from '../network/clock';
import { SALE_ENDS_BEFORE_DEPARTURE } from '../sales/onSale';
import { Refusal } from '../server/answers';
import type { BookingCart } from './bookingCart';

export const CASH_LIMIT = DAY;
export const RETRY_LIMIT = DAY / 2;
/** In less nobody gets to a shop or finds another card. */
const SHORTEST_HOLD = HOUR;

export const lockTime = ({ store }: BookingCart): number => (store === 'us' ? 3 : 2) * DAY;

/** The end of a time to pay. Nobody pays for a flight that is no longer on sale. */
export const endOfHold = ({ legs }: Pick<BookingCart, 'legs'>, now: Date, time: number): number =>
  Math.min(
    now.getTime() + time,
    ...legs.map(({ flights }) => flights[0]!.departsAt - SALE_ENDS_BEFORE_DEPARTURE),
  );

/** Whether there is time to pay for the flights later: in a shop, or with another card. */
export const canBePaidLater = (cart: Pick<BookingCart, 'legs'>, now: Date): boolean =>
  endOfHold(cart, now, DAY) >= now.getTime() + SHORTEST_HOLD;

export const tooLateForCash = () =>
  new Refusal(409, 'CASH_TOO_LATE', 'The flight leaves too soon to be paid in a shop.', 'FIX');
