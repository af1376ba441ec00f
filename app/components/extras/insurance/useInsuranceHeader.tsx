import { Animated, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { useScreenName } from '#/components/page/useScreenName';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { Gradient } from '#/platform/gradient';
import { useTopBarHeight } from '#/platform/navigation';

import { InsurerLogo } from './InsurerLogo';

/** Below the top bar. */
const HEIGHT = metrics.scale(140);
/** How far its words grow with the device's settings: it stays as high as it is. */
const MAX_FONT_SCALE = 1.2;

const HeaderText = ({ title }: { title: string }) => {
  const t = useTranslations();
  return (
    <>
      <Text variant="heading" tone="light" level={1} maxFontSizeMultiplier={MAX_FONT_SCALE}>
        {title}
      </Text>
      <Text tone="light" maxFontSizeMultiplier={MAX_FONT_SCALE} style={styles.subtitle}>
        {t('NATIVE_BOOKING_TRAVELER_INSURANCE_SUBTITLE')}
      </Text>
      <View style={styles.insurer}>
        <Text variant="caption" tone="light" maxFontSizeMultiplier={MAX_FONT_SCALE}>
          {t('NATIVE_BOOKING_TRAVELER_INSURANCE_POWERED_BY')}
        </Text>
        <InsurerLogo width={90} />
      </View>
    </>
  );
};

/**
 * What is insured, and by whom, over a picture. It stays in view; only in a low window it makes room for the answers.
 * Its screen declares `transparentTopBarStyle`.
 */
export const useInsuranceHeader = (): CollapsingHeader => {
  const title = useTranslations()('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE');
  useScreenName(title);
  const bar = useSafeAreaInsets().top + useTopBarHeight();
  const height = bar + HEIGHT;
  /** Nothing of it comes to the bar. */
  const night = (y: Animated.Value) => ({
    opacity: y.interpolate({ inputRange: [0, 16], outputRange: [0, 1], extrapolate: 'clamp' }),
  });
  return {
    height,
    minHeight: metrics.isLow ? bar : height,
    render: (y) => (
      <View pointerEvents="none" style={styles.head}>
        <Image
          accessible={false}
          source={images.BOOKING_INTERNATIONAL_INSURANCE_HEADER}
          style={styles.picture}
        />
        <Gradient colors={SHADES} to="right" style={StyleSheet.absoluteFill} />
        <View style={[styles.words, { paddingTop: bar }]}>
          <HeaderText title={title} />
        </View>
        {metrics.isLow && <Animated.View style={[styles.night, night(y)]} />}
      </View>
    ),
  };
};

const SHADES = ['rgba(12, 31, 63, 0.6)', 'rgba(12, 31, 63, 0.6)', 'rgba(12, 31, 63, 0)'] as const;

const styles = StyleSheet.create({
  head: { flex: 1, overflow: 'hidden', backgroundColor: colors.QV_BRAND_BLUE },
  // Of a built-in picture else its upper left corner would be seen, in its own size.
  picture: { position: 'absolute', width: '100%', height: '100%' },
  words: { flex: 1, gap: 4, paddingHorizontal: metrics.padding },
  // The picture's landmark stands beside it.
  subtitle: { width: '46%' },
  insurer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  night: { ...StyleSheet.absoluteFill, backgroundColor: colors.QV_BRAND_BLUE },
});
