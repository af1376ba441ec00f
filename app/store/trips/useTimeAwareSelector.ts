import { useCallback, useRef, useSyncExternalStore } from 'react';
import { shallowEqual, useStore } from 'react-redux';

import { getMinute, onMinute } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';

/**
 * React calls this several times per render, and needs the same result until the state or the
 * minute changes.
 */
const memoizeByMinute = <Result>(select: (state: RootState) => Result) => {
  let last: { state: RootState; minute: number; result: Result } | undefined;
  return (state: RootState): Result => {
    const minute = getMinute();
    if (last?.state !== state || last.minute !== minute) {
      last = { state, minute, result: select(state) };
    }
    return last.result;
  };
};

/**
 * Like `useSelector`, for results that depend on the time: also runs when a minute begins. The
 * component renders again only if the result is not shallowly equal to the previous one.
 */
export function useTimeAwareSelector<Result>(select: (state: RootState) => Result): Result {
  const store = useStore<RootState>();
  const previousResult = useRef<Result>(undefined);
  const subscribe = useCallback(
    (notify: () => void) => {
      const unsubscribers = [store.subscribe(notify), onMinute(notify)];
      return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
    },
    [store],
  );
  const selectMemoized = memoizeByMinute(select);
  const getResult = () => {
    const result = selectMemoized(store.getState());
    if (!shallowEqual(previousResult.current, result)) previousResult.current = result;
    return previousResult.current as Result;
  };
  return useSyncExternalStore(subscribe, getResult, getResult);
}
