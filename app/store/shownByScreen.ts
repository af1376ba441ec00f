import type { AppDispatch, AsyncAction } from '#/store/asyncActions';

const mark = (action: unknown, dispatch: AppDispatch): unknown => {
  if (typeof action === 'function') {
    return (_dispatch: AppDispatch, getState: unknown) => action(shownByScreen(dispatch), getState);
  }
  const { type } = action as Pick<AsyncAction, 'type'> | { type: string };
  // A plain action cannot fail, and a copy of it would lack what it hides from logs.
  return typeof type === 'string'
    ? action
    : { ...(action as AsyncAction), failureShownBy: 'screen' };
};

/** The same dispatch for a screen that tells of a failure by itself: the overlay stays away. */
export const shownByScreen = (dispatch: AppDispatch): AppDispatch =>
  ((action: never) => dispatch(mark(action, dispatch) as never)) as AppDispatch;
