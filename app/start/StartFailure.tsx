import { Pressable, StyleSheet, Text, View } from 'react-native';

import { device } from '#/platform/device';
import english from '#/static/texts/en/start.json';
import spanish from '#/static/texts/es/start.json';

import { colors, fonts } from '#/config/theme';
import { showWithoutStore } from './showWithoutStore';

/** Without a store, the texts come directly from the built-in files. */
const texts = device.locale.startsWith('en') ? english : spanish;

const StartFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.screen}>
    <Text role="heading" style={styles.title}>
      {texts.NATIVE_START_FAILURE_TITLE}
    </Text>
    <Text style={styles.text}>{texts.NATIVE_SCREEN_FAILURE_TEXT}</Text>
    <Pressable role="button" style={styles.button} onPress={onRetry}>
      <Text style={styles.label}>{texts.NATIVE_SCREEN_FAILURE_RETRY}</Text>
    </Pressable>
  </View>
);

export const showStartFailure = (onRetry: () => void): Promise<void> =>
  showWithoutStore('start.failure', () => <StartFailure onRetry={onRetry} />);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    padding: 24,
    gap: 16,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  title: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT, fontSize: 28 },
  text: {
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: 16,
    lineHeight: 24,
  },
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.WHITE,
  },
  label: { color: colors.QV_BRAND_BLUE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM, fontSize: 16 },
});
