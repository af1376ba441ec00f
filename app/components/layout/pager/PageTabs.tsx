import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import { whenDrawn } from '#/platform/idle';

interface Props {
  pages: readonly { key: string; name: string }[];
  index: number;
  onPress: (index: number) => void;
}

/** Names the pages of a pager on a dark ground and leads to them. The one in view is kept in sight. */
export const PageTabs = ({ pages, index, onPress }: Props) => {
  const strip = useRef<ScrollView>(null);
  const widths = useRef(new Map<string, number>());
  const reveal = useEffectEvent(() => {
    const before = pages.slice(0, index).map(({ key }) => (widths.current.get(key) ?? 0) + GAP);
    const x = before.reduce((sum, width) => sum + width, 0) - LEAD;
    strip.current?.scrollTo({ x: Math.max(x, 0), animated: true });
  });
  // To scroll, a browser lays the page out, which shall not keep its picture waiting.
  useEffect(() => void whenDrawn().then(() => reveal()), [index]);

  return (
    <View>
      <ScrollView
        ref={strip}
        contentContainerStyle={styles.tabs}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {pages.map((page, place) => {
          const isShown = place === index;
          return (
            <View
              key={page.key}
              onLayout={({ nativeEvent }) => {
                widths.current.set(page.key, nativeEvent.layout.width);
              }}
            >
              <Touchable
                aria-current={isShown}
                onPress={() => onPress(place)}
                hitSlop={{ top: 5, bottom: 5 }}
                style={[styles.tab, isShown && styles.shown]}
              >
                <Text variant="strong" tone={isShown ? 'ink' : 'light'}>
                  {page.name}
                </Text>
              </Touchable>
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
};

/** How much of the tab before stays in sight. */
const LEAD = 48;
const GAP = 8;

const styles = StyleSheet.create({
  tabs: { gap: GAP, paddingHorizontal: 16, paddingVertical: 5 },
  tab: {
    justifyContent: 'center',
    minHeight: 34,
    paddingHorizontal: 16,
    borderRadius: 17,
    backgroundColor: colors.WHITE_10_ALPHA,
  },
  shown: { backgroundColor: colors.WHITE },
});
