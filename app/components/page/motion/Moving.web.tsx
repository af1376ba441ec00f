import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { motionTime } from './index';
import type { MovingProps } from './MovingProps';

const toFrame = (opacity: number, translateY: number) => ({
  opacity,
  transform: `translateY(${translateY}px)`,
});

/** Fades and moves its content up or down. The browser does it beside the page's own work. */
export const Moving = ({ from, to, duration, delay = 0, style, children }: MovingProps) => {
  const view = useRef<View & HTMLElement>(null);
  const place = useRef(from ?? to);
  const { opacity, translateY = 0 } = to;
  useLayoutEffect(() => {
    const before = place.current;
    place.current = { opacity, translateY };
    if (before.opacity === opacity && (before.translateY ?? 0) === translateY) return;
    view.current?.animate(
      [toFrame(before.opacity, before.translateY ?? 0), toFrame(opacity, translateY)],
      {
        duration: motionTime(duration),
        delay: motionTime(delay),
        easing: 'cubic-bezier(.215,.61,.355,1)',
        fill: 'backwards',
      },
    );
  }, [opacity, translateY, duration, delay]);
  return (
    <View ref={view} style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </View>
  );
};
