import { type ReactNode, useState } from 'react';
import { Animated, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { hasNativeDriver } from './motion';

/** A head that shrinks while the page scrolls. Its heights reach from the page's upper edge. */
export interface PageHead {
  height: number;
  minHeight: number;
  /** Of the page below it, for session recording. */
  fsClass?: string;
  /** `y` is how far the page has scrolled. What is drawn moves up with it until the least height is left. */
  draw: (y: Animated.Value) => ReactNode;
}

/** What scrolls moves the head, and keeps room for it. */
export interface HeadScrolling {
  onFollow: ScrollViewProps['onScroll'];
  room: number;
  /** How much of the page the head covers once it has shrunk. */
  covered: number;
}

interface Props {
  head: PageHead;
  /** Stands below the head, and stays in view. */
  header?: ReactNode;
  children: (scrolling: HeadScrolling) => ReactNode;
}

/** Draws a page's head above what scrolls. */
export const BelowHead = ({ head, header, children }: Props) => {
  const { height, minHeight, draw } = head;
  const [y] = useState(() => new Animated.Value(0));
  const [follow] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
      useNativeDriver: hasNativeDriver,
    }),
  );
  const [headerHeight, setHeaderHeight] = useState(0);
  const way = height - minHeight;
  const translateY = y.interpolate({
    inputRange: [0, way],
    outputRange: [0, -way],
    extrapolate: 'clamp',
  });
  return (
    <>
      <Animated.View
        pointerEvents="box-none"
        style={[styles.above, { transform: [{ translateY }] }]}
      >
        <View pointerEvents="box-none" style={{ height }}>
          {draw(y)}
        </View>
        {header && (
          <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
            {header}
          </View>
        )}
      </Animated.View>
      {children({
        onFollow: follow,
        room: height + headerHeight,
        covered: minHeight + headerHeight,
      })}
    </>
  );
};

const styles = StyleSheet.create({
  // It comes first for the keyboard and for screen readers.
  above: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
