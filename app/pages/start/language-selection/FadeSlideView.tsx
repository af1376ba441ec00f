import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { TransitionView } from '#/components/page/motion/TransitionView';

interface Props {
  isVisible: boolean;
  /** Milliseconds before it comes, how long that lasts, and how long its leaving lasts. */
  delay?: number;
  duration: number;
  exitDuration?: number;
  /** Where it comes from and, with `exitOffset`, where it goes, in points below its place. */
  enterOffset?: number;
  exitOffset?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A block that fades in towards its place, and away from it. */
export const FadeSlideView = ({
  isVisible,
  delay = 0,
  duration,
  exitDuration = duration,
  enterOffset = 24,
  exitOffset = -24,
  ...others
}: Props) => (
  <TransitionView
    from={{ opacity: 0, translateY: enterOffset }}
    to={isVisible ? { opacity: 1 } : { opacity: 0, translateY: exitOffset }}
    delay={isVisible ? delay : 0}
    duration={isVisible ? duration : exitDuration}
    {...others}
  />
);
