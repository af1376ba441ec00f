import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { FadeSlideView } from './FadeSlideView';

/**
 * Covers the screen during a change of market, so that the user cannot continue. The spinner
 * appears only if it takes longer.
 */
export const LoadingOverlay = () => {
  const t = useTranslations();
  if (!useHasElapsed()) return <View style={StyleSheet.absoluteFill} />;
  return (
    <FadeSlideView
      isVisible
      duration={200}
      enterOffset={0}
      // Not in the styles below, because browsers are slow to parse the first translucent color.
      style={[styles.overlay, { backgroundColor: colors.BLACK_60_ALPHA }]}
    >
      <ActivityIndicator
        size="large"
        color={colors.WHITE}
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
      />
    </FadeSlideView>
  );
};

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
