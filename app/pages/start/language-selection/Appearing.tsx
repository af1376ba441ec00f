import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Moving } from '#/components/page/motion/Moving';

interface Props {
  isShown: boolean;
  /** Milliseconds before it comes, how long that lasts, and how long its leaving lasts. */
  delay?: number;
  duration: number;
  leaveDuration?: number;
  /** Where it comes from and, with `leavesTo`, where it goes, in points below its place. */
  comesFrom?: number;
  leavesTo?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A block that fades in towards its place, and away from it. */
export const Appearing = ({
  isShown,
  delay = 0,
  duration,
  leaveDuration = duration,
  comesFrom = 24,
  leavesTo = -24,
  ...others
}: Props) => (
  <Moving
    from={{ opacity: 0, translateY: comesFrom }}
    to={isShown ? { opacity: 1 } : { opacity: 0, translateY: leavesTo }}
    delay={isShown ? delay : 0}
    duration={isShown ? duration : leaveDuration}
    {...others}
  />
);
