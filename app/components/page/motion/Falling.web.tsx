import { useRef } from 'react';
import { View } from 'react-native';

import { useWhileSeen } from '#/platform/navigation';

import { FALL, type FallingProps, HALF_WAY } from './FallingProps';
import { motionTime } from './index';

const places = [-HALF_WAY, 0, HALF_WAY].map((y) => `translateY(${y}px)`);

/**
 * Falls past its place as long as it is in view. Who wants less motion doesn't see it. The browser does it beside the
 * page's own work, so that a press meanwhile is answered at once.
 */
export const Falling = ({ isFalling, style, children }: FallingProps) => {
  const view = useRef<View & HTMLElement>(null);
  useWhileSeen(() => {
    if (!isFalling || !motionTime(FALL)) return undefined;
    const falls = view.current?.animate(
      { opacity: [0, 1, 0], transform: places },
      { duration: FALL, iterations: Infinity, easing: 'ease-out' },
    );
    return () => falls?.cancel();
  }, [isFalling]);
  return (
    <View ref={view} aria-hidden style={[style, { opacity: 0 }]}>
      {children}
    </View>
  );
};
