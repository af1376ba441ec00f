import { useState } from 'react';

import { useScrollOffset } from '#/components/page/motion/useScrollOffset';

const TOP_ZONE_HEIGHT = 500;
const BOTTOM_ZONE_HEIGHT = 300;

export const useScrollPosition = () => {
  const [isInMiddle, setIsInMiddle] = useState(false);
  const scrollOffset = useScrollOffset(({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const remaining = contentSize.height - layoutMeasurement.height - contentOffset.y;
    setIsInMiddle(contentOffset.y >= TOP_ZONE_HEIGHT && remaining >= BOTTOM_ZONE_HEIGHT);
  });
  return { ...scrollOffset, isInMiddle };
};
