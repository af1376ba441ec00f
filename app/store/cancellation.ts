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

/** The answer of a request, or its failure, unless nobody wants it any more. */
export const rejectIfStale = <Answer>(
  request: Promise<Answer>,
  isWanted: IsCurrent,
): Promise<Answer> =>
  request.finally(() => {
    if (!isWanted()) throw CANCELED;
  });

/** The request, which fails without a word where nobody wants its answer any more. */
const cancelRequestUnless = <Request extends DispatchableAsyncAction>(
  request: Request,
  isCurrent: IsCurrent,
): Request => {
  if ('asyncActions' in request) {
    const asyncActions = request.asyncActions.map((one) =>
      cancelRequestUnless(one as never, isCurrent),
    );
    return { ...request, asyncActions };
  }
  if ('asyncActionChain' in request) {
    const asyncActionChain = request.asyncActionChain.map((one) =>
      cancelRequestUnless(one, isCurrent),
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
 * The same dispatch for somebody who may leave, or ask for something else, before the answer is there. From then on
 * nothing that goes through it changes the state: an answer only ends its request, and what would follow is not sent.
 * What has changed a cart at the airline by then is taken over all the same, and nobody reads that it has not. Beware of
 * callbacks that are handed on with it, as to a page that closes later: they do nothing either.
 */
export const cancelUnless = (dispatch: AppDispatch, isWanted: IsCurrent): AppDispatch =>
  interceptDispatch(dispatch, (action) => {
    if (isWanted())
      return dispatch(
        (isRequest(action) ? cancelRequestUnless(action, isWanted) : action) as never,
      );
    logDroppedAction(isRequest(action) ? action.type.START : action.type);
    return isRequest(action) ? Promise.resolve(new Failure(getIncidentFromAPI(CANCELED))) : action;
  });
