import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Moving } from '#/components/page/motion/Moving';
import { useFrame } from '#/components/step/StepContext';
import { colors } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';

const HIDDEN = { opacity: 0 };
const SHOWN = { opacity: 1 };

/** Lies over what can be changed while the airline has the cart, and leaves the sum below it in view. */
export const SavingLayer = () => {
  const isBusy = useIsBusy(useFrame().cartId);
  if (!isBusy) return null;
  return (
    <View aria-hidden style={styles.place}>
      <Moving from={HIDDEN} to={SHOWN} duration={300} style={styles.layer}>
        <ActivityIndicator size="large" color={colors.QV_LIGHT_BLUE} />
      </Moving>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, zIndex: 1 },
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE_80_ALPHA,
  },
});
