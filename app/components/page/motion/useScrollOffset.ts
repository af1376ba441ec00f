import { useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { hasNativeDriver } from './index';

type Listener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** For what moves with a page: how far that has scrolled, and the `follow` that tells it. The listener never changes. */
export const useScrollOffset = (listener?: Listener) => {
  const [offset] = useState(() => {
    const scrollY = new Animated.Value(0);
    const follow = Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver: hasNativeDriver,
      listener,
    });
    return { scrollY, follow };
  });
  return offset;
};
