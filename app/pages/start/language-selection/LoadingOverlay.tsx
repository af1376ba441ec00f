import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { FadeSlideView } from './FadeSlideView';

/** Lies over everything while the choice is being made, so that nobody goes on before. A short wait shows nothing. */
export const LoadingOverlay = () => {
  const t = useTranslations();
  if (!useHasElapsed()) return <View style={StyleSheet.absoluteFill} />;
  return (
    <FadeSlideView
      isVisible
      duration={200}
      enterOffset={0}
      // Not in the styles below: a browser takes a while to learn to read a translucent colour.
      style={[styles.veil, { backgroundColor: colors.BLACK_60_ALPHA }]}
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
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
