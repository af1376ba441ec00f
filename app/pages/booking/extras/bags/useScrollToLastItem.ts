import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { useFormScrollRef } from '#/components/form/engine/FormScrollView';
import { isMotionReduced } from '#/platform/motion';

/** Below what was added, so that one sees that it ends there. */
const MARGIN_BELOW = 16;

/** Scrolls the page, when a list has grown, until its last item stands whole above the footer. The ref is that item's. */
export const useScrollToLastItem = (count: number) => {
  const last = useRef<View>(null);
  const scroller = useFormScrollRef();
  const before = useRef(count);
  useEffect(() => {
    const hasGrown = count > before.current;
    before.current = count;
    const page = scroller?.current;
    const frame = page?.getNativeScrollRef();
    if (!hasGrown || !frame || !last.current) return;
    const hidden =
      last.current.getBoundingClientRect().bottom +
      MARGIN_BELOW -
      frame.getBoundingClientRect().bottom;
    if (hidden > 0) page?.scrollTo({ y: frame.scrollTop + hidden, animated: !isMotionReduced() });
  }, [count, scroller]);
  return last;
};
