import type { ScrollViewProps } from 'react-native';

export const getSnapProps = (isVertical: boolean, _itemWidth?: number): ScrollViewProps => ({
  // React Native Web supports this style, but React Native's types lack it.
  style: { scrollSnapType: isVertical ? 'y mandatory' : 'x mandatory' } as object,
});
