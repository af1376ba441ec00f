import type { PlainAction } from '#/reducers/createReducer';
import { toSafeJson } from '#/services/safeJson';
import type { AppMiddleware } from '#/store/asyncActions';

export const actionLogger: AppMiddleware = () => (next) => (action) => {
  console.groupCollapsed((action as PlainAction).type);
  console.log(toSafeJson(action));
  console.groupEnd();
  return next(action);
};
