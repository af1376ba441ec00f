import { useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { hasNativeDriver } from './index';

type Listener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * Returns the scroll offset of a page as an animated value, and the `onScroll` event that updates
 * it. Later changes of `listener` have no effect.
 */
export const useScrollOffset = (listener?: Listener) => {
  const [offset] = useState(() => {
    const scrollY = new Animated.Value(0);
    const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver: hasNativeDriver,
      listener,
    });
    return { scrollY, onScroll };
  });
  return offset;
};
