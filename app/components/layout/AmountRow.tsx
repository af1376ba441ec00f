/*
 * Puts a name and its amount on one baseline, and moves the amount to the next line when both
 * don't fit. Its automatic left margin keeps it at the right there too.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  name: ReactNode;
  amount: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const AmountRow = ({ name, amount, style }: Props) => (
  <View style={[styles.row, style]}>
    {name}
    <View style={styles.amount}>{amount}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
  amount: { flexShrink: 1, marginLeft: 'auto' },
});
