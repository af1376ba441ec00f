import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { AppConfig } from '#/config/appConfig';
import { device } from '#/platform/device';

/** Version, build and environment, for whoever is asked about them. A long press does what its screen wants. */
export const VersionLine = ({ onLongPress }: { onLongPress?: () => void }) => (
  <Touchable onLongPress={onLongPress} style={styles.footer}>
    <Text variant="caption" tone="quiet">
      {`${device.appVersion} (${device.buildNumber}-${AppConfig.getEnvironment().charAt(0)})`}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  footer: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
