import { StyleSheet } from 'react-native';

import { colors, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;

export const styles = StyleSheet.create({
  segment: { gap: scaled(8), paddingBottom: scaled(16) },
  laterSegment: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaled(8),
    minHeight: scaled(55),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  status: { flex: 1 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: scaled(16) },
  atEnd: { alignItems: 'flex-end' },
  operator: { maxWidth: '60%' },
});
