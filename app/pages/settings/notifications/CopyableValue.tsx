/*
 * Shows a titled value in a bordered box and copies the value, without its title, to the clipboard
 * on a tap. An empty value leaves the box in place with just its title, so the layout holds while
 * a value is still loading.
 */
import { StyleSheet } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { copyText } from '#/platform/clipboard';

interface Props {
  title: string;
  value: string;
}

export const CopyableValue = ({ title, value }: Props) => (
  <Touchable onPress={() => copyText(value)} onPressOpacity={0.6} style={styles.value}>
    <Text variant="strong" size={12}>
      {title}
    </Text>
    <Text variant="strong" size={12} tone="secondary">
      {value}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  value: {
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderRadius: metrics.borderRadius,
    borderColor: colors.GREY_LIGHT,
  },
});
