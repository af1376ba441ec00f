import { StyleSheet, Text } from 'react-native';

import { AppConfig } from '#/config/appConfig';
import { colors, fonts, metrics } from '#/config/theme';
import { device } from '#/platform/device';

/** Version, build and environment, for whoever is asked about them. */
export const VersionLine = () => (
  <Text style={styles.line}>
    {device.appVersion} ({device.buildNumber}-{AppConfig.getEnvironment().charAt(0)})
  </Text>
);

const styles = StyleSheet.create({
  line: {
    paddingVertical: 16,
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
    textAlign: 'center',
  },
});
