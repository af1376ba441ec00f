import { StyleSheet } from 'react-native';

import { colors, metrics } from '#/config/theme';

export const styles = StyleSheet.create({
  paid: {
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: metrics.padding,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  receipt: { gap: 16 },
  method: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
