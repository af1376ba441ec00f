import { StyleSheet, View } from 'react-native';

import { colors } from '#/config/theme';

interface Props {
  count: number;
  /** The page in view. */
  index: number;
  isOnInk?: boolean;
}

/** How many pages there are, and which one is in view. They lead nowhere. */
export const PageDots = ({ count, index, isOnInk = false }: Props) => (
  <View aria-hidden style={styles.dots}>
    {Array.from({ length: count }, (_, place) => (
      <View
        key={place}
        style={[
          styles.dot,
          isOnInk && styles.dotOnInk,
          place === index && (isOnInk ? styles.currentOnInk : styles.current),
        ]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderWidth: 1, borderRadius: 4, borderColor: colors.GREY_MEDIUM },
  dotOnInk: { borderColor: colors.WHITE },
  current: { borderColor: colors.GREY, backgroundColor: colors.GREY },
  currentOnInk: { backgroundColor: colors.WHITE },
});
