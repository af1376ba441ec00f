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
import { ErrorActionTypes } from '#/store/errorActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { pickDataFields } from './pickDataFields';
import { openErrorOverlay, openErrorOverlayWhenConnected } from './errorOverlay';

interface ResponseExtras {
  warnings?: { collection?: unknown[] };
  /** The answer keeps the person on the page: it is no success. */
  remainInPage?: boolean;
}

const getResponseExtras = (answer: unknown): ResponseExtras =>
  typeof answer === 'object' && answer !== null ? answer : {};

/** The incident of a fault in the app itself, met while an answer or a failure was handled. */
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

/** Keeps a failed action that can be built anew, so that a screen can retry it. */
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
 * Hands an answer to the reducers. One that they cannot take ends the request as a failure does, so
 * that no screen waits for it any longer.
 */
export function passSuccess(
  action: AsyncActionLike,
  answer: object,
  next: Next,
  { getState }: StoreAccess,
): void {
  const fields = pickDataFields(action);
  const before = getState();
  try {
    next({ ...fields, ...answer, type: action.type.SUCCESS });
  } catch (error) {
    const incident = getInternalIncident(error, action);
    // A fault that comes later, in whoever listens to the store, takes nothing back.
    if (getState() === before) next({ ...fields, incident, type: action.type.FAIL });
    throw error;
  }
}

/** Which action began each kind of request last. */
const latestActions = new WeakMap<AsyncActionType, AsyncActionLike>();

export function start(action: AsyncActionLike, next: Next): void {
  latestActions.set(action.type, action);
  next({ ...pickDataFields(action), type: action.type.START });
}

/**
 * Ends a request whose answer nobody wants any more. Where another one has begun since, that one is waited for; changes
 * are counted, so each of them ends.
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
  // Whoever loads content reports by itself that it is missing, and does without it.
  const isOfContent = isCmsIncident(error);
  const { failureShownBy = isOfContent ? 'screen' : 'overlay', shouldTrackFailure } = action;
  const findTeller = () =>
    typeof failureShownBy === 'string'
      ? failureShownBy
      : failureShownBy(incident, store.getState());
  const teller = findTeller();
  next({ ...fields, incident, failureShownBy: teller, type: action.type.FAIL });
  if (incident.code === IncidentCodes.UNKNOWN_API_ERROR) {
    const { status, actionType } = incident;
    next({ ...fields, status, actionType, type: IncidentCodes.UNKNOWN_API_ERROR });
  }
  if (!isOfContent && shouldTrackFailure?.(incident) !== false) {
    store.dispatch(TrackingActions.trackEventAPIError({ incident }));
  }
  if (teller === 'overlay') {
    openErrorOverlayWhenConnected(store, () => findTeller() === 'overlay');
  }
  return new Failure(incident);
}

function passResponse(action: AsyncAction, answer: unknown, next: Next, store: StoreAccess) {
  const fields = pickDataFields(action);
  const { warnings, remainInPage } = getResponseExtras(answer);
  if (warnings?.collection?.length) {
    // The profile's forms wait for this one signal that a change was refused.
    if (remainInPage) next({ type: ActionTypes.ADD_USER_PROFILE_TRAVELER.FAIL });
    next({ ...fields, warnings, type: ErrorActionTypes.WARNINGS_CAUGHT });
  }
  if (!remainInPage) passSuccess(action, { result: answer }, next, store);
  action.onSuccess?.(store.getState(), store);
}

function passInternalError(action: AsyncAction, error: unknown, next: Next, store: StoreAccess) {
  const incident = getInternalIncident(error, action);
  next({ type: ErrorActionTypes.GLOBAL_ERROR, incident });
  store.dispatch(TrackingActions.trackEventAPIError({ incident }));
  openErrorOverlay(store);
  return new Failure(incident);
}

/** Runs one request: START, then SUCCESS with its answer or FAIL with an incident. Never rejects. */
export async function resolvePromise<Answer>(
  action: AsyncAction<Answer>,
  next: Next,
  store: StoreAccess,
): Promise<Answer | Failure> {
  try {
    start(action, next);
    let answer: Answer | Failure;
    try {
      answer = await action.getPromise(store.getState(), store);
    } catch (error) {
      return passFailure(action, error, next, store);
    }
    if (!isFailure(answer)) passResponse(action, answer, next, store);
    return answer;
  } catch (error) {
    return passInternalError(action, error, next, store);
  }
}

const isAsyncAction = (action: unknown): action is AsyncAction =>
  typeof action === 'object' && action !== null && 'getPromise' in action && !!action.getPromise;

export const asyncActionMiddleware: AppMiddleware = (store) => (next) => (action) =>
  isAsyncAction(action) ? resolvePromise(action, next, store) : next(action);
