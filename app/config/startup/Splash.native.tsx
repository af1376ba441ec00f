/*
 * Shows the app's mark as the first root, and a turning indicator if the wait grows long.
 * showSplash registers the screen before it sets the root, because the root refers to it by name.
 * The next call of setRoot replaces it.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { Navigation } from '#/platform/navigation';

import { colors, fonts } from '../theme';

const SCREEN = 'baseComponentName';

/**
 * In milliseconds: a start that takes 200 is over before the indicator turns, one that takes 1000
 * shows it for the last 700.
 */
const PATIENCE = 300;

const Splash = () => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE);
    // Stops the timer if the splash goes first, so that it sets no state afterwards.
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.screen}>
      <Text style={styles.mark}>norvane</Text>
      <ActivityIndicator color={colors.WHITE} animating={isLong} />
    </View>
  );
};

/** Stands on the screen until the app knows what comes first. */
export const showSplash = (): void => {
  Navigation.registerScreen(SCREEN, { component: Splash });
  const options = { topBar: { visible: false }, statusBar: { backgroundColor: 'transparent' } };
  void Navigation.setRoot({
    root: { stack: { children: [{ component: { name: SCREEN, options } }] } },
  });
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  mark: {
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: 40,
    letterSpacing: -1,
  },
});
