import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useIsLong } from '#/components/page/useIsLong';
import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';

import { Appearing } from './Appearing';

/** Lies over everything while the choice is being made, so that nobody goes on before. A short wait shows nothing. */
export const Veil = () => {
  const t = useTexts();
  if (!useIsLong()) return <View style={StyleSheet.absoluteFill} />;
  return (
    <Appearing
      isShown
      duration={200}
      comesFrom={0}
      // Not in the styles below: a browser takes a while to learn to read a translucent colour.
      style={[styles.veil, { backgroundColor: colors.BLACK_60_ALPHA }]}
    >
      <ActivityIndicator
        size="large"
        color={colors.WHITE}
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
      />
    </Appearing>
  );
};

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
