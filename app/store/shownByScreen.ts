import type { AppDispatch, AsyncAction } from '#/store/asyncActions';

const mark = (action: unknown, dispatch: AppDispatch): unknown => {
  if (typeof action === 'function') {
    return (_dispatch: AppDispatch, getState: unknown) => action(shownByScreen(dispatch), getState);
  }
  return { ...(action as AsyncAction), failureShownBy: 'screen' };
};

/** The same dispatch for a screen that tells of a failure by itself: the overlay stays away. */
export const shownByScreen = (dispatch: AppDispatch): AppDispatch =>
  ((action: never) => dispatch(mark(action, dispatch) as never)) as AppDispatch;
