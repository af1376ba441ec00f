import type { Incident } from '#/services/incidents';
import type {
  AppDispatch,
  AsyncAction,
  DispatchableAsyncAction,
  FailureTeller,
  RootState,
} from '#/store/asyncActions';
import { isRequest, throughThunks } from '#/store/throughThunks';

type IsShown = (incident: Incident) => boolean;

/** The same request, but the overlay stays away from the failures that `isShown` names. */
export const quietWhere = <Request extends DispatchableAsyncAction>(
  request: Request,
  isShown: IsShown,
): Request => {
  const { failureShownBy: usual = 'overlay' } = request as Pick<AsyncAction, 'failureShownBy'>;
  const failureShownBy = (incident: Incident, state: RootState): FailureTeller => {
    if (isShown(incident)) return 'screen';
    return typeof usual === 'string' ? usual : usual(incident, state);
  };
  return { ...request, failureShownBy };
};

/** The same dispatch for a screen that tells of a failure by itself, or of some: the overlay stays away. */
export const shownByScreen = (dispatch: AppDispatch, isShown: IsShown = () => true): AppDispatch =>
  throughThunks(dispatch, (action) =>
    // A plain action cannot fail, and a copy of it would lack what it hides from logs.
    dispatch((isRequest(action) ? quietWhere(action, isShown) : action) as never),
  );
