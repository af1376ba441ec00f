import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { copyText } from '#/platform/clipboard';

interface Props {
  title: string;
  value: string;
}

/** What the notification service knows the device by. A tap copies it, for whoever helps. */
export const DeviceValue = ({ title, value }: Props) => (
  <Touchable onPress={() => copyText(value)} onPressOpacity={0.6} style={styles.value}>
    <Text variant="caption" tone="quiet">
      {title}
    </Text>
    <Text variant="caption" tone="quiet">
      {value}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  value: { justifyContent: 'center', minHeight: 44 },
});
