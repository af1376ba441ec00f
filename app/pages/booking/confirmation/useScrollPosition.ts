import { useState } from 'react';

import { useScrollOffset } from '#/components/page/motion/useScrollOffset';

/** The heights of the page's beginning and end, in points. */
const TOP_ZONE_HEIGHT = 500;
const BOTTOM_ZONE_HEIGHT = 300;

/** Follows the page: what moves by it, and whether its first screen and its end are both out of sight. */
export const useScrollPosition = () => {
  const [isInMiddle, setAmid] = useState(false);
  const following = useScrollOffset(({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
    setAmid(contentOffset.y >= TOP_ZONE_HEIGHT && left >= BOTTOM_ZONE_HEIGHT);
  });
  return { ...following, isInMiddle };
};
