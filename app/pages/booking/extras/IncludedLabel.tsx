import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';

export const IncludedLabel = ({ children }: { children: string }) => (
  <View style={styles.row}>
    <Icon name="CHECK_FAT" color="QV_GREEN" size={11} lineHeight={16} />
    <Text variant="strong" tone="success">
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
