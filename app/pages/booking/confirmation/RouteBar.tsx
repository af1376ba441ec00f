import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import Icon from '#/components/controls/icon/Icon';
import { VerticalDivider } from '#/components/layout/VerticalDivider';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { TOP_BAR_HEIGHT } from '#/platform/navigation';

/** The bar has a single line, so its text may only grow this far with the device's font scale. */
const MAX_FONT_SCALE = 1.2;

interface Props {
  scrollY: Animated.Value;
  from: string;
  to: string;
  dates: string;
}

export const RouteBar = ({ scrollY, from, to, dates }: Props) => {
  const { top } = useSafeAreaInsets();
  const opacity = scrollY.interpolate({
    inputRange: [metrics.height * 0.64, metrics.height * 0.66],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      aria-hidden
      pointerEvents="none"
      style={[styles.bar, { height: top + TOP_BAR_HEIGHT, paddingTop: top, opacity }]}
    >
      <Text variant="strong" tone="inverse" maxFontSizeMultiplier={MAX_FONT_SCALE}>
        {from}
      </Text>
      <Icon name="TRANSIT_ONE_WAY" color="WHITE" size={10} flip />
      <Text variant="strong" tone="inverse" maxFontSizeMultiplier={MAX_FONT_SCALE}>
        {to}
      </Text>
      <VerticalDivider color={colors.WHITE} />
      <Text
        tone="inverse"
        numberOfLines={1}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={styles.dates}
      >
        {dates}
      </Text>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 48,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  dates: { flexShrink: 1 },
});
