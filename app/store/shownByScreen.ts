import type { Incident } from '#/services/incidents';
import type { AppDispatch, AsyncAction } from '#/store/asyncActions';

type Which = (incident: Incident) => boolean;

const mark = (action: unknown, dispatch: AppDispatch, isShown: Which): unknown => {
  if (typeof action === 'function') {
    return (_dispatch: AppDispatch, getState: unknown) =>
      action(shownByScreen(dispatch, isShown), getState);
  }
  const { type } = action as Pick<AsyncAction, 'type'> | { type: string };
  // A plain action cannot fail, and a copy of it would lack what it hides from logs.
  return typeof type === 'string'
    ? action
    : {
        ...(action as AsyncAction),
        failureShownBy: (incident: Incident) => (isShown(incident) ? 'screen' : 'overlay'),
      };
};

/** The same dispatch for a screen that tells of a failure by itself, or of some: the overlay stays away. */
export const shownByScreen = (dispatch: AppDispatch, isShown: Which = () => true): AppDispatch =>
  ((action: never) => dispatch(mark(action, dispatch, isShown) as never)) as AppDispatch;
