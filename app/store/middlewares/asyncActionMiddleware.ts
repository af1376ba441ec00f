import {
  getErrorMessage,
  getIncidentFromAPI,
  getIncidentFromFatalError,
  type Incident,
  IncidentCodes,
  isCmsIncident,
} from '#/services/incidents';
import {
  ActionTypes,
  type AsyncAction,
  type AsyncActionType,
  Failure,
  isFailure,
} from '#/store/asyncActions';
import type { AppMiddleware, Next, StoreAccess } from '#/store/asyncActions';
import { ErrorActionTypes } from '#/store/errors/errorActions';
import { sendRequest } from '#/store/sendRequest';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { pickDataFields } from './pickDataFields';
import { openErrorOverlay, openErrorOverlayWhenConnected } from './errorOverlay';

interface ResponseExtras {
  warnings?: { collection?: unknown[] };
  remainInPage?: boolean;
}

const getResponseExtras = (response: unknown): ResponseExtras =>
  typeof response === 'object' && response !== null ? response : {};

export const getInternalIncident = (error: unknown, action: AsyncActionLike): Incident =>
  getIncidentFromFatalError(
    IncidentCodes.INTERNAL_ERROR,
    action.type.START,
    getErrorMessage(error, { type: action.type.START }),
  );

interface AsyncActionLike {
  type: AsyncAction['type'];
  recreateSelf?: AsyncAction['recreateSelf'];
  isMutation?: AsyncAction['isMutation'];
}

export function saveForRetry(action: AsyncActionLike, next: Next): void {
  if (!action.recreateSelf) return;
  const actionObject = {
    ...pickDataFields(action),
    type: action.type,
    recreateSelf: action.recreateSelf,
  };
  next({ type: ErrorActionTypes.SAVE_ACTION, actionObject });
}

/**
 * Dispatches SUCCESS. If a reducer throws, dispatches FAIL instead, so that no screen waits
 * forever.
 */
export function passSuccess(
  action: AsyncActionLike,
  resultFields: object,
  next: Next,
  { getState }: StoreAccess,
): void {
  const fields = pickDataFields(action);
  const previousState = getState();
  try {
    next({ ...fields, ...resultFields, type: action.type.SUCCESS });
  } catch (error) {
    const incident = getInternalIncident(error, action);
    // If the state has changed, a store subscriber has thrown: the response is already applied.
    if (getState() === previousState) next({ ...fields, incident, type: action.type.FAIL });
    throw error;
  }
}

const latestActions = new WeakMap<AsyncActionType, AsyncActionLike>();

export function start(action: AsyncActionLike, next: Next): void {
  latestActions.set(action.type, action);
  next({ ...pickDataFields(action), type: action.type.START });
}

/**
 * Ends a canceled request. If a newer one of the same type is running, the loading state stays
 * until that one ends. Mutations are counted, so each of them needs its own FAIL.
 */
export function endCanceledRequest(action: AsyncActionLike, next: Next): void {
  if (!action.isMutation && latestActions.get(action.type) !== action) return;
  next({ ...pickDataFields(action), type: action.type.FAIL });
}

function passFailure(action: AsyncAction, error: unknown, next: Next, store: StoreAccess) {
  const fields = pickDataFields(action);
  const incident = getIncidentFromAPI(error, action.type.START);
  if (incident.isSilent) {
    endCanceledRequest(action, next);
    return new Failure(incident);
  }
  saveForRetry(action, next);
  // The content service reports its errors itself, and the app works without its content.
  const isOfContent = isCmsIncident(error);
  const { failureShownBy, shouldTrackFailure } = action;
  const getFailureDisplay = () =>
    (typeof failureShownBy === 'function'
      ? failureShownBy(incident, store.getState())
      : failureShownBy) ?? (isOfContent ? 'screen' : 'overlay');
  const failureDisplay = getFailureDisplay();
  next({ ...fields, incident, failureShownBy: failureDisplay, type: action.type.FAIL });
  if (incident.code === IncidentCodes.UNKNOWN_API_ERROR) {
    const { status, actionType } = incident;
    next({ ...fields, status, actionType, type: IncidentCodes.UNKNOWN_API_ERROR });
  }
  if (!isOfContent && shouldTrackFailure?.(incident) !== false) {
    store.dispatch(TrackingActions.trackEventAPIError({ incident }));
  }
  if (failureDisplay === 'overlay') {
    openErrorOverlayWhenConnected(store, () => getFailureDisplay() === 'overlay');
  }
  return new Failure(incident);
}

function passResponse(action: AsyncAction, response: unknown, next: Next, store: StoreAccess) {
  const fields = pickDataFields(action);
  const { warnings, remainInPage } = getResponseExtras(response);
  if (warnings?.collection?.length) {
    // Set by `…Silent` actions of the profile, which no screen uses: forms save with `savePerson`.
    if (remainInPage) next({ type: ActionTypes.ADD_USER_PROFILE_TRAVELER.FAIL });
    next({ ...fields, warnings, type: ErrorActionTypes.WARNINGS_CAUGHT });
  }
  if (!remainInPage) passSuccess(action, { result: response }, next, store);
  action.onSuccess?.(store.getState(), store);
}

function passInternalError(action: AsyncAction, error: unknown, next: Next, store: StoreAccess) {
  const incident = getInternalIncident(error, action);
  next({ type: ErrorActionTypes.GLOBAL_ERROR, incident });
  store.dispatch(TrackingActions.trackEventAPIError({ incident }));
  openErrorOverlay(store);
  return new Failure(incident);
}

/**
 * Runs one request: dispatches START, then SUCCESS with the result or FAIL with an incident. Never
 * rejects.
 */
export async function resolvePromise<Result>(
  action: AsyncAction<Result>,
  next: Next,
  store: StoreAccess,
): Promise<Result | Failure> {
  try {
    start(action, next);
    let result: Result | Failure;
    try {
      result = await sendRequest(action, store);
    } catch (error) {
      return passFailure(action, error, next, store);
    }
    if (!isFailure(result)) passResponse(action, result, next, store);
    return result;
  } catch (error) {
    return passInternalError(action, error, next, store);
  }
}

const isAsyncAction = (action: unknown): action is AsyncAction =>
  typeof action === 'object' && action !== null && 'getPromise' in action && !!action.getPromise;

export const asyncActionMiddleware: AppMiddleware = (store) => (next) => (action) =>
  isAsyncAction(action) ? resolvePromise(action, next, store) : next(action);
