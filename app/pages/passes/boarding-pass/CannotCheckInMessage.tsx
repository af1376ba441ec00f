import { StyleSheet, View } from 'react-native';

import { LiveRegion, Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

/** Shown for airports that accept only printed boarding passes. */
export const CannotCheckInMessage = ({ customMsg }: { customMsg: string }) => (
  <LiveRegion role="alert" message={customMsg}>
    <View style={styles.messageWrapper}>
      <Text>{customMsg}</Text>
    </View>
  </LiveRegion>
);

const styles = StyleSheet.create({
  messageWrapper: { padding: metrics.padding, backgroundColor: colors.QV_YELLOW },
});
