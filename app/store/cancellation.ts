import { CANCELED, getIncidentFromAPI } from '#/services/incidents';
import {
  type AppDispatch,
  type DispatchableAsyncAction,
  Failure,
  type IsCurrent,
} from '#/store/asyncActions';
import { suppressOverlayForRequest } from '#/store/suppressErrorOverlay';
import { isRequest, interceptDispatch } from '#/store/interceptDispatch';

/** Returns the request, which fails silently once `isCurrent` is false. */
const cancelRequestUnless = <Request extends DispatchableAsyncAction>(
  request: Request,
  isCurrent: () => boolean,
): Request => {
  if ('asyncActionChain' in request) {
    const asyncActionChain = request.asyncActionChain.map((action) =>
      cancelRequestUnless(action, isCurrent),
    );
    return { ...request, asyncActionChain, isCurrent };
  }
  if ('isMutation' in request && request.isMutation)
    return suppressOverlayForRequest(request, () => !isCurrent());
  return {
    ...request,
    isCurrent: (...states: Parameters<IsCurrent>) =>
      isCurrent() && (request.isCurrent?.(...states) ?? true),
  };
};

const logDroppedAction = (type: string): void => {
  if (__DEV__ && process.env.NODE_ENV !== 'test')
    console.warn(`${type} was dropped: its caller has gone.`);
};

/**
 * Returns a dispatch that stops working once `isCurrent` is false: it drops plain actions, sends no
 * new requests, and discards the responses of pending ones. A pending request that changes a cart
 * (`isMutation`) still updates the state, but its error is not shown. Callbacks that run after the
 * screen has closed need another dispatch.
 */
export const cancelUnless = (dispatch: AppDispatch, isCurrent: () => boolean): AppDispatch =>
  interceptDispatch(dispatch, (action) => {
    if (isCurrent())
      return dispatch(
        (isRequest(action) ? cancelRequestUnless(action, isCurrent) : action) as never,
      );
    logDroppedAction(isRequest(action) ? action.type.START : action.type);
    return isRequest(action) ? Promise.resolve(new Failure(getIncidentFromAPI(CANCELED))) : action;
  });
