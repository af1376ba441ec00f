import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';

interface Props {
  title: string;
  benefits: readonly string[];
}

export const PriorityBenefits = ({ title, benefits }: Props) => (
  <View>
    <Text>{title}</Text>
    {benefits.map((benefit) => (
      <View key={benefit} style={styles.row}>
        <Text>•</Text>
        <Text style={styles.text}>{benefit}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
