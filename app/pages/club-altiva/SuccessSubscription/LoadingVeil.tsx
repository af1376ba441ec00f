/*
 * Covers its parent with a dark layer and a spinner that fade in on mount; there is no fade out,
 * so unmounting removes it at once.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet } from 'react-native';

import { hasNativeDriver, motionTime } from '#/components/motion';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

const FADE = 200;

/** Lies over the page while the new member is signed in. */
export const LoadingVeil = () => {
  // State keeps one Animated.Value across renders; a new one each time would start at 0 and run
  // the fade again.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionTime(FADE),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.veil, { opacity }]}>
      <ActivityIndicator
        size="large"
        color={colors.WHITE}
        accessibilityLabel={TranslateManager.get('NATIVE_A11Y_LOADING')}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: colors.BLACK_60_ALPHA,
  },
});
