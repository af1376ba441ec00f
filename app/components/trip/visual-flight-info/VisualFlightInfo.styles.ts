import { StyleSheet } from 'react-native';

import { colors, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;

export const styles = StyleSheet.create({
  dateRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scaled(20),
  },
  timeline: { flexDirection: 'row', alignItems: 'center', gap: scaled(12) },
  way: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.QV_LIGHT_BLUE },
  line: { flex: 1, height: 1, backgroundColor: colors.QV_LIGHT_BLUE_ALT_LIGHTER },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaled(20),
    height: scaled(20),
    borderRadius: scaled(10),
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  airports: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  airport: { flexDirection: 'row', alignItems: 'center', minWidth: scaled(56) },
  lastAirport: { justifyContent: 'flex-end' },
  newTime: { marginLeft: 4 },
  connections: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    maxWidth: scaled(90),
  },
  connection: { flexDirection: 'row', alignItems: 'center' },
});
