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
  /** Of the bar with the tabs. */
  color: string;
}

/** Pages under a bar of tabs. All of them stay alive, so that nothing typed is lost; one shows. */
export const TabView = ({ index, onIndexChange, pages, color }: Props) => {
  const swipe = useSwipe((direction) => {
    const next = index - direction;
    if (pages[next]) {
      onIndexChange(next);
    }
  });
  // The page in view can be used before the others are drawn.
  const areAllDrawn = useDeferredValue(true, false);
  return (
    <View style={styles.all}>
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
              tone="light"
              center
              style={styles.title}
            >
              {title}
            </Text>
            <View style={[styles.indicator, position !== index && styles.noIndicator]} />
          </Touchable>
        ))}
      </View>
      <View {...swipe} style={styles.all}>
        {pages.map(({ key, page }, position) => (
          <View key={key} style={position === index ? styles.all : styles.hidden}>
            {(areAllDrawn || position === index) && page}
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  all: { flex: 1 },
  hidden: { display: 'none' },
  /** The bar goes on where the one with the page's title ends. */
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
