import type { RootState } from '#/store/asyncActions';

/**
 * True if the cart was ordered and the order wasn't refused. This selector has its own file because
 * the first screen uses it, and the other order selectors import all trip models.
 */
export const isPossiblyPaid = (
  { orders }: Pick<RootState, 'orders'>,
  { id }: { id: string | null },
): boolean => orders.some(({ cartId, state }) => cartId === id && state !== 'refused');
