import { useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { hasNativeDriver } from '#/components/page/motion';

/** The heights of the page's beginning and end, in points. */
const HEAD = 500;
const END = 300;

/** Follows the page: what moves by it, and whether its first screen and its end are both out of sight. */
export const useScrolling = () => {
  const [y] = useState(() => new Animated.Value(0));
  const [isAmid, setAmid] = useState(false);
  const [follow] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
      useNativeDriver: hasNativeDriver,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
        const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
        setAmid(contentOffset.y >= HEAD && left >= END);
      },
    }),
  );
  return { y, follow, isAmid };
};
