import { useCallback, useLayoutEffect, useRef } from 'react';
import { addPendingEdit } from '#/platform/pending-edits';
import { useStableCallback } from '#/components/page/useStableCallback';

/**
 * Calls `callback` with the last value, after `delay` milliseconds without a new one. `flush` calls
 * it at once. This also happens when the component unmounts and when a press begins.
 */
export const useDebouncedCallback = <Value>(callback: (value: Value) => void, delay: number) => {
  const pending = useRef<{ value: Value; timer: ReturnType<typeof setTimeout>; done: () => void }>(
    null,
  );
  const stableCallback = useStableCallback(callback);

  const cancel = useCallback(() => {
    if (pending.current) {
      clearTimeout(pending.current.timer);
      pending.current.done();
      pending.current = null;
    }
  }, []);

  const flush = useCallback(() => {
    if (pending.current) {
      const { value } = pending.current;
      cancel();
      stableCallback(value);
    }
  }, [cancel, stableCallback]);

  const schedule = useCallback(
    (value: Value) => {
      cancel();
      pending.current = { value, timer: setTimeout(flush, delay), done: addPendingEdit(flush) };
    },
    [cancel, flush, delay],
  );

  useLayoutEffect(() => flush, [flush]);

  return { schedule, flush, cancel };
};
