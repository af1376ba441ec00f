import type { Middleware, Store } from 'redux';

import type { AsyncActionType } from '#/reducers/asyncActionTypes';
import type { RequiredFields, RootState } from '#/reducers/rootReducer';
import type { Incident } from '#/services/incidents';

export {
  ActionTypes,
  type AsyncActionType,
  createAsyncActionType,
} from '#/reducers/asyncActionTypes';
export type { RootState } from '#/reducers/rootReducer';

/** What a dispatch answers when its request failed. Ask `isFailure` before using an answer. */
export class Failure {
  constructor(readonly incident: Incident) {}
}

export const isFailure = (answer: unknown): answer is Failure => answer instanceof Failure;

/** The store as actions and services see it. */
export interface StoreAccess {
  dispatch: AppDispatch;
  getState(): RootState;
}

export type FailureDisplay = 'overlay' | 'screen';

/**
 * One request. All other fields are data that travels on in START, SUCCESS and FAIL, so a password,
 * token, card number or security code never is a field: it stays inside `getPromise`.
 */
export interface AsyncAction<Answer = unknown, Name extends string = string> {
  type: AsyncActionType<Name>;
  /**
   * Starts the request. A rejection becomes FAIL. A request that deals with its failure by itself
   * resolves with a `Failure`: then nothing follows START.
   */
  getPromise(state: RootState, store: StoreAccess): Promise<Answer | Failure>;
  /** Who tells the person of a failure: as a rule the overlay over everything, else the screen that asked. */
  failureShownBy?: FailureDisplay | ((incident: Incident, state: RootState) => FailureDisplay);
  /** Whether analytics hear of a failure as an error: of each, as a rule. */
  shouldTrackFailure?: (incident: Incident) => boolean;
  /** It changes a cart at the airline: the answer is taken over also where who asked has gone. */
  isMutation?: true;
  /** Builds the same request anew. Its presence makes a failed action be kept for a retry. */
  recreateSelf?(): DispatchableAsyncAction;
  /** Called after SUCCESS has reached the reducers. */
  onSuccess?(state: RootState, store: StoreAccess): void;
}

/** One of several requests that run at the same time. */
interface SubAction<Answer = unknown> {
  type: AsyncActionType;
  /** One that can be done without resolves with a `Failure` instead of rejecting. */
  getPromise(store: StoreAccess): Promise<Answer | Failure>;
}

/** What became of a sub-action: its own data fields, its SUCCESS type and its answer, if any. */
export interface SubActionResult<Answer = unknown> {
  type: string;
  result?: Answer;
  [field: string]: unknown;
}

/** Several requests at once, answered together. */
export interface ParallelAction {
  type: AsyncActionType;
  asyncActions: SubAction[];
  recreateSelf?(): DispatchableAsyncAction;
}

/** Requests one after another. Each sees the state that the ones before it have left. */
export interface ChainAction<Answers extends readonly unknown[] = readonly unknown[]> {
  type: AsyncActionType;
  asyncActionChain: { [Step in keyof Answers]: AsyncAction<Answers[Step]> | ParallelAction };
  /** Whoever has left by the end of a request needs none of those that follow. */
  isCurrent?: () => boolean;
  recreateSelf?(): DispatchableAsyncAction;
}

export type DispatchableAsyncAction = AsyncAction | ParallelAction | ChainAction;

export type AppThunk<Answer = void> = (dispatch: AppDispatch, getState: () => RootState) => Answer;

/** The data that the reducers read from START and SUCCESS of a request, beside its outcome. */
type DataRead<Name extends string> = Omit<
  RequiredFields<Name> & RequiredFields<`${Name}_SUCCESS`>,
  'type' | 'result' | 'results' | 'incident'
>;

/** Refuses an answer that the reducers of SUCCESS cannot read. */
type Readable<Answer, Name extends string> =
  RequiredFields<`${Name}_SUCCESS`> extends { result?: infer Result }
    ? [Answer] extends [Result]
      ? unknown
      : never
    : unknown;

export interface AppDispatch {
  <Answer>(thunk: AppThunk<Answer>): Answer;
  <Answer, Name extends string>(
    action: AsyncAction<Answer, Name> & DataRead<Name> & Readable<Answer, Name>,
  ): Promise<Answer | Failure>;
  (action: ParallelAction): Promise<SubActionResult[] | Failure>;
  /** Answers what each step has answered, in their order. */
  <Answers extends readonly unknown[] | []>(
    action: ChainAction<Answers>,
  ): Promise<{ [Step in keyof Answers]: Answers[Step] | Failure }>;
  /** Brings what the reducers read from an action of its type. */
  <Action extends { type: string }>(action: Action & RequiredFields<Action['type']>): Action;
}

export type AppStore = Store<RootState> & StoreAccess;

export type AppMiddleware = Middleware<object, RootState, AppDispatch>;

/** Hands an action on to the rest of the middlewares and the reducers. */
export type Next = (action: unknown) => unknown;
