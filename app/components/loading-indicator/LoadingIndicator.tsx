/*
 * Fades a picture out and in while it is mounted, and presents it to screen readers as a progress
 * bar. The effect animates one `Animated.Value`, so the loop runs without rendering the component
 * again.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import TranslateManager from '#/config/TranslateManager';
import { images } from '#/config/theme';

import { hasNativeDriver, motionTime } from '../motion';

const BREATH = 900;

/** Stands in place of a screen's content while its data load. */
const LoadingIndicator = () => {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // Without a motion time the loop never starts, and the picture keeps its full opacity.
    if (!motionTime(BREATH)) return undefined;
    // An endless animation that counted as an interaction would hold back work that waits for
    // interactions to end.
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: BREATH,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      });
    // A cycle takes 1800 ms. It ends at 1, where it began, so the repetition does not jump.
    const breathing = Animated.loop(Animated.sequence([fadeTo(0.45), fadeTo(1)]));
    breathing.start();
    return () => breathing.stop();
  }, [opacity]);

  return (
    <View
      role="progressbar"
      accessible
      accessibilityLabel={TranslateManager.get('NATIVE_A11Y_LOADING')}
      style={styles.place}
    >
      <Animated.Image
        source={images.LOADING}
        resizeMode="contain"
        style={[styles.picture, { opacity }]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgb(254, 254, 254)',
  },
  picture: { width: 200, height: 100, margin: 20 },
});

export default memo(LoadingIndicator);
