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

/**
 * Returns the request, but its failures open no error overlay if `isShownByScreen` returns true for
 * them.
 */
export const suppressOverlayForRequest = <Request extends DispatchableAsyncAction>(
  request: Request,
  isShownByScreen: IsShown,
): Request => {
  const { failureShownBy: defaultDisplay = 'overlay' } = request as Pick<
    AsyncAction,
    'failureShownBy'
  >;
  const failureShownBy = (incident: Incident, state: RootState): FailureDisplay => {
    if (isShownByScreen(incident)) return 'screen';
    return typeof defaultDisplay === 'string' ? defaultDisplay : defaultDisplay(incident, state);
  };
  return { ...request, failureShownBy };
};

/**
 * Returns a dispatch for screens that show all failures themselves, or those for which
 * `isShownByScreen` returns true. The error overlay does not open for them.
 */
export const suppressErrorOverlay = (
  dispatch: AppDispatch,
  isShownByScreen: IsShown = () => true,
): AppDispatch =>
  interceptDispatch(dispatch, (action) =>
    // Plain actions cannot fail. Pass them on unchanged, as a copy would lack the fields that are
    // hidden from logs.
    dispatch(
      (isRequest(action) ? suppressOverlayForRequest(action, isShownByScreen) : action) as never,
    ),
  );
