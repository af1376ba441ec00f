/*
 * Shows a row of tabs that scrolls sideways, with a line under the current one. Each tab reports
 * its width after its layout. Once all widths are known, they are added up to positions, which
 * place the line and scroll the current tab into view. The line follows `position` if the caller
 * passes it, and otherwise animates to `index`.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Image, ScrollView, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { useTransitionValue } from '#/components/page/motion/useTransitionValue';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { waitForPaint } from '#/platform/idle';
import { useEffectEvent } from '#/platform/useEffectEvent';

interface Page {
  /**
   * The measured widths are stored under this key, so it must be unique and stay the same between
   * renders.
   */
  key: string;
  name: string;
  image?: ImageKey;
  /**
   * 0 is shown too; only `undefined` hides the count.
   */
  passengerCount?: number;
}

interface Props {
  pages: readonly Page[];
  index: number;
  onPress: (index: number) => void;
  /**
   * Counted in tabs: 0.5 is halfway between the first two. It moves only the line, while `index`
   * still decides which tab is current and scrolled to.
   */
  position?: Animated.Value;
}

interface TabLayout {
  x: number;
  width: number;
}

/**
 * Adds up the widths, because browsers report when a tab grows, but not when the tabs before it
 * move it.
 */
const getTabLayouts = (widths: readonly number[]): TabLayout[] => {
  // The right edge of the tabs so far. Widths of 80 and 100 give the positions 4 and 84: the first
  // tab raises `end` from 4 to 84, and subtracting its width gives its start.
  let end = EDGE_PADDING;
  return widths.map((width) => ({ x: (end += width) - width, width }));
};

const TabIndicator = ({
  layouts,
  position,
}: {
  layouts: TabLayout[];
  position: Animated.Value;
}) => {
  // With tabs at 4 and 84, a position of 0.5 puts the line at 44. Clamping keeps it within the
  // outer tabs if the position goes below 0 or beyond the last index. An interpolation needs at
  // least two points, so this must not be rendered for a single tab.
  const interpolate = (toValue: (layout: TabLayout) => number) =>
    position.interpolate({
      inputRange: layouts.map((_layout, index) => index),
      outputRange: layouts.map(toValue),
      extrapolate: 'clamp',
    });
  const left = interpolate(({ x }) => x);
  const width = interpolate((layout) => layout.width);
  return <Animated.View style={[styles.line, { left, width }]} />;
};

/**
 * As a component of its own, it can call the hook only when there is no `position`, without
 * breaking the rules of hooks.
 */
const AnimatedTabIndicator = ({ layouts, index }: { layouts: TabLayout[]; index: number }) => (
  <TabIndicator
    layouts={layouts}
    position={useTransitionValue(index, { duration: INDICATOR_DURATION_MS, affectsLayout: true })}
  />
);

const PassengerCount = ({ count }: { count: number }) => (
  <View style={styles.passengerCount}>
    <Text variant="strong" tone="inverse">
      (
    </Text>
    <Icon name="PERSON" color="WHITE" size={12} lineHeight={20} />
    <Text variant="strong" tone="inverse">{` ${count})`}</Text>
  </View>
);

export const PageTabs = ({ pages, index, onPress, position }: Props) => {
  const scrollRef = useRef<ScrollView>(null);
  // Stored by key and not by index, so a width stays with its tab if the pages change their order.
  // Widths of removed pages remain here, but are not read.
  const [widths, setWidths] = useState<Readonly<Record<string, number | undefined>>>({});
  // A tab without a width adds nothing to the list, which shifts the indices of the tabs after it.
  // The layouts are therefore used only when there are as many as pages.
  const tabLayouts = getTabLayouts(pages.flatMap(({ key }) => widths[key] ?? []));
  const areMeasured = tabLayouts.length === pages.length;
  // Undefined until all tabs are measured, or if no tab has this index. The effect does not scroll
  // then.
  const tabStart = areMeasured ? tabLayouts[index]?.x : undefined;
  // A tab that starts at 200 is scrolled to 152, so the end of the previous tab stays visible.
  // Near the start the result would be negative, and 0 is used.
  const scrollToTab = useEffectEvent(() => {
    scrollRef.current?.scrollTo({
      x: Math.max((tabStart ?? 0) - PREVIOUS_TAB_PEEK, 0),
      animated: true,
    });
  });
  // Wait for the paint, because scrolling forces browsers to compute the layout first.
  useEffect(() => {
    // This also runs when the tab has moved because one before it has grown, not just when `index`
    // changes.
    if (tabStart !== undefined) void waitForPaint().then(() => scrollToTab());
  }, [tabStart]);

  return (
    <View>
      <ScrollView
        ref={scrollRef}
        contentContainerStyle={styles.tabs}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {pages.map((page, tabIndex) => (
          <View
            key={page.key}
            onLayout={({ nativeEvent: { layout } }) =>
              setWidths((previous) => ({ ...previous, [page.key]: layout.width }))
            }
            style={styles.container}
          >
            {tabIndex > 0 && <View style={styles.divider} />}
            <Touchable
              aria-current={tabIndex === index}
              aria-label={
                page.passengerCount === undefined
                  ? undefined
                  : `${page.name} (${page.passengerCount})`
              }
              onPress={() => onPress(tabIndex)}
              style={[styles.tab, tabIndex !== index && styles.inactiveTab]}
            >
              {page.image && (
                <Image accessible={false} source={images[page.image]} style={styles.image} />
              )}
              <Text variant="strong" tone="inverse">
                {page.name}
              </Text>
              {page.passengerCount !== undefined && <PassengerCount count={page.passengerCount} />}
            </Touchable>
          </View>
        ))}
        {areMeasured &&
          tabLayouts.length > 1 &&
          (position ? (
            <TabIndicator layouts={tabLayouts} position={position} />
          ) : (
            <AnimatedTabIndicator layouts={tabLayouts} index={index} />
          ))}
      </ScrollView>
    </View>
  );
};

/**
 * Both the padding of the row and the start of the first tab in `getTabLayouts`. If they differed,
 * the line would be beside its tab.
 */
const EDGE_PADDING = 4;
const PREVIOUS_TAB_PEEK = 48;
const INDICATOR_DURATION_MS = 300;

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: EDGE_PADDING },
  container: { flexDirection: 'row', alignItems: 'center' },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 16,
  },
  passengerCount: { flexDirection: 'row', alignItems: 'center' },
  image: { width: 14, height: 14 },
  inactiveTab: { opacity: 0.9 },
  divider: { width: 1, height: 12, backgroundColor: colors.WHITE },
  line: {
    position: 'absolute',
    bottom: 0,
    height: 3,
    borderRadius: 1.5,
    backgroundColor: colors.WHITE,
  },
});
