import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { BEAT, type BeatingProps } from './BeatingProps';
import { motionTime } from './index';

/** Everything that is still coming beats together. The browser does it beside the page's own work. */
export const Beating = ({ style, children }: BeatingProps) => {
  const view = useRef<View & HTMLElement>(null);
  useLayoutEffect(() => {
    if (!motionTime(BEAT)) return;
    const beat = view.current?.animate(
      { opacity: [1, 0.5, 1], easing: 'ease-in-out' },
      { duration: 2 * BEAT, iterations: Infinity },
    );
    if (beat) beat.startTime = 0;
  }, []);
  return (
    <View ref={view} aria-hidden style={style}>
      {children}
    </View>
  );
};
