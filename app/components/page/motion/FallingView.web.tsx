import { useRef } from 'react';
import { View } from 'react-native';

import { useVisibleEffect } from '#/platform/navigation';

import {
  FALL_COUNT,
  FALL_DURATION_MS,
  type FallingViewProps,
  FALL_OFFSET,
} from './FallingViewProps';
import { getAnimationDuration } from './index';

const keyframeTransforms = [-FALL_OFFSET, 0, FALL_OFFSET].map((y) => `translateY(${y}px)`);

/**
 * Falls past its position a few times when it becomes visible. Hidden if the device reduces motion.
 * The browser runs the animation outside of the main thread, so that it does not delay presses.
 */
export const FallingView = ({ isFalling, style, children }: FallingViewProps) => {
  const view = useRef<View & HTMLElement>(null);
  useVisibleEffect(() => {
    if (!isFalling || !getAnimationDuration(FALL_DURATION_MS)) return undefined;
    const animation = view.current?.animate(
      { opacity: [0, 1, 0], transform: keyframeTransforms },
      { duration: FALL_DURATION_MS, iterations: FALL_COUNT, easing: 'ease-out' },
    );
    return () => animation?.cancel();
  }, [isFalling]);
  return (
    <View ref={view} aria-hidden style={[style, { opacity: 0 }]}>
      {children}
    </View>
  );
};
