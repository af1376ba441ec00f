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

/**
 * A dispatch resolves with this when its request has failed. Check `isFailure` before using a
 * result.
 */
export class Failure {
  constructor(readonly incident: Incident) {}
}

export const isFailure = (result: unknown): result is Failure => result instanceof Failure;

export interface StoreAccess {
  dispatch: AppDispatch;
  getState(): RootState;
}

/**
 * Returns whether the response of a request is still needed when it arrives. Otherwise it is
 * dropped, and the dispatch resolves with a silent `Failure`. `initialState` is the state at the
 * start of the request.
 */
export type IsCurrent = (state: RootState, initialState: RootState) => boolean;

export type FailureDisplay = 'overlay' | 'screen';

/**
 * One request. All other fields are data, which the START, SUCCESS and FAIL actions carry. So a
 * password, token, card number or security code must never be a field: it stays inside
 * `getPromise`.
 */
export interface AsyncAction<Result = unknown, Name extends string = string> {
  type: AsyncActionType<Name>;
  /**
   * Sends the request. A rejection dispatches FAIL. A request that handles its own failure resolves
   * with a `Failure`; then neither SUCCESS nor FAIL follows.
   */
  getPromise(state: RootState, store: StoreAccess): Promise<Result | Failure>;
  failureShownBy?:
    FailureDisplay | ((incident: Incident, state: RootState) => FailureDisplay | undefined);
  shouldTrackFailure?: (incident: Incident) => boolean;
  /**
   * The request changes a cart at the server, so its response is applied even if the user has left
   * the screen.
   */
  isMutation?: true;
  isCurrent?: IsCurrent;
  recreateSelf?(): DispatchableAsyncAction;
  onSuccess?(state: RootState, store: StoreAccess): void;
}

interface SubAction<Result = unknown> {
  type: AsyncActionType;
  /**
   * An optional request resolves with a `Failure` instead of rejecting, as one rejection fails all
   * requests.
   */
  getPromise(store: StoreAccess): Promise<Result | Failure>;
}

export interface SubActionResult<Result = unknown> {
  type: string;
  result?: Result;
  [field: string]: unknown;
}

export interface ParallelAction {
  type: AsyncActionType;
  asyncActions: SubAction[];
  isCurrent?: IsCurrent;
  recreateSelf?(): DispatchableAsyncAction;
}

/** Requests that run one after another. Each gets the state that the previous ones have changed. */
export interface ChainAction<Results extends readonly unknown[] = readonly unknown[]> {
  type: AsyncActionType;
  asyncActionChain: { [Step in keyof Results]: AsyncAction<Results[Step]> | ParallelAction };
  /** Checked before each request: when false, the remaining ones are skipped. */
  isCurrent?: () => boolean;
  recreateSelf?(): DispatchableAsyncAction;
}

export type DispatchableAsyncAction = AsyncAction | ParallelAction | ChainAction;

export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

/**
 * The fields, other than the result, that the reducers read from START and SUCCESS of a request.
 */
type DataRead<Name extends string> = Omit<
  RequiredFields<Name> & RequiredFields<`${Name}_SUCCESS`>,
  'type' | 'result' | 'results' | 'incident'
>;

/** Makes a dispatch fail to compile if the reducers of SUCCESS cannot read the result. */
type Readable<Result, Name extends string> =
  RequiredFields<`${Name}_SUCCESS`> extends { result?: infer Expected }
    ? [Result] extends [Expected]
      ? unknown
      : never
    : unknown;

export interface AppDispatch {
  <Result>(thunk: AppThunk<Result>): Result;
  <Result, Name extends string>(
    action: AsyncAction<Result, Name> & DataRead<Name> & Readable<Result, Name>,
  ): Promise<Result | Failure>;
  (action: ParallelAction): Promise<SubActionResult[] | Failure>;
  <Results extends readonly unknown[] | []>(
    action: ChainAction<Results>,
  ): Promise<{ [Step in keyof Results]: Results[Step] | Failure }>;
  <Action extends { type: string }>(action: Action & RequiredFields<Action['type']>): Action;
}

export type AppStore = Store<RootState> & StoreAccess;

export type AppMiddleware = Middleware<object, RootState, AppDispatch>;

export type Next = (action: unknown) => unknown;
