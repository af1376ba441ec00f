import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { getAnimationDuration } from './index';
import type { TransitionViewProps } from './TransitionViewProps';

const toFrame = ({ opacity, translateY = 0, scale = 1 }: TransitionViewProps['to']) => ({
  opacity,
  transform: `translateY(${translateY}px) scale(${scale})`,
});

/** The browser runs the transition outside of the main thread. */
export const TransitionView = ({
  from,
  to,
  duration,
  delay = 0,
  style,
  children,
}: TransitionViewProps) => {
  const view = useRef<View & HTMLElement>(null);
  const currentState = useRef(from ?? to);
  const { opacity, translateY = 0, scale = 1 } = to;
  useLayoutEffect(() => {
    const before = toFrame(currentState.current);
    currentState.current = { opacity, translateY, scale };
    const after = toFrame(currentState.current);
    if (before.opacity === opacity && before.transform === after.transform) return;
    view.current?.animate([before, after], {
      duration: getAnimationDuration(duration),
      delay: getAnimationDuration(delay),
      easing: 'cubic-bezier(.215,.61,.355,1)',
      fill: 'backwards',
    });
  }, [opacity, translateY, scale, duration, delay]);
  return (
    <View ref={view} style={[style, { opacity, transform: [{ translateY }, { scale }] }]}>
      {children}
    </View>
  );
};
