import { useRef } from 'react';
import { View } from 'react-native';

import { useVisibleEffect } from '#/platform/navigation';

import { FALL_DURATION_MS, type FallingViewProps, FALL_OFFSET } from './FallingViewProps';
import { getAnimationDuration } from './index';

const keyframeTransforms = [-FALL_OFFSET, 0, FALL_OFFSET].map((y) => `translateY(${y}px)`);

/**
 * Falls past its place as long as it is in view. Who wants less motion doesn't see it. The browser does it beside the
 * page's own work, so that a press meanwhile is answered at once.
 */
export const FallingView = ({ isFalling, style, children }: FallingViewProps) => {
  const view = useRef<View & HTMLElement>(null);
  useVisibleEffect(() => {
    if (!isFalling || !getAnimationDuration(FALL_DURATION_MS)) return undefined;
    const falls = view.current?.animate(
      { opacity: [0, 1, 0], transform: keyframeTransforms },
      { duration: FALL_DURATION_MS, iterations: Infinity, easing: 'ease-out' },
    );
    return () => falls?.cancel();
  }, [isFalling]);
  return (
    <View ref={view} aria-hidden style={[style, { opacity: 0 }]}>
      {children}
    </View>
  );
};
