import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { useFormScroller } from '#/components/form/engine/FormScrollView';
import { isMotionReduced } from '#/platform/motion';

/** Below what was added, so that one sees that it ends there. */
const ROOM = 16;

/** Scrolls the page, when a list has grown, until its last item stands whole above the footer. The ref is that item's. */
export const useShownWhole = (count: number) => {
  const last = useRef<View>(null);
  const scroller = useFormScroller();
  const before = useRef(count);
  useEffect(() => {
    const hasGrown = count > before.current;
    before.current = count;
    const page = scroller?.current;
    const frame = page?.getNativeScrollRef();
    if (!hasGrown || !frame || !last.current) return;
    const hidden =
      last.current.getBoundingClientRect().bottom + ROOM - frame.getBoundingClientRect().bottom;
    if (hidden > 0) page?.scrollTo({ y: frame.scrollTop + hidden, animated: !isMotionReduced() });
  }, [count, scroller]);
  return last;
};
