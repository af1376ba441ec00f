import { type Incident, getIncidentFromAPI, isCmsIncident } from '#/services/incidents';
import {
  type AsyncAction,
  type AsyncActionType,
  type DispatchableAsyncAction,
  Failure,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { getDataOwner, getSessionMemberNumber } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { rejectIfStale } from '#/store/cancellation';

import { isTripStored } from './reservationSelectors';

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

/**
 * Cancels a request if the selected part of the state, such as the member or the language, has
 * changed when the response arrives.
 */
export const cancelOnChange =
  (select: (state: RootState) => unknown) =>
  <Result>(sendRequest: (store: StoreAccess) => Promise<Result>) =>
  (state: RootState, store: StoreAccess): Promise<Result> => {
    const initialValue = select(state);
    return rejectIfStale(sendRequest(store), () =>
      Object.is(select(store.getState()), initialValue),
    );
  };

export const cancelOnMemberChange = cancelOnChange(getSessionMemberNumber);

/**
 * Cancels a request for data that is stored with the trips if these belong to another member by
 * then. A guest who signs in keeps the trips, so that cancels nothing.
 */
export const cancelOnOwnerChange =
  <Result>(sendRequest: () => Promise<Result>) =>
  (state: RootState, { getState }: StoreAccess): Promise<Result> => {
    const initialOwner = getDataOwner(state);
    return rejectIfStale(
      sendRequest(),
      () => !initialOwner || getDataOwner(getState()) === initialOwner,
    );
  };

/**
 * Like `cancelOnOwnerChange`, but also cancels the request if the trip has been removed from the
 * device.
 */
export const cancelOnTripRemoval =
  (pnrCode = '') =>
  <Result>(sendRequest: () => Promise<Result>) =>
  (state: RootState, store: StoreAccess): Promise<Result> => {
    const wasStored = isTripStored(state, pnrCode);
    const isStored = () => isTripStored(store.getState(), pnrCode);
    return rejectIfStale(
      cancelOnOwnerChange(sendRequest)(state, store),
      () => !wasStored || isStored(),
    );
  };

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
      return await action.getPromise(state, store);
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
