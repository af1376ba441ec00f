import { StyleSheet } from 'react-native';
import { scaleWithFont, metrics } from '#/config/theme';

export const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    columnGap: 16 * metrics.scaleCoefficient,
  },
  country: { width: '45%', maxWidth: 140 * metrics.scaleCoefficient },
  number: { flex: 1, minWidth: scaleWithFont(110) },
});
