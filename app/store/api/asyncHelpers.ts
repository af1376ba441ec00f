import { type Incident, getIncidentFromAPI, isCmsIncident } from '#/services/incidents';
import {
  type AsyncAction,
  type AsyncActionType,
  type DispatchableAsyncAction,
  Failure,
  type IsCurrent,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { getDataOwner, getSessionMemberNumber } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { sendRequest } from '#/store/sendRequest';
import { isTripStored } from '#/store/trips/reservationSelectors';

type Creator<Args extends unknown[], Action> = (...args: Args) => Action;

/**
 * Adds `recreateSelf`, which creates the action again from the same arguments. If the request
 * fails, the store saves the action for a retry.
 */
export const retryable =
  <Args extends unknown[], Action extends DispatchableAsyncAction>(
    create: Creator<Args, Action>,
  ): Creator<Args, Action & { recreateSelf(): DispatchableAsyncAction }> =>
  (...args) => ({ ...create(...args), recreateSelf: () => retryable(create)(...args) });

export const isUnchanged =
  (select: (state: RootState) => unknown): IsCurrent =>
  (state, initialState) =>
    Object.is(select(state), select(initialState));

export const isSameMember = isUnchanged(getSessionMemberNumber);

/**
 * For data that is stored with the trips. A guest who signs in keeps the trips, and so does a
 * member whose session has expired.
 */
export const isSameOwner: IsCurrent = (state, initialState) => {
  const initialOwner = getDataOwner(initialState);
  return !initialOwner || getDataOwner(state) === initialOwner;
};

/** Like `isSameOwner`, but also false if the trip has been removed from the device. */
export const isTripStillStored =
  (pnrCode = ''): IsCurrent =>
  (state, initialState) =>
    isSameOwner(state, initialState) &&
    (isTripStored(state, pnrCode) || !isTripStored(initialState, pnrCode));

interface FailureContext {
  error: unknown;
  incident: Incident;
  state: RootState;
  store: StoreAccess;
}

interface FailureHandler {
  onFailure: (failure: FailureContext) => unknown;
  isTracked?: boolean;
}

/**
 * Lets an action handle its own failure. No error overlay opens and no FAIL is dispatched, but the
 * dispatch still resolves with the `Failure`.
 */
export const withFailureHandler = <Result, Action extends AsyncAction<Result>>(
  action: Action & AsyncAction<Result>,
  { onFailure, isTracked = true }: FailureHandler,
): Omit<Action, 'getPromise'> & Pick<AsyncAction<Result>, 'getPromise'> => ({
  ...action,
  getPromise: async (state: RootState, store: StoreAccess): Promise<Result | Failure> => {
    try {
      return await sendRequest(action, store);
    } catch (error) {
      const incident = getIncidentFromAPI(error, action.type.START);
      if (isTracked && !incident.isSilent)
        store.dispatch(TrackingActions.trackEventAPIError({ incident }));
      await onFailure({ error, incident, state, store });
      return new Failure(incident);
    }
  },
});

/**
 * Requests content that a screen can do without. A failure dispatches FAIL, is tracked once, and
 * does not stop the other requests of a `ParallelAction`. In a `ParallelAction`, `getPromise` gets
 * the store as its only argument.
 */
export const createContentRequest =
  <Result>(type: AsyncActionType, fetchContent: () => Promise<Result | Incident>) =>
  async (
    stateOrStore: RootState | StoreAccess,
    secondArgument?: StoreAccess,
  ): Promise<Result | Failure> => {
    const store = secondArgument ?? (stateOrStore as StoreAccess);
    let incident: Incident;
    try {
      const response = await fetchContent();
      if (!isCmsIncident(response)) return response as Result;
      incident = response;
    } catch (error) {
      incident = getIncidentFromAPI(error, type.START);
    }
    store.dispatch(TrackingActions.trackEventCMSError({ incident }));
    store.dispatch({ type: type.FAIL });
    return new Failure(incident);
  };
