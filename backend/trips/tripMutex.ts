import type { Trip } from './types';

const pendingOrders = new WeakMap<Trip, Promise<unknown>>();

/**
 * Lasts while a bank is asked about an order of the trip, by whichever cart. Who looks the trip up again
 * meanwhile, or orders from a second phone, would else pay twice.
 */
export const waitForPendingOrder = async (trip: Trip): Promise<void> =>
  void (await pendingOrders.get(trip));

/** Begins an order of the trip once the one before is settled. */
export function runExclusive<Answer>(trip: Trip, begin: () => Promise<Answer>): Promise<Answer> {
  const order = waitForPendingOrder(trip).then(begin);
  pendingOrders.set(
    trip,
    order.catch(() => {}),
  );
  return order;
}
