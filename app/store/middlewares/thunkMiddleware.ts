import type { AppMiddleware, AppThunk } from '#/store/asyncActions';

export const thunkMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? (action as AppThunk<unknown>)(dispatch, getState) : next(action);
