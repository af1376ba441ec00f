import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors } from '#/config/theme';

export const Tag = ({ text }: { text: string }) => (
  <View style={styles.tag}>
    <Text variant="caption" tone="inverse">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    borderRadius: 9,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
});
