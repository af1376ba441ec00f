import { ActivityIndicator, StyleSheet } from 'react-native';

import { Moving } from '#/components/page/motion/Moving';
import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';

/** Lies over the page while the new member is signed in. */
export const LoadingVeil = () => {
  const t = useTexts();
  return (
    <Moving from={{ opacity: 0 }} to={{ opacity: 1 }} duration={200} style={styles.veil}>
      <ActivityIndicator
        size="large"
        color={colors.WHITE}
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
      />
    </Moving>
  );
};

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: colors.BLACK_60_ALPHA,
  },
});
