import { CANCELED, getIncidentFromAPI, type Incident } from '#/services/incidents';
import {
  type AppDispatch,
  type AsyncAction,
  type DispatchableAsyncAction,
  Failure,
  type IsCurrent,
  type RootState,
} from '#/store/asyncActions';
import { type Action, interceptDispatch } from '#/store/interceptDispatch';

interface Restrictions {
  /**
   * False once the user has left the screen, or requested something else. Check-in and booking each
   * have only one cart in the store, and the user may be using it for another trip by then.
   */
  isCurrent?: () => boolean;
  /**
   * False for failures that open no error overlay, because the screen shows them itself or the user
   * does not need to know.
   */
  showsFailure?: boolean | ((incident: Incident) => boolean);
}

const restrictRequest = <Request extends DispatchableAsyncAction>(
  request: Request,
  restrictions: Restrictions,
): Request => {
  const { isCurrent = () => true, showsFailure = true } = restrictions;
  if ('asyncActionChain' in request) {
    const asyncActionChain = request.asyncActionChain.map((step) =>
      restrictRequest(step, restrictions),
    );
    return { ...request, asyncActionChain, isCurrent };
  }
  const { isMutation, failureShownBy } = request as Partial<AsyncAction>;
  return {
    ...request,
    isCurrent: (...states: Parameters<IsCurrent>) =>
      (isMutation || isCurrent()) && (request.isCurrent?.(...states) ?? true),
    failureShownBy: (incident: Incident, state: RootState) => {
      const isShown = typeof showsFailure === 'function' ? showsFailure(incident) : showsFailure;
      if (!isShown || !isCurrent()) return 'screen';
      return typeof failureShownBy === 'function'
        ? failureShownBy(incident, state)
        : failureShownBy;
    },
  };
};

const logDroppedAction = (type: string): void => {
  if (__DEV__ && process.env.NODE_ENV !== 'test')
    console.warn(`${type} was dropped: its caller has gone.`);
};

/** A request has three types, a plain action has one. */
const isRequest = (action: Action): action is DispatchableAsyncAction =>
  typeof action.type !== 'string';

/**
 * Returns a dispatch for work that belongs to a screen, or that runs in the background.
 *
 * Once `isCurrent` is false, it drops plain actions, sends no new requests, and discards the
 * responses of pending ones. A pending request that changes a cart (`isMutation`) still updates the
 * state, but its error is not shown. Callbacks that run after the screen has closed need another
 * dispatch.
 */
export const restrictDispatch = (dispatch: AppDispatch, restrictions: Restrictions): AppDispatch =>
  interceptDispatch(dispatch, (action) => {
    const isDropped = restrictions.isCurrent?.() === false;
    if (isDropped) logDroppedAction(isRequest(action) ? action.type.START : action.type);
    // Pass plain actions on unchanged: a copy would lack the fields that are hidden from logs.
    if (!isRequest(action)) return isDropped ? action : dispatch(action as never);
    return isDropped
      ? Promise.resolve(new Failure(getIncidentFromAPI(CANCELED)))
      : dispatch(restrictRequest(action, restrictions) as never);
  });
