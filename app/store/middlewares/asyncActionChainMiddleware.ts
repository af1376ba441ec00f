import { CANCELED, getIncidentFromAPI } from '#/services/incidents';
import {
  type AppMiddleware,
  type ChainAction,
  Failure,
  type Next,
  type StoreAccess,
} from '#/store/asyncActions';

import { resolvePromise } from './asyncActionMiddleware';
import { pickDataFields } from './pickDataFields';
import { isParallelAction, resolveAllPromises } from './multipleAsyncActionMiddleware';

/**
 * Runs the steps one after another. A failed step dispatches its own FAIL, and the next steps still
 * run.
 */
async function runChain(action: ChainAction, next: Next, store: StoreAccess): Promise<unknown[]> {
  const { type, asyncActionChain, isCurrent = () => true } = action;
  next({ ...pickDataFields(action), type: type.START });
  const results: unknown[] = [];
  for (const step of asyncActionChain) {
    if (!isCurrent()) {
      results.push(new Failure(getIncidentFromAPI(CANCELED)));
      continue;
    }
    const run = isParallelAction(step)
      ? resolveAllPromises(step, next, store)
      : resolvePromise(step, next, store);
    results.push(await run);
  }
  next({ type: type.SUCCESS });
  return results;
}

const isChain = (action: unknown): action is ChainAction =>
  typeof action === 'object' &&
  action !== null &&
  'asyncActionChain' in action &&
  Array.isArray(action.asyncActionChain);

export const asyncActionChainMiddleware: AppMiddleware = (store) => (next) => (action) =>
  isChain(action) ? runChain(action, next, store) : next(action);
