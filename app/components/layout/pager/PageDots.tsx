import { StyleSheet, View } from 'react-native';

import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  /** What lies on the pages. */
  name?: string;
  count: number;
  /** The page in view. */
  index: number;
  /** Brings another page into view. */
  onPageChange: (index: number) => void;
  isOnDark?: boolean;
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const KEYS: Record<string, number> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/**
 * How many pages there are, and which one is in view. Whoever hears the screen turns the pages here, as one sets a
 * slider; for all others the dots lead nowhere.
 */
export const PageDots = ({ name, count, index, onPageChange, isOnDark = false }: Props) => {
  const t = useTranslations();
  const turn = (by: number) => {
    const next = index + by;
    if (next >= 0 && next < count) onPageChange(next);
  };
  // Screen readers of browsers set a slider by the keys.
  const onKeyDown = ({ key }: { key: string }) => turn(KEYS[key] ?? 0);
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
        turn(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      tabIndex={-1}
      {...{ onKeyDown }}
      style={styles.dots}
    >
      {Array.from({ length: count }, (_, place) => (
        <View
          key={place}
          style={[
            styles.dot,
            isOnDark && styles.dotOnInk,
            place === index && (isOnDark ? styles.currentOnInk : styles.current),
          ]}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderWidth: 1, borderRadius: 4, borderColor: colors.GREY_MEDIUM },
  dotOnInk: { borderColor: colors.WHITE },
  current: { borderColor: colors.GREY, backgroundColor: colors.GREY },
  currentOnInk: { backgroundColor: colors.WHITE },
});
