import { toSafeJson } from '#/services/safeJson';
import type { AppMiddleware } from '#/store/asyncActions';

function withoutSecrets(this: object): unknown {
  return JSON.parse(toSafeJson({ ...this }));
}

/**
 * Trips and carts hold the numbers of passports and visas. Reducers read them in the action; whoever
 * writes an action down, as logs and reports do, gets it without them.
 */
export const documentNumberMiddleware: AppMiddleware = () => (next) => (action) =>
  next(
    Object.isExtensible(action)
      ? Object.defineProperty(action as object, 'toJSON', { value: withoutSecrets })
      : action,
  );
