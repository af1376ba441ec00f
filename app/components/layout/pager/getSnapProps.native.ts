/*
 * Makes a swipe stop at the next item if there is an item width, and otherwise pages by the size
 * of the scroll view.
 */
import type { ScrollViewProps } from 'react-native';

export const getSnapProps = (_isVertical: boolean, itemWidth?: number): ScrollViewProps =>
  itemWidth
    ? { snapToInterval: itemWidth, disableIntervalMomentum: true, decelerationRate: 'fast' }
    : { pagingEnabled: true };
