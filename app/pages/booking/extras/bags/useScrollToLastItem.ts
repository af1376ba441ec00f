import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { useFormScrollRef } from '#/components/form/engine/FormScrollView';
import { isMotionReduced } from '#/platform/motion';

const MARGIN_BELOW = 16;

/**
 * Scrolls the page when a list has grown, until its last item is fully visible above the footer.
 * Attach the returned ref to that item.
 */
export const useScrollToLastItem = (count: number) => {
  const lastItem = useRef<View>(null);
  const scrollRef = useFormScrollRef();
  const previousCount = useRef(count);
  useEffect(() => {
    const hasGrown = count > previousCount.current;
    previousCount.current = count;
    const scrollView = scrollRef?.current;
    const frame = scrollView?.getNativeScrollRef();
    if (!hasGrown || !frame || !lastItem.current) return;
    const hiddenHeight =
      lastItem.current.getBoundingClientRect().bottom +
      MARGIN_BELOW -
      frame.getBoundingClientRect().bottom;
    if (hiddenHeight > 0)
      scrollView?.scrollTo({ y: frame.scrollTop + hiddenHeight, animated: !isMotionReduced() });
  }, [count, scrollRef]);
  return lastItem;
};
