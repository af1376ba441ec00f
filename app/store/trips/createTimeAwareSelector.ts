import { shallowEqual } from 'react-redux';
import { createSelectorCreator, lruMemoize } from 'reselect';

/**
 * Like `createSelector`, for results that depend on the time: its input selectors run on every
 * call, because the same state may give another result a minute later. Returns the previous result
 * if the new one is shallowly equal.
 */
export const createTimeAwareSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
  argsMemoize: <Selector extends (...args: never[]) => unknown>(selector: Selector) => selector,
});
