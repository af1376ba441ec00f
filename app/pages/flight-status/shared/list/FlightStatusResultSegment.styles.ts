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
    paddingTop: scaled(16),
  },
  flight: { flex: 1 },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  // Keeps the room of its words while they are read anew.
  unseen: { opacity: 0 },
  spinner: StyleSheet.absoluteFill,
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: scaled(16) },
  atEnd: { alignItems: 'flex-end' },
  operator: { maxWidth: '60%' },
});
