import { useCallback, useLayoutEffect, useRef } from 'react';
import { addPendingEdit } from '#/platform/pending-edits';
import { useStableCallback } from '#/components/page/useStableCallback';

/**
 * Hands the last of many values on after a rest of `delay` milliseconds; `flush` does so at once. What is still
 * held back when the component goes away, or when a press begins, is handed on too.
 */
export const useDebouncedCallback = <Value>(handOver: (value: Value) => void, delay: number) => {
  const held = useRef<{ value: Value; timer: ReturnType<typeof setTimeout>; done: () => void }>(
    null,
  );
  const onHandOver = useStableCallback(handOver);

  const cancel = useCallback(() => {
    if (held.current) {
      clearTimeout(held.current.timer);
      held.current.done();
      held.current = null;
    }
  }, []);

  const flush = useCallback(() => {
    if (held.current) {
      const { value } = held.current;
      cancel();
      onHandOver(value);
    }
  }, [cancel, onHandOver]);

  const schedule = useCallback(
    (value: Value) => {
      cancel();
      held.current = { value, timer: setTimeout(flush, delay), done: addPendingEdit(flush) };
    },
    [cancel, flush, delay],
  );

  useLayoutEffect(() => flush, [flush]);

  return { schedule, flush, cancel };
};
