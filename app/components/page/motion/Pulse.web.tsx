import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { PULSE_DURATION_MS, type PulseProps } from './PulseProps';
import { getAnimationDuration } from './index';

/** Everything that is still coming beats together. The browser does it beside the page's own work. */
export const Pulse = ({ style, children }: PulseProps) => {
  const view = useRef<View & HTMLElement>(null);
  useLayoutEffect(() => {
    if (!getAnimationDuration(PULSE_DURATION_MS)) return;
    const beat = view.current?.animate(
      { opacity: [1, 0.5, 1], easing: 'ease-in-out' },
      { duration: 2 * PULSE_DURATION_MS, iterations: Infinity },
    );
    if (beat) beat.startTime = 0;
  }, []);
  return (
    <View ref={view} aria-hidden style={style}>
      {children}
    </View>
  );
};
