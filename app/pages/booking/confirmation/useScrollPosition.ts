import { useState } from 'react';

import { useScrollOffset } from '#/components/page/motion/useScrollOffset';

const TOP_ZONE_HEIGHT = 500;
const BOTTOM_ZONE_HEIGHT = 300;

/**
 * Returns the scroll offset with its handler, and whether neither the start nor the end of the page
 * is visible.
 */
export const useScrollPosition = () => {
  const [isInMiddle, setInMiddle] = useState(false);
  const scrollOffset = useScrollOffset(({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const remaining = contentSize.height - layoutMeasurement.height - contentOffset.y;
    setInMiddle(contentOffset.y >= TOP_ZONE_HEIGHT && remaining >= BOTTOM_ZONE_HEIGHT);
  });
  return { ...scrollOffset, isInMiddle };
};
