import { useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { hasNativeDriver } from './index';

type Listener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** For what moves with a page: how far that has scrolled, and the `follow` that tells it. The listener never changes. */
export const useScrollOffset = (listener?: Listener) => {
  const [offset] = useState(() => {
    const y = new Animated.Value(0);
    const follow = Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
      useNativeDriver: hasNativeDriver,
      listener,
    });
    return { y, follow };
  });
  return offset;
};
