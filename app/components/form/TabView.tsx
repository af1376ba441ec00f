/*
 * Draws a row of tabs over a set of pages and shows the page at the index that the parent holds. A
 * tab press and a swipe both end in onIndexChange; the component keeps no index of its own, so
 * nothing moves until the parent passes the new one back.
 */
import { type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { useSwipe } from './useSwipe';

interface Props {
  index: number;
  onIndexChange: (index: number) => void;
  pages: readonly { key: string; title: string; page: ReactNode }[];
  color: string;
}

/** Shows one of several pages. All of them stay mounted, so that entered values are not lost. */
export const TabView = ({ index, onIndexChange, pages, color }: Props) => {
  const swipe = useSwipe((direction) => {
    // A direction of 1 leads to the page before, and -1 to the page after. At index 0, a direction
    // of 1 gives -1, where pages has no entry, so a swipe beyond either end is ignored.
    const next = index - direction;
    if (pages[next]) {
      onIndexChange(next);
    }
  });
  // False in the first render and true in a deferred one that follows, so the selected page can
  // appear without waiting for the hidden ones to render.
  const rendersAllPages = useDeferredValue(true, false);
  return (
    <View style={styles.fill}>
      <View aria-hidden style={{ backgroundColor: color }}>
        <View style={styles.line} />
      </View>
      <View role="tablist" style={[styles.bar, { backgroundColor: color }]}>
        {pages.map(({ key, title }, position) => (
          <Touchable
            key={key}
            aria-selected={position === index}
            onPress={() => onIndexChange(position)}
            role="tab"
            style={styles.tab}
          >
            <Text
              variant={position === index ? 'strong' : 'body'}
              tone="inverse"
              center
              style={styles.title}
            >
              {title}
            </Text>
            <View style={[styles.indicator, position !== index && styles.noIndicator]} />
          </Touchable>
        ))}
      </View>
      <View {...swipe} style={styles.fill}>
        {pages.map(({ key, page }, position) => (
          <View key={key} style={position === index ? styles.fill : styles.hidden}>
            {(rendersAllPages || position === index) && page}
          </View>
        ))}
      </View>
    </View>
  );
};

/**
 * noIndicator changes only the colour: the bar keeps its height of 5, so the titles don't move
 * when another tab is selected.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
  line: {
    height: StyleSheet.hairlineWidth,
    marginHorizontal: metrics.padding,
    backgroundColor: colors.WHITE_50_ALPHA,
  },
  bar: { flexDirection: 'row' },
  tab: { flex: 1, justifyContent: 'flex-end', minHeight: 48 },
  title: { paddingHorizontal: 8, paddingVertical: 10 },
  indicator: {
    alignSelf: 'center',
    width: '40%',
    height: 5,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    backgroundColor: colors.WHITE,
  },
  noIndicator: { backgroundColor: colors.TRANSPARENT },
});
