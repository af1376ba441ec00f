import type { RootState } from '#/store/asyncActions';

/**
 * Whether the cart was ordered, and nothing says that this was refused. The first screen asks it too: it stands apart from
 * the other selectors of orders, which need all models of trips.
 */
export const isPossiblyPaid = (
  { orders }: Pick<RootState, 'orders'>,
  { id }: { id: string | null },
): boolean => orders.some(({ cartId, state }) => cartId === id && state !== 'refused');
