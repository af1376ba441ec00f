import type { AppMiddleware, AppThunk } from '#/store/asyncActions';

/** A function that is dispatched is called with the store; what it answers is dispatch's answer. */
export const thunkMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? (action as AppThunk<unknown>)(dispatch, getState) : next(action);
