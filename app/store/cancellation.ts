import { CANCELED, getIncidentFromAPI } from '#/services/incidents';
import {
  type AppDispatch,
  type DispatchableAsyncAction,
  Failure,
  type StoreAccess,
} from '#/store/asyncActions';
import { suppressOverlayForRequest } from '#/store/suppressErrorOverlay';
import { isRequest, interceptDispatch } from '#/store/interceptDispatch';

type IsCurrent = () => boolean;

/** Rejects with CANCELED if the result is no longer needed when it arrives. */
export const rejectIfStale = <Result>(
  request: Promise<Result>,
  isCurrent: IsCurrent,
): Promise<Result> =>
  request.finally(() => {
    if (!isCurrent()) throw CANCELED;
  });

/** Returns the request, which fails silently once `isCurrent` is false. */
const cancelRequestUnless = <Request extends DispatchableAsyncAction>(
  request: Request,
  isCurrent: IsCurrent,
): Request => {
  if ('asyncActions' in request) {
    const asyncActions = request.asyncActions.map((action) =>
      cancelRequestUnless(action as never, isCurrent),
    );
    return { ...request, asyncActions };
  }
  if ('asyncActionChain' in request) {
    const asyncActionChain = request.asyncActionChain.map((action) =>
      cancelRequestUnless(action, isCurrent),
    );
    return { ...request, asyncActionChain, isCurrent };
  }
  if (request.isMutation) return suppressOverlayForRequest(request, () => !isCurrent());
  const { getPromise } = request as { getPromise: (...store: unknown[]) => Promise<unknown> };
  return {
    ...request,
    getPromise: (...store: [StoreAccess]) =>
      isCurrent() ? rejectIfStale(getPromise(...store), isCurrent) : Promise.reject(CANCELED),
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
export const cancelUnless = (dispatch: AppDispatch, isCurrent: IsCurrent): AppDispatch =>
  interceptDispatch(dispatch, (action) => {
    if (isCurrent())
      return dispatch(
        (isRequest(action) ? cancelRequestUnless(action, isCurrent) : action) as never,
      );
    logDroppedAction(isRequest(action) ? action.type.START : action.type);
    return isRequest(action) ? Promise.resolve(new Failure(getIncidentFromAPI(CANCELED))) : action;
  });
