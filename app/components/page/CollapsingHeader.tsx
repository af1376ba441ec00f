import { type ReactNode, useState } from 'react';
import { Animated, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { useScrollOffset } from './motion/useScrollOffset';

export interface CollapsingHeader {
  height: number;
  minHeight: number;
  /**
   * How many points of the header the content covers. If it is set, the content scrolls over the
   * header instead of under it.
   */
  overlap?: number;
  fsClass?: string;
  hidesSubheader?: boolean;
  /**
   * `y` is the scroll offset of the page. The layout already moves the result up until `minHeight`
   * is left.
   */
  render: (y: Animated.Value) => ReactNode;
}

export interface PageSubheader {
  height: number;
  view: ReactNode;
}

export interface CollapsingHeaderScroll {
  onAnimatedScroll: ScrollViewProps['onScroll'];
  topInset: number;
}

interface Props {
  collapsingHeader: CollapsingHeader;
  subheader?: PageSubheader;
  header?: ReactNode;
  children: (scrolling: CollapsingHeaderScroll) => ReactNode;
}

export const CollapsingHeaderLayout = ({
  collapsingHeader,
  subheader,
  header,
  children,
}: Props) => {
  const { height, minHeight, overlap, hidesSubheader = false, render } = collapsingHeader;
  const subheaderHeight = subheader?.height ?? 0;
  const { scrollY, onScroll } = useScrollOffset();
  const [headerHeight, setHeaderHeight] = useState(0);
  const moveUp = (distance: number) => ({
    transform: [
      {
        translateY: scrollY.interpolate({
          inputRange: [0, distance],
          outputRange: [0, -distance],
          extrapolate: 'clamp',
        }),
      },
    ],
  });
  const subheaderShift = hidesSubheader ? subheaderHeight : 0;
  const headerShift = height - minHeight;
  const contentShift = headerShift - (overlap ?? 0) + subheaderShift;
  return (
    <>
      {subheader && (
        <Animated.View
          pointerEvents="box-none"
          // Shows the subheader again when it gets the keyboard focus. The next scroll hides it.
          onFocus={() => scrollY.setValue(0)}
          style={[styles.subheader, hidesSubheader && moveUp(subheaderHeight)]}
        >
          {subheader.view}
        </Animated.View>
      )}
      <Animated.View
        pointerEvents="box-none"
        style={[
          styles.header,
          overlap === undefined && styles.above,
          { top: subheaderHeight, height },
          moveUp(headerShift + subheaderShift),
        ]}
      >
        {render(scrollY)}
      </Animated.View>
      {header && (
        <Animated.View
          pointerEvents="box-none"
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
          style={[
            styles.header,
            styles.above,
            { top: subheaderHeight + height - (overlap ?? 0) },
            moveUp(contentShift),
          ]}
        >
          {header}
        </Animated.View>
      )}
      <View style={{ height: subheaderHeight - subheaderShift + minHeight + headerHeight }} />
      {children({ onAnimatedScroll: onScroll, topInset: contentShift })}
    </>
  );
};

const styles = StyleSheet.create({
  // The header comes before the content for keyboards and screen readers, and `above` puts it on
  // top.
  header: { position: 'absolute', left: 0, right: 0 },
  above: { zIndex: 1 },
  subheader: { ...StyleSheet.absoluteFill, zIndex: 2 },
});
