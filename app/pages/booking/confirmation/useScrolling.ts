import { useState } from 'react';

import { useScrollOffset } from '#/components/page/motion/useScrollOffset';

/** The heights of the page's beginning and end, in points. */
const HEAD = 500;
const END = 300;

/** Follows the page: what moves by it, and whether its first screen and its end are both out of sight. */
export const useScrolling = () => {
  const [isAmid, setAmid] = useState(false);
  const following = useScrollOffset(({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
    setAmid(contentOffset.y >= HEAD && left >= END);
  });
  return { ...following, isAmid };
};
