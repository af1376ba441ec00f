/*
 * Draws one dot per page and fills the current one. It keeps no state: arrow keys and
 * accessibility actions both become an offset, `changePage` checks the resulting index, and the
 * dots change once the parent passes the new `index` back.
 */
import { StyleSheet, View } from 'react-native';

import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  name?: string;
  count: number;
  index: number;
  onPageChange: (index: number) => void;
  isOnDark?: boolean;
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const PAGE_OFFSETS_BY_KEY: Record<string, number> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
};

/**
 * Shows which page is visible. With a screen reader, it is a slider that changes the page. A press
 * does nothing.
 */
export const PageDots = ({ name, count, index, onPageChange, isOnDark = false }: Props) => {
  const t = useTranslations();
  const changePage = (offset: number) => {
    const next = index + offset;
    // Indices start at 0, while the announced value starts at 1. With `count` 2 and `index` 1, an
    // increment leads to 2 and is ignored.
    if (next >= 0 && next < count) onPageChange(next);
  };
  // A key that is not in the map gives the offset 0, so `onPageChange` is called with the current
  // index and must tolerate that.
  const onKeyDown = ({ key }: { key: string }) => changePage(PAGE_OFFSETS_BY_KEY[key] ?? 0);
  return (
    <View
      accessible
      role="slider"
      aria-label={name ?? t('NATIVE_A11Y_PAGES')}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={index + 1}
      aria-valuetext={t('NATIVE_A11Y_PLACE', { place: index + 1, total: count })}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent }) =>
        changePage(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      tabIndex={-1}
      {...{ onKeyDown }}
      style={styles.dots}
    >
      {Array.from({ length: count }, (_, pageIndex) => (
        <View
          key={pageIndex}
          style={[
            styles.dot,
            isOnDark && styles.dotOnDark,
            pageIndex === index && (isOnDark ? styles.currentOnDark : styles.current),
          ]}
        />
      ))}
    </View>
  );
};

/**
 * `currentOnDark` sets no border color, because `dotOnDark` has already made the border white.
 */
const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderWidth: 1, borderRadius: 4, borderColor: colors.GREY_MEDIUM },
  dotOnDark: { borderColor: colors.WHITE },
  current: { borderColor: colors.GREY, backgroundColor: colors.GREY },
  currentOnDark: { backgroundColor: colors.WHITE },
});
