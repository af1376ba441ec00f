import { ASKED_IN_VAIN, getIncidentFromAPI } from '#/services/incidents';
import {
  type AppDispatch,
  type DispatchableAsyncAction,
  Failure,
  type StoreAccess,
} from '#/store/asyncActions';
import { quietWhere } from '#/store/shownByScreen';
import { isRequest, throughThunks } from '#/store/throughThunks';

type IsWanted = () => boolean;

/** The answer of a request, or its failure, unless nobody wants it any more. */
export const ifWanted = <Answer>(request: Promise<Answer>, isWanted: IsWanted): Promise<Answer> =>
  request.finally(() => {
    if (!isWanted()) throw ASKED_IN_VAIN;
  });

/** The request, which fails without a word where nobody wants its answer any more. */
const heardWhile = <Request extends DispatchableAsyncAction>(
  request: Request,
  isWanted: IsWanted,
): Request => {
  if ('asyncActions' in request) {
    const asyncActions = request.asyncActions.map((one) => heardWhile(one as never, isWanted));
    return { ...request, asyncActions };
  }
  if ('asyncActionChain' in request) {
    const asyncActionChain = request.asyncActionChain.map((one) => heardWhile(one, isWanted));
    return { ...request, asyncActionChain, isWanted };
  }
  if (request.isChange) return quietWhere(request, () => !isWanted());
  const { getPromise } = request as { getPromise: (...store: unknown[]) => Promise<unknown> };
  return {
    ...request,
    getPromise: (...store: [StoreAccess]) =>
      isWanted() ? ifWanted(getPromise(...store), isWanted) : Promise.reject(ASKED_IN_VAIN),
  };
};

/**
 * The same dispatch for somebody who may leave, or ask for something else, before the answer is there. From then on
 * nothing that goes through it changes the state: an answer only ends its request, and what would follow is not sent.
 * What has changed a cart at the airline by then is taken over all the same, and nobody reads that it has not. Beware of
 * callbacks that are handed on with it, as to a page that closes later: they do nothing either.
 */
export const whileWanted = (dispatch: AppDispatch, isWanted: IsWanted): AppDispatch =>
  throughThunks(dispatch, (action) => {
    if (isWanted())
      return dispatch((isRequest(action) ? heardWhile(action, isWanted) : action) as never);
    return isRequest(action)
      ? Promise.resolve(new Failure(getIncidentFromAPI(ASKED_IN_VAIN)))
      : action;
  });
