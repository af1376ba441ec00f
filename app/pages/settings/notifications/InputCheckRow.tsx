import { StyleSheet, Text, View } from 'react-native';

import { Toggle } from '#/components/controls/toggle';
import { colors, fonts, metrics } from '#/config/theme';

interface Props {
  name: string;
  description: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/** A kind of notification, with its switch. */
export const InputCheckRow = ({ name, description, value, onValueChange }: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.description}>{description}</Text>
    </View>
    <Toggle accessibilityLabel={name} value={value} onValueChange={onValueChange} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  name: {
    color: colors.QV_DARK_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.getScaledRoundedValue(18),
  },
  description: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXSmall,
  },
});
