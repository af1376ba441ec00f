import type { Trip } from './types';

const lastOrders = new WeakMap<Trip, Promise<unknown>>();

/**
 * Lasts while a bank is asked about an order of the trip, by whichever cart. Who looks the trip up again
 * meanwhile, or orders from a second phone, would else pay twice.
 */
export const whenPaid = async (trip: Trip): Promise<void> => void (await lastOrders.get(trip));

/** Begins an order of the trip once the one before is settled. */
export function inTurn<Answer>(trip: Trip, begin: () => Promise<Answer>): Promise<Answer> {
  const order = whenPaid(trip).then(begin);
  lastOrders.set(
    trip,
    order.catch(() => {}),
  );
  return order;
}
