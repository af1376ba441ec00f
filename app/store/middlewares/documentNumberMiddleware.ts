import { toSafeJson } from '#/services/safeJson';
import type { AppMiddleware } from '#/store/asyncActions';

function withoutSecrets(this: object): unknown {
  return JSON.parse(toSafeJson({ ...this }));
}

/**
 * Trips and carts contain passport and visa numbers. Reducers can read them in the action, but JSON
 * of the action, as logs and reports write it, leaves them out.
 */
export const documentNumberMiddleware: AppMiddleware = () => (next) => (action) =>
  next(
    Object.isExtensible(action)
      ? Object.defineProperty(action as object, 'toJSON', { value: withoutSecrets })
      : action,
  );
