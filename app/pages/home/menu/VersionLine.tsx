import { StyleSheet } from 'react-native';

import { Text } from '#/components/text';
import { AppConfig } from '#/config/appConfig';
import { device } from '#/platform/device';

/** Version, build and environment, for whoever is asked about them. */
export const VersionLine = () => (
  <Text variant="caption" tone="quiet" center style={styles.line}>
    {device.appVersion} ({device.buildNumber}-{AppConfig.getEnvironment().charAt(0)})
  </Text>
);

const styles = StyleSheet.create({
  line: { paddingVertical: 16 },
});
