import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  title: string;
  benefits: readonly string[];
}

/** What boarding first is good for. */
export const Benefits = ({ title, benefits }: Props) => (
  <View>
    <Text>{title}</Text>
    {benefits.map((benefit) => (
      <View key={benefit} style={styles.row}>
        <View style={styles.bullet} />
        <Text style={styles.text}>{benefit}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bullet: { width: 7, height: 7, borderRadius: 4, backgroundColor: colors.QV_BRAND_BLUE },
  text: { flex: 1 },
});
