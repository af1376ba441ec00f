import type { BaseTraveler } from './BaseTraveler';

/** What points pay of an order. The airline's answer tells nothing of them. */
export interface OrderPoints {
  total: number;
  /** The flights on which somebody has a seat for points, by the traveller's id. */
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
    cart.getTravelerArray().map((one) => [one.id ?? '', getSeatsPaidWithPoints(one)]),
  ),
});
