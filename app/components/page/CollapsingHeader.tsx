import { type ReactNode, useState } from 'react';
import { Animated, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { useScrollOffset } from './motion/useScrollOffset';

/** A head that shrinks while the page scrolls. Its heights reach from the page's upper edge, or from the bar there. */
export interface CollapsingHeader {
  height: number;
  minHeight: number;
  /** How far what follows lies over it, and slides on over it. */
  overlap?: number;
  /** Of the page below it, for session recording. */
  fsClass?: string;
  /** The bar above it goes away too. */
  hidesSubheader?: boolean;
  /** `y` is how far the page has scrolled. What is drawn moves up with it until the least height is left. */
  render: (y: Animated.Value) => ReactNode;
}

/** What stands above a head, and may open over the whole page. */
export interface PageSubheader {
  height: number;
  view: ReactNode;
}

/** What scrolls moves the head, and keeps room for it. */
export interface CollapsingHeaderScroll {
  onAnimatedScroll: ScrollViewProps['onScroll'];
  /** What the head covers until it has shrunk. */
  topInset: number;
}

interface Props {
  head: CollapsingHeader;
  subheader?: PageSubheader;
  /** Stands below the head, and stays in view. */
  header?: ReactNode;
  children: (scrolling: CollapsingHeaderScroll) => ReactNode;
}

/** Draws a page's head above what scrolls. */
export const CollapsingHeaderLayout = ({ head, subheader, header, children }: Props) => {
  const { height, minHeight, overlap, hidesSubheader = false, render } = head;
  const barHeight = subheader?.height ?? 0;
  const { scrollY, follow } = useScrollOffset();
  const [headerHeight, setHeaderHeight] = useState(0);
  const moveUp = (way: number) => ({
    transform: [
      {
        translateY: scrollY.interpolate({
          inputRange: [0, way],
          outputRange: [0, -way],
          extrapolate: 'clamp',
        }),
      },
    ],
  });
  const barWay = hidesSubheader ? barHeight : 0;
  const headWay = height - minHeight;
  const way = headWay - (overlap ?? 0) + barWay;
  return (
    <>
      {subheader && (
        <Animated.View
          pointerEvents="box-none"
          // Whoever comes to it by keyboard finds it in view, until the page scrolls again.
          onFocus={() => scrollY.setValue(0)}
          style={[styles.bar, hidesSubheader && moveUp(barHeight)]}
        >
          {subheader.view}
        </Animated.View>
      )}
      <Animated.View
        pointerEvents="box-none"
        style={[
          styles.head,
          overlap === undefined && styles.above,
          { top: barHeight, height },
          moveUp(headWay + barWay),
        ]}
      >
        {render(scrollY)}
      </Animated.View>
      {header && (
        <Animated.View
          pointerEvents="box-none"
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
          style={[
            styles.head,
            styles.above,
            { top: barHeight + height - (overlap ?? 0) },
            moveUp(way),
          ]}
        >
          {header}
        </Animated.View>
      )}
      <View style={{ height: barHeight - barWay + minHeight + headerHeight }} />
      {children({ onAnimatedScroll: follow, topInset: way })}
    </>
  );
};

const styles = StyleSheet.create({
  // It comes first for the keyboard and for screen readers.
  head: { position: 'absolute', left: 0, right: 0 },
  above: { zIndex: 1 },
  bar: { ...StyleSheet.absoluteFill, zIndex: 2 },
});
