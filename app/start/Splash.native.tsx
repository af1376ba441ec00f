import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { colors, fonts } from '#/config/theme';
import { showWithoutStore } from './showWithoutStore';
import { useHasElapsed } from '#/components/page/useHasElapsed';

const Splash = () => {
  const isLong = useHasElapsed();
  return (
    <View style={styles.screen}>
      <Text style={styles.logo}>norvane</Text>
      <ActivityIndicator color={colors.WHITE} animating={isLong} />
    </View>
  );
};

export const showSplash = (): void => void showWithoutStore('baseComponentName', Splash);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  logo: {
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: 40,
    letterSpacing: -1,
  },
});
