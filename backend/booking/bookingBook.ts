import { randomUUID } from 'node:crypto';
import { HOUR } from '../network/clock';
import { Refusal } from '../server/answers';
import type { SeatBook } from '../trips/seatBook';
import { CART_LIFETIME } from '../trips/tripBook';
import { type BookingCart, ONE_ADULT, travellersOf } from './bookingCart';
import { FareStock } from './fareStock';

/** Whoever goes on with a cart for longer is told the prices of the day anew. */
const PRICES_LAST = HOUR;

/** The carts of new bookings. */
export class BookingBook {
  readonly stock: FareStock;
  private readonly carts = new Map<string, BookingCart>();

  constructor(
    private readonly now: () => Date,
    seats: SeatBook,
  ) {
    this.stock = new FareStock((flight) => seats.countSeatsInFront(flight));
  }

  open(store: string): BookingCart {
    const usedAt = this.now().getTime();
    for (const [id, cart] of this.carts) {
      if (usedAt - cart.usedAt > CART_LIFETIME) this.carts.delete(id);
    }
    const cart: BookingCart = {
      id: randomUUID(),
      store,
      pricedAt: usedAt,
      usedAt,
      travellersCode: ONE_ADULT,
      travellers: travellersOf(ONE_ADULT),
      legs: [],
      coupon: '',
      isFareLocked: false,
      fingerprintSessionId: null,
      isUpsellAnswered: false,
      warnings: [],
      countSeats: (journey, fareType) => this.stock.seatsFor(1, journey, fareType),
    };
    this.carts.set(cart.id, cart);
    return cart;
  }

  cart(id: string | null): BookingCart {
    const usedAt = this.now().getTime();
    const cart = this.carts.get(id ?? '');
    if (!cart || usedAt - cart.usedAt > CART_LIFETIME) {
      throw new Refusal(404, '11330204', 'The booking has expired. Start a new one.', 'ABORT');
    }
    cart.usedAt = usedAt;
    if (!cart.order && usedAt - cart.pricedAt > PRICES_LAST) cart.pricedAt = usedAt;
    return cart;
  }

  /** What is being paid, or was paid, stays as it is. */
  cartToChange(id: string | null): BookingCart {
    const cart = this.cart(id);
    if (!cart.order) return cart;
    throw new Refusal(409, 'CART_PAID', 'This booking is being paid, or was paid.', 'ABORT');
  }
}
