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

/** Lets the action be built anew from the same arguments; its failure is then kept for a retry. */
export const retryable =
  <Args extends unknown[], Action extends DispatchableAsyncAction>(
    create: Creator<Args, Action>,
  ): Creator<Args, Action & { recreateSelf(): DispatchableAsyncAction }> =>
  (...args) => ({ ...create(...args), recreateSelf: () => retryable(create)(...args) });

/**
 * Asks for something that belongs to what `about` tells, such as the member or the language. Where that is another one
 * when the answer comes, nobody wants it any more.
 */
export const cancelOnChange =
  (about: (state: RootState) => unknown) =>
  <Result>(ask: (store: StoreAccess) => Promise<Result>) =>
  (state: RootState, store: StoreAccess): Promise<Result> => {
    const before = about(state);
    return rejectIfStale(ask(store), () => Object.is(about(store.getState()), before));
  };

/** Asks for something of the member who is signed in, which is not the next member's. */
export const cancelOnMemberChange = cancelOnChange(getSessionMemberNumber);

/** Asks for what is kept here with the trips. It leaves with its owner; a guest who signs in takes it along. */
export const cancelOnOwnerChange =
  <Result>(ask: () => Promise<Result>) =>
  (state: RootState, { getState }: StoreAccess): Promise<Result> => {
    const owner = getDataOwner(state);
    return rejectIfStale(ask(), () => !owner || getDataOwner(getState()) === owner);
  };

/** The same for what belongs to one trip. It leaves with the trip as well. */
export const cancelOnTripRemoval =
  (pnrCode = '') =>
  <Result>(ask: () => Promise<Result>) =>
  (state: RootState, store: StoreAccess): Promise<Result> => {
    const wasHeld = isTripStored(state, pnrCode);
    const isHeld = () => isTripStored(store.getState(), pnrCode);
    return rejectIfStale(cancelOnOwnerChange(ask)(state, store), () => !wasHeld || isHeld());
  };

interface FailureContext {
  error: unknown;
  incident: Incident;
  state: RootState;
  store: StoreAccess;
}

interface FailureHandler {
  onFailure: (failure: FailureContext) => unknown;
  /** Whether analytics hear of the failure. They do by default. */
  isTracked?: boolean;
}

/**
 * Lets an action deal with its failure by itself: nothing is shown and no FAIL follows, but the
 * dispatch answers the `Failure` all the same.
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
 * Reads content that a screen can do without. A failure is reported once, by FAIL and to
 * analytics, and lets a group of requests complete. Runs alone or in a group, where the store is
 * the only argument.
 */
export const createContentRequest =
  <Result>(type: AsyncActionType, read: () => Promise<Result | Incident>) =>
  async (stateOrStore: RootState | StoreAccess, given?: StoreAccess): Promise<Result | Failure> => {
    const store = given ?? (stateOrStore as StoreAccess);
    let incident: Incident;
    try {
      const answer = await read();
      if (!isCmsIncident(answer)) return answer as Result;
      incident = answer;
    } catch (error) {
      incident = getIncidentFromAPI(error, type.START);
    }
    store.dispatch(TrackingActions.trackEventCMSError({ incident }));
    store.dispatch({ type: type.FAIL });
    return new Failure(incident);
  };
