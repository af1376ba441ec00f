import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  title: string;
  subtitle?: string;
  data: readonly string[];
}

export const BulletPointList = ({ title, subtitle, data }: Props) => (
  <View style={styles.list}>
    <View style={styles.header}>
      <Text level={2} variant="heading">
        {title}
      </Text>
      {subtitle && <Text variant="strong">{subtitle}</Text>}
    </View>
    {data.map((text) => (
      <View key={text} style={styles.row}>
        <View style={styles.dot} />
        <Text tone="secondary" style={styles.text}>
          {text}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12 },
  header: { gap: 4, marginBottom: 4 },
  row: { flexDirection: 'row', gap: 10 },
  dot: {
    width: 6,
    height: 6,
    marginTop: 8,
    borderRadius: 3,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  text: { flex: 1 },
});
