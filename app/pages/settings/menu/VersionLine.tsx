/*
 * Draws a centred line of small grey text that identifies the installed app. Only the first letter
 * of the environment is shown: version 5.2.0, build 310 and an environment called 'test' give
 * '5.2.0 (310) t'. The component has no action of its own for a plain tap.
 */
import { StyleSheet, Text } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { AppConfig } from '#/config/appConfig';
import { colors, fonts, metrics } from '#/config/theme';
import { device } from '#/platform/device';

/** Version, build and environment. A long press does what its screen wants with them. */
export const VersionLine = ({ onLongPress }: { onLongPress: () => void }) => (
  <Touchable onLongPress={onLongPress} style={styles.footer}>
    <Text style={styles.text}>
      {`${device.appVersion} (${device.buildNumber}) ${AppConfig.getEnvironment().charAt(0)}`}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  footer: { height: 50, alignItems: 'center', justifyContent: 'center' },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
});
