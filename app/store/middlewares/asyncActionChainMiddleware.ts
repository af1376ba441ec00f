import {
  type AppMiddleware,
  type ChainAction,
  type Failure,
  isFailure,
  type Next,
  type StoreAccess,
} from '#/store/asyncActions';

import { resolvePromise } from './asyncActionMiddleware';
import { dataFields } from './dataFields';
import { isParallelAction, resolveAllPromises } from './multipleAsyncActionMiddleware';

/** Runs the steps one after another. A failed step shows by its own FAIL and stops nothing. */
async function runChain(action: ChainAction, next: Next, store: StoreAccess): Promise<unknown> {
  next({ ...dataFields(action), type: action.type.START });
  let firstFailure: Failure | undefined;
  let lastAnswer: unknown;
  for (const step of action.asyncActionChain) {
    lastAnswer = isParallelAction(step)
      ? await resolveAllPromises(step, next, store)
      : await resolvePromise(step, next, store);
    if (isFailure(lastAnswer)) firstFailure ??= lastAnswer;
  }
  next({ type: action.type.SUCCESS });
  return firstFailure ?? lastAnswer;
}

const isChainAction = (action: unknown): action is ChainAction =>
  typeof action === 'object' &&
  action !== null &&
  'asyncActionChain' in action &&
  Array.isArray(action.asyncActionChain);

export const asyncActionChainMiddleware: AppMiddleware = (store) => (next) => (action) =>
  isChainAction(action) ? runChain(action, next, store) : next(action);
