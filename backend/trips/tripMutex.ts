import type { Trip } from './types';

const pendingOrders = new WeakMap<Trip, Promise<unknown>>();

/**
 * Resolves once the trip's latest order has succeeded or failed. Wait for it before reading or
 * changing the trip: otherwise a second phone could pay for the same items.
 */
export const waitForPendingOrder = async (trip: Trip): Promise<void> =>
  void (await pendingOrders.get(trip));

export function runExclusive<Answer>(trip: Trip, begin: () => Promise<Answer>): Promise<Answer> {
  const order = waitForPendingOrder(trip).then(begin);
  pendingOrders.set(
    trip,
    order.catch(() => {}),
  );
  return order;
}
