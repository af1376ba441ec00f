import { useCallback, useRef, useSyncExternalStore } from 'react';
import { shallowEqual, useStore } from 'react-redux';

import { onMinute } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';

/**
 * `useSelector` for what depends on the time too: it is asked again when a minute begins. The component is
 * drawn only when the answer holds something else than before.
 */
export function useTimed<Answer>(select: (state: RootState) => Answer): Answer {
  const store = useStore<RootState>();
  const former = useRef<Answer>(undefined);
  const subscribe = useCallback(
    (notify: () => void) => {
      const ends = [store.subscribe(notify), onMinute(notify)];
      return () => ends.forEach((end) => end());
    },
    [store],
  );
  const getAnswer = () => {
    const answer = select(store.getState());
    if (!shallowEqual(former.current, answer)) former.current = answer;
    return former.current as Answer;
  };
  return useSyncExternalStore(subscribe, getAnswer, getAnswer);
}
