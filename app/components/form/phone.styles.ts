import { StyleSheet } from 'react-native';
import { metrics } from '#/config/theme';

/** Narrow enough to leave room for ten digits on the smallest phone. */
export const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 * metrics.scaleCoefficient },
  country: { width: 140 * metrics.scaleCoefficient, flexShrink: 1 },
  number: { flex: 1, minWidth: 140 },
});
