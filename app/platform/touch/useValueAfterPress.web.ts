import { useEffect, useState } from 'react';

const waiting = new Set<() => void>();
let isPressing = false;

const endPress = () => {
  isPressing = false;
  waiting.forEach((show) => show());
  waiting.clear();
};

document.addEventListener('mousedown', () => void (isPressing = true), { capture: true });
// The click follows the release at once, before any timer.
for (const end of ['mouseup', 'dragend'])
  document.addEventListener(end, () => void setTimeout(endPress), { capture: true });

/**
 * Returns a new value only after the current press has ended. A press takes the focus from a field,
 * and an error that appeared at that moment would move the pressed button away from the finger.
 */
export const useValueAfterPress = <Value>(value: Value): Value => {
  const [shownValue, setShownValue] = useState(value);
  useEffect(() => {
    const show = () => setShownValue(value);
    if (!isPressing) return show();
    waiting.add(show);
    return () => void waiting.delete(show);
  }, [value]);
  return shownValue;
};
