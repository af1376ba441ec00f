import type { ScrollViewProps } from 'react-native';

/** What makes a list of pages stop at each of them. */
export const getSnapProps = (_isVertical: boolean, itemWidth?: number): ScrollViewProps =>
  itemWidth
    ? { snapToInterval: itemWidth, disableIntervalMomentum: true, decelerationRate: 'fast' }
    : { pagingEnabled: true };
