import { ActivityIndicator, StyleSheet } from 'react-native';

import { TransitionView } from '#/components/page/motion/TransitionView';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

export const LoadingOverlay = () => {
  const t = useTranslations();
  return (
    <TransitionView from={{ opacity: 0 }} to={{ opacity: 1 }} duration={200} style={styles.overlay}>
      <ActivityIndicator
        size="large"
        color={colors.WHITE}
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
      />
    </TransitionView>
  );
};

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: colors.BLACK_60_ALPHA,
  },
});
