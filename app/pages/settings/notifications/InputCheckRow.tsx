/*
 * Lays out a setting's name and description beside a switch. The switch is controlled: it shows
 * `value` and reports a press through `onValueChange`, so it moves for good only if the parent
 * passes the new value back.
 */
import { StyleSheet, View } from 'react-native';

import { Toggle } from '#/components/controls/toggle';
import { Text } from '#/components/text';

interface Props {
  name: string;
  description: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

export const InputCheckRow = ({ name, description, value, onValueChange }: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text variant="lead">{name}</Text>
      <Text tone="secondary">{description}</Text>
    </View>
    <Toggle accessibilityLabel={name} value={value} onValueChange={onValueChange} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
