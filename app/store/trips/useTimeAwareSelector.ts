import { useCallback, useRef, useSyncExternalStore } from 'react';
import { shallowEqual, useStore } from 'react-redux';

import { getMinute, onMinute } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';

/** React asks several times for each drawing: the answer holds until the state or the minute is another one. */
const memoizeByMinute = <Result>(select: (state: RootState) => Result) => {
  let last: { state: RootState; minute: number; answer: Result } | undefined;
  return (state: RootState): Result => {
    const minute = getMinute();
    if (last?.state !== state || last.minute !== minute) {
      last = { state, minute, answer: select(state) };
    }
    return last.answer;
  };
};

/**
 * `useSelector` for what depends on the time too: it is asked again when a minute begins. The component is
 * drawn only when the answer holds something else than before.
 */
export function useTimeAwareSelector<Result>(select: (state: RootState) => Result): Result {
  const store = useStore<RootState>();
  const former = useRef<Result>(undefined);
  const subscribe = useCallback(
    (notify: () => void) => {
      const ends = [store.subscribe(notify), onMinute(notify)];
      return () => ends.forEach((end) => end());
    },
    [store],
  );
  const ask = memoizeByMinute(select);
  const getAnswer = () => {
    const answer = ask(store.getState());
    if (!shallowEqual(former.current, answer)) former.current = answer;
    return former.current as Result;
  };
  return useSyncExternalStore(subscribe, getAnswer, getAnswer);
}
