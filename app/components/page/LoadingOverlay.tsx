/*
 * Dims its parent with a translucent black layer and a large white spinner that fade in together
 * over 200 ms. It has no prop to hide it, so whoever renders it decides when to mount and remove
 * it. The spinner's translated label is the one text a screen reader gets here.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { TransitionView } from './motion/TransitionView';

export const LoadingOverlay = () => {
  const t = useTranslations();
  return (
    <TransitionView
      from={{ opacity: 0 }}
      to={{ opacity: 1 }}
      duration={200}
      // Not in the styles below, because browsers are slow to parse the first translucent color.
      style={[styles.overlay, { backgroundColor: colors.BLACK_60_ALPHA }]}
    >
      <ActivityIndicator
        size="large"
        color={colors.WHITE}
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
      />
    </TransitionView>
  );
};

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
