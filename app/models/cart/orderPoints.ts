import type { BaseTraveler } from './BaseTraveler';

/** Loyalty points that pay for an order. The API's response does not contain them. */
export interface OrderPoints {
  total: number;
  /** Segment codes of the seats that points pay for, by traveler ID. */
  seats: Readonly<Record<string, readonly string[]>>;
}

export const NO_POINTS: OrderPoints = { total: 0, seats: {} };

export interface OrderedCart {
  getTotalShoppingCartPoints(): number;
  getTravelerArray(): readonly BaseTraveler[];
}

const getSeatsPaidWithPoints = (traveler: BaseTraveler): string[] =>
  traveler
    .getUnpaidSeats()
    .filter((choice) => choice.getUpgradePointsTotal() > 0)
    .map(({ segmentCode = '' }) => segmentCode);

export const getOrderPoints = (cart: OrderedCart): OrderPoints => ({
  total: cart.getTotalShoppingCartPoints(),
  seats: Object.fromEntries(
    cart
      .getTravelerArray()
      .map((traveler) => [traveler.id ?? '', getSeatsPaidWithPoints(traveler)]),
  ),
});
