import { useEffect, useRef, useState } from 'react';
import { Animated, Image, ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { useGliding } from '#/components/page/motion/useGliding';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { whenDrawn } from '#/platform/idle';
import { useEffectEvent } from '#/platform/useEffectEvent';

interface Page {
  key: string;
  name: string;
  /** Stands before the name. */
  picture?: ImageKey;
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

interface Place {
  x: number;
  width: number;
}

/** Where the names stand, side by side. A browser tells when one grows, not when those before it push it on. */
const placeNames = (widths: readonly number[]): Place[] => {
  let end = EDGE;
  return widths.map((width) => ({ x: (end += width) - width, width }));
};

/** Marks the page in view, or what is seen of two. */
const Line = ({ places, position }: { places: Place[]; position: Animated.Value }) => {
  const follow = (toValue: (place: Place) => number) =>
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
const GlidingLine = ({ places, index }: { places: Place[]; index: number }) => (
  <Line places={places} position={useGliding(index, { duration: MOVE_TIME, movesLayout: true })} />
);

const People = ({ count }: { count: number }) => (
  <View style={styles.people}>
    <Text variant="strong" tone="light">
      (
    </Text>
    <Icon name="PERSON" color="WHITE" size={12} lineHeight={20} />
    <Text variant="strong" tone="light">{` ${count})`}</Text>
  </View>
);

/** Names the pages of a pager on a dark ground and leads to them. The one in view is kept in sight. */
export const PageTabs = ({ pages, index, onPress, position }: Props) => {
  const strip = useRef<ScrollView>(null);
  const [widths, setWidths] = useState<Readonly<Record<string, number | undefined>>>({});
  const known = placeNames(pages.flatMap(({ key }) => widths[key] ?? []));
  const areKnown = known.length === pages.length;
  const start = areKnown ? known[index]?.x : undefined;
  const reveal = useEffectEvent(() => {
    strip.current?.scrollTo({ x: Math.max((start ?? 0) - LEAD, 0), animated: true });
  });
  // To scroll, a browser lays the page out, which shall not keep its picture waiting.
  useEffect(() => {
    if (start !== undefined) void whenDrawn().then(() => reveal());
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
              {page.picture && (
                <Image accessible={false} source={images[page.picture]} style={styles.picture} />
              )}
              <Text variant="strong" tone="light">
                {page.name}
              </Text>
              {page.people !== undefined && <People count={page.people} />}
            </Touchable>
          </View>
        ))}
        {areKnown &&
          known.length > 1 &&
          (position ? (
            <Line places={known} position={position} />
          ) : (
            <GlidingLine places={known} index={index} />
          ))}
      </ScrollView>
    </View>
  );
};

/** Before the first name and behind the last. */
const EDGE = 4;
/** How much of the tab before stays in sight. */
const LEAD = 48;
const MOVE_TIME = 300;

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
