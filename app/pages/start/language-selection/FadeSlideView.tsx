/*
 * Fades a block in while it slides to its place, and out again when `isVisible` turns false, by
 * giving `TransitionView` another target.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { TransitionView } from '#/components/page/motion/TransitionView';

interface Props {
  isVisible: boolean;
  delay?: number;
  duration: number;
  exitDuration?: number;
  /** Distance below the final position from which it appears, and to which it leaves, in points. */
  enterOffset?: number;
  exitOffset?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * `delay` holds back only the entrance: with a delay of 300, leaving still starts at once. Without
 * `exitDuration`, leaving lasts as long as coming.
 */
export const FadeSlideView = ({
  isVisible,
  delay = 0,
  duration,
  exitDuration = duration,
  enterOffset = 24,
  exitOffset = -24,
  ...viewProps
}: Props) => (
  <TransitionView
    from={{ opacity: 0, translateY: enterOffset }}
    to={isVisible ? { opacity: 1 } : { opacity: 0, translateY: exitOffset }}
    delay={isVisible ? delay : 0}
    duration={isVisible ? duration : exitDuration}
    {...viewProps}
  />
);
