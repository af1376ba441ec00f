import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { PULSE_DURATION_MS, type PulseProps } from './PulseProps';
import { getAnimationDuration } from './index';

/**
 * All placeholders pulse in sync, because their animations have the same start time. The browser
 * runs them outside of the main thread.
 */
export const Pulse = ({ style, children }: PulseProps) => {
  const view = useRef<View & HTMLElement>(null);
  useLayoutEffect(() => {
    if (!getAnimationDuration(PULSE_DURATION_MS)) return;
    const animation = view.current?.animate(
      { opacity: [1, 0.5, 1], easing: 'ease-in-out' },
      { duration: 2 * PULSE_DURATION_MS, iterations: Infinity },
    );
    if (animation) animation.startTime = 0;
  }, []);
  return (
    <View ref={view} aria-hidden style={style}>
      {children}
    </View>
  );
};
