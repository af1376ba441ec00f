import { getIncidentFromAPI, isCmsIncident } from '#/services/incidents';
import {
  type AppMiddleware,
  Failure,
  isFailure,
  type Next,
  type ParallelAction,
  type StoreAccess,
  type SubActionResult,
} from '#/store/asyncActions';
import { ErrorActionTypes } from '#/store/errors/errorActions';
import { sendRequest } from '#/store/sendRequest';

import {
  endCanceledRequest,
  getInternalIncident,
  passSuccess,
  saveForRetry,
  start,
} from './asyncActionMiddleware';
import { pickDataFields } from './pickDataFields';

function passFailure(action: ParallelAction, error: unknown, next: Next): Failure {
  const incident = isCmsIncident(error) ? error : getIncidentFromAPI(error);
  if (incident.isSilent) {
    endCanceledRequest(action, next);
    return new Failure(incident);
  }
  console.warn(`${action.type.START}: an error occurred in an async action.`, error);
  saveForRetry(action, next);
  next({ ...pickDataFields(action), incident, type: action.type.FAIL });
  return new Failure(incident);
}

export async function resolveAllPromises(
  action: ParallelAction,
  next: Next,
  store: StoreAccess,
): Promise<SubActionResult[] | Failure> {
  const { asyncActions, isCurrent } = action;
  try {
    start(action, next);
    let responses: unknown[];
    try {
      const getPromise = () => Promise.all(asyncActions.map((sub) => sub.getPromise(store)));
      responses = await sendRequest({ getPromise, isCurrent }, store);
    } catch (error) {
      return passFailure(action, error, next);
    }
    const results = asyncActions.map((sub, index) => ({
      ...pickDataFields(sub),
      type: sub.type.SUCCESS,
      result: isFailure(responses[index]) ? undefined : responses[index],
    }));
    passSuccess(action, { results }, next, store);
    return results;
  } catch (error) {
    const incident = getInternalIncident(error, action);
    next({ type: ErrorActionTypes.GLOBAL_ERROR, incident });
    return new Failure(incident);
  }
}

export const isParallelAction = (action: unknown): action is ParallelAction =>
  typeof action === 'object' &&
  action !== null &&
  'asyncActions' in action &&
  Array.isArray(action.asyncActions);

export const multipleAsyncActionMiddleware: AppMiddleware = (store) => (next) => (action) =>
  isParallelAction(action) ? resolveAllPromises(action, next, store) : next(action);
