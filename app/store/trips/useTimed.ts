import { useCallback, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';

import { onMinute } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';

/**
 * `useSelector` for what depends on the time too: it is asked again when a minute begins. The component is
 * drawn only when the answer is another one, so the selector has to keep what has not changed.
 */
export function useTimed<Answer>(select: (state: RootState) => Answer): Answer {
  const store = useStore<RootState>();
  const subscribe = useCallback(
    (notify: () => void) => {
      const ends = [store.subscribe(notify), onMinute(notify)];
      return () => ends.forEach((end) => end());
    },
    [store],
  );
  const getAnswer = () => select(store.getState());
  return useSyncExternalStore(subscribe, getAnswer, getAnswer);
}
