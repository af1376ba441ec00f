import type { ScrollViewProps } from 'react-native';

/** What makes a list of pages stop at each of them. The pages themselves say where. */
export const getSnapProps = (isVertical: boolean, _itemWidth?: number): ScrollViewProps => ({
  // React Native's types do not know it, its drawing in a browser does.
  style: { scrollSnapType: isVertical ? 'y mandatory' : 'x mandatory' } as object,
});
