import { StyleSheet, View } from 'react-native';

import { Announced, Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

/** Tells whose gate takes paper only. */
export const CannotCheckInMessage = ({ customMsg }: { customMsg: string }) => (
  <Announced role="alert" words={customMsg}>
    <View style={styles.messageWrapper}>
      <Text>{customMsg}</Text>
    </View>
  </Announced>
);

const styles = StyleSheet.create({
  messageWrapper: { padding: metrics.padding, backgroundColor: colors.QV_YELLOW },
});
