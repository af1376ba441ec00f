import { randomUUID } from 'node:crypto';
import { HOUR } from '../network/clock';
import { ApiError } from '../server/responses';
import type { SeatInventory } from '../trips/seatInventory';
import { CART_LIFETIME } from '../trips/tripRepository';
import { type BookingCart, ONE_ADULT, createTravelersFromCode } from './bookingCart';
import { FareInventory } from './fareInventory';

const PRICE_LIFETIME_MS = HOUR;

export class BookingCartRepository {
  readonly fareInventory: FareInventory;
  private readonly carts = new Map<string, BookingCart>();

  constructor(
    private readonly now: () => Date,
    seats: SeatInventory,
  ) {
    this.fareInventory = new FareInventory((flight) => seats.countFreePremiumSeats(flight));
  }

  createCart(store: string): BookingCart {
    const usedAt = this.now().getTime();
    for (const [id, cart] of this.carts) {
      if (usedAt - cart.usedAt > CART_LIFETIME) this.carts.delete(id);
    }
    const cart: BookingCart = {
      id: randomUUID(),
      store,
      pricedAt: usedAt,
      usedAt,
      travelersCode: ONE_ADULT,
      travelers: createTravelersFromCode(ONE_ADULT),
      legs: [],
      coupon: '',
      isFareLocked: false,
      fingerprintSessionId: null,
      isUpsellAnswered: false,
      warnings: [],
      countSeats: (journey, fareType) => this.fareInventory.getAvailableSeats(1, journey, fareType),
    };
    this.carts.set(cart.id, cart);
    return cart;
  }

  getCart(id: string | null): BookingCart {
    const usedAt = this.now().getTime();
    const cart = this.carts.get(id ?? '');
    if (!cart || usedAt - cart.usedAt > CART_LIFETIME) {
      throw new ApiError(404, '11330204', 'The booking has expired. Start a new one.', 'ABORT');
    }
    cart.usedAt = usedAt;
    if (!cart.order && usedAt - cart.pricedAt > PRICE_LIFETIME_MS) cart.pricedAt = usedAt;
    return cart;
  }

  getEditableCart(id: string | null): BookingCart {
    const cart = this.getCart(id);
    if (!cart.order) return cart;
    throw new ApiError(409, 'CART_PAID', 'This booking is being paid, or was paid.', 'ABORT');
  }
}
