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
  key: string;
  name: string;
  /** Stands before the name. */
  image?: ImageKey;
  /** How many people the page lists. */
  people?: number;
}

interface Props {
  pages: readonly Page[];
  index: number;
  onPress: (index: number) => void;
  /** Where the pages stand between two rests: the line below the names follows it. */
  position?: Animated.Value;
}

interface TabLayout {
  x: number;
  width: number;
}

/** Where the names stand, side by side. A browser tells when one grows, not when those before it push it on. */
const getTabLayouts = (widths: readonly number[]): TabLayout[] => {
  let end = EDGE;
  return widths.map((width) => ({ x: (end += width) - width, width }));
};

/** Marks the page in view, or what is seen of two. */
const TabIndicator = ({ places, position }: { places: TabLayout[]; position: Animated.Value }) => {
  const follow = (toValue: (place: TabLayout) => number) =>
    position.interpolate({
      inputRange: places.map((_place, index) => index),
      outputRange: places.map(toValue),
      extrapolate: 'clamp',
    });
  const left = follow(({ x }) => x);
  const width = follow((place) => place.width);
  return <Animated.View style={[styles.line, { left, width }]} />;
};

/** The same where nothing tells its place between two rests: it glides there by itself. */
const AnimatedTabIndicator = ({ places, index }: { places: TabLayout[]; index: number }) => (
  <TabIndicator
    places={places}
    position={useTransitionValue(index, { duration: INDICATOR_DURATION_MS, affectsLayout: true })}
  />
);

const PassengerCount = ({ count }: { count: number }) => (
  <View style={styles.people}>
    <Text variant="strong" tone="inverse">
      (
    </Text>
    <Icon name="PERSON" color="WHITE" size={12} lineHeight={20} />
    <Text variant="strong" tone="inverse">{` ${count})`}</Text>
  </View>
);

/** Names the pages of a pager on a dark ground and leads to them. The one in view is kept in sight. */
export const PageTabs = ({ pages, index, onPress, position }: Props) => {
  const strip = useRef<ScrollView>(null);
  const [widths, setWidths] = useState<Readonly<Record<string, number | undefined>>>({});
  const known = getTabLayouts(pages.flatMap(({ key }) => widths[key] ?? []));
  const areKnown = known.length === pages.length;
  const start = areKnown ? known[index]?.x : undefined;
  const reveal = useEffectEvent(() => {
    strip.current?.scrollTo({ x: Math.max((start ?? 0) - PREVIOUS_TAB_PEEK, 0), animated: true });
  });
  // To scroll, a browser lays the page out, which shall not keep its picture waiting.
  useEffect(() => {
    if (start !== undefined) void waitForPaint().then(() => reveal());
  }, [start]);

  return (
    <View>
      <ScrollView
        ref={strip}
        contentContainerStyle={styles.tabs}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {pages.map((page, place) => (
          <View
            key={page.key}
            onLayout={({ nativeEvent: { layout } }) =>
              setWidths((before) => ({ ...before, [page.key]: layout.width }))
            }
            style={styles.place}
          >
            {place > 0 && <View style={styles.divider} />}
            <Touchable
              aria-current={place === index}
              aria-label={page.people === undefined ? undefined : `${page.name} (${page.people})`}
              onPress={() => onPress(place)}
              style={[styles.tab, place !== index && styles.aside]}
            >
              {page.image && (
                <Image accessible={false} source={images[page.image]} style={styles.picture} />
              )}
              <Text variant="strong" tone="inverse">
                {page.name}
              </Text>
              {page.people !== undefined && <PassengerCount count={page.people} />}
            </Touchable>
          </View>
        ))}
        {areKnown &&
          known.length > 1 &&
          (position ? (
            <TabIndicator places={known} position={position} />
          ) : (
            <AnimatedTabIndicator places={known} index={index} />
          ))}
      </ScrollView>
    </View>
  );
};

/** Before the first name and behind the last. */
const EDGE = 4;
/** How much of the tab before stays in sight. */
const PREVIOUS_TAB_PEEK = 48;
const INDICATOR_DURATION_MS = 300;

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: EDGE },
  place: { flexDirection: 'row', alignItems: 'center' },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 16,
  },
  people: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 14, height: 14 },
  aside: { opacity: 0.9 },
  divider: { width: 1, height: 12, backgroundColor: colors.WHITE },
  line: {
    position: 'absolute',
    bottom: 0,
    height: 3,
    borderRadius: 1.5,
    backgroundColor: colors.WHITE,
  },
});
