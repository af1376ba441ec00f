import {
  type Incident,
  getIncidentFromAPI,
  isCmsIncident,
  SIGNED_OUT_MEANWHILE,
} from '#/services/incidents';
import {
  type AsyncAction,
  type AsyncActionType,
  type DispatchableAsyncAction,
  Failure,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

type Creator<Args extends unknown[], Action> = (...args: Args) => Action;

/** Lets the action be built anew from the same arguments; its failure is then kept for a retry. */
export const retryable =
  <Args extends unknown[], Action extends DispatchableAsyncAction>(
    create: Creator<Args, Action>,
  ): Creator<Args, Action & { recreateSelf(): DispatchableAsyncAction }> =>
  (...args) => ({ ...create(...args), recreateSelf: () => retryable(create)(...args) });

/**
 * Asks for something of the member who is signed in. An answer that comes once they have left is nobody's any more, least
 * of all the next member's.
 */
export const forMember =
  <Answer>(ask: (store: StoreAccess) => Promise<Answer>) =>
  async (state: RootState, store: StoreAccess): Promise<Answer> => {
    const member = getMemberNumber(state);
    const answer = await ask(store);
    if (getMemberNumber(store.getState()) !== member) throw SIGNED_OUT_MEANWHILE;
    return answer;
  };

interface OwnFailure {
  error: unknown;
  incident: Incident;
  state: RootState;
  store: StoreAccess;
}

interface Handling {
  onFailure: (failure: OwnFailure) => unknown;
  /** Whether analytics hear of the failure. They do by default. */
  isTracked?: boolean;
}

/**
 * Lets an action deal with its failure by itself: nothing is shown and no FAIL follows, but the
 * dispatch answers the `Failure` all the same.
 */
export const withOwnFailure = <Answer, Action extends AsyncAction<Answer>>(
  action: Action & AsyncAction<Answer>,
  { onFailure, isTracked = true }: Handling,
): Omit<Action, 'getPromise'> & Pick<AsyncAction<Answer>, 'getPromise'> => ({
  ...action,
  getPromise: async (state: RootState, store: StoreAccess): Promise<Answer | Failure> => {
    try {
      return await action.getPromise(state, store);
    } catch (error) {
      const incident = getIncidentFromAPI(error, action.type.START);
      if (isTracked) store.dispatch(TrackingActions.trackEventAPIError({ incident }));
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
export const readingContent =
  <Answer>(type: AsyncActionType, read: () => Promise<Answer | Incident>) =>
  async (stateOrStore: RootState | StoreAccess, given?: StoreAccess): Promise<Answer | Failure> => {
    const store = given ?? (stateOrStore as StoreAccess);
    let incident: Incident;
    try {
      const answer = await read();
      if (!isCmsIncident(answer)) return answer as Answer;
      incident = answer;
    } catch (error) {
      incident = getIncidentFromAPI(error, type.START);
    }
    store.dispatch(TrackingActions.trackEventCMSError({ incident }));
    store.dispatch({ type: type.FAIL });
    return new Failure(incident);
  };
