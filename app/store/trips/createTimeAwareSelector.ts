import { shallowEqual } from 'react-redux';
import { createSelectorCreator, lruMemoize } from 'reselect';

/**
 * `createSelector` for what depends on the time: the same state may have another answer a minute later, so the
 * inputs are always asked. An answer that holds the same as the former one is the former one.
 */
export const createTimeAwareSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
  argsMemoize: <Ask extends (...args: never[]) => unknown>(ask: Ask) => ask,
});
