import type { Incident } from '#/services/incidents';
import type {
  AppDispatch,
  AsyncAction,
  DispatchableAsyncAction,
  FailureDisplay,
  RootState,
} from '#/store/asyncActions';
import { isRequest, interceptDispatch } from '#/store/interceptDispatch';

type IsShown = (incident: Incident) => boolean;

/** The same request, but the overlay stays away from the failures that `isShown` names. */
export const suppressOverlayForRequest = <Request extends DispatchableAsyncAction>(
  request: Request,
  isShown: IsShown,
): Request => {
  const { failureShownBy: usual = 'overlay' } = request as Pick<AsyncAction, 'failureShownBy'>;
  const failureShownBy = (incident: Incident, state: RootState): FailureDisplay => {
    if (isShown(incident)) return 'screen';
    return typeof usual === 'string' ? usual : usual(incident, state);
  };
  return { ...request, failureShownBy };
};

/** The same dispatch for a screen that tells of a failure by itself, or of some: the overlay stays away. */
export const suppressErrorOverlay = (
  dispatch: AppDispatch,
  isShown: IsShown = () => true,
): AppDispatch =>
  interceptDispatch(dispatch, (action) =>
    // A plain action cannot fail, and a copy of it would lack what it hides from logs.
    dispatch((isRequest(action) ? suppressOverlayForRequest(action, isShown) : action) as never),
  );
