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

const HEIGHT = metrics.scale(140);
/**
 * The header's height is fixed, so its text may only grow this far with the device's font scale.
 */
const MAX_FONT_SCALE = 1.2;

const HeaderText = ({ title }: { title: string }) => {
  const t = useTranslations();
  return (
    <>
      <Text variant="heading" tone="inverse" level={1} maxFontSizeMultiplier={MAX_FONT_SCALE}>
        {title}
      </Text>
      <Text tone="inverse" maxFontSizeMultiplier={MAX_FONT_SCALE} style={styles.subtitle}>
        {t('NATIVE_BOOKING_TRAVELER_INSURANCE_SUBTITLE')}
      </Text>
      <View style={styles.insurer}>
        <Text variant="caption" tone="inverse" maxFontSizeMultiplier={MAX_FONT_SCALE}>
          {t('NATIVE_BOOKING_TRAVELER_INSURANCE_POWERED_BY')}
        </Text>
        <InsurerLogo width={90} />
      </View>
    </>
  );
};

/**
 * Returns the header of an insurance step: title and insurer over an image. It shrinks only in low
 * windows. The screen must declare `transparentTopBarStyle`.
 */
export const useInsuranceHeader = (): CollapsingHeader => {
  const title = useTranslations()('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE');
  useScreenName(title);
  const topBarHeight = useSafeAreaInsets().top + useTopBarHeight();
  const height = topBarHeight + HEIGHT;
  const fadeIn = (scrollY: Animated.Value) => ({
    opacity: scrollY.interpolate({
      inputRange: [0, 16],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    }),
  });
  return {
    height,
    minHeight: metrics.isLow ? topBarHeight : height,
    render: (scrollY) => (
      <View pointerEvents="none" style={styles.header}>
        <Image
          accessible={false}
          source={images.BOOKING_INTERNATIONAL_INSURANCE_HEADER}
          style={styles.image}
        />
        <Gradient colors={SHADES} to="right" style={StyleSheet.absoluteFill} />
        <View style={[styles.content, { paddingTop: topBarHeight }]}>
          <HeaderText title={title} />
        </View>
        {metrics.isLow && <Animated.View style={[styles.overlay, fadeIn(scrollY)]} />}
      </View>
    ),
  };
};

const SHADES = ['rgba(12, 31, 63, 0.6)', 'rgba(12, 31, 63, 0.6)', 'rgba(12, 31, 63, 0)'] as const;

const styles = StyleSheet.create({
  header: { flex: 1, overflow: 'hidden', backgroundColor: colors.QV_BRAND_BLUE },
  // Without a size, a built-in image shows only its upper left corner, unscaled.
  image: { position: 'absolute', width: '100%', height: '100%' },
  content: { flex: 1, gap: 4, paddingHorizontal: metrics.padding },
  subtitle: { width: '46%' },
  insurer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: colors.QV_BRAND_BLUE },
});
