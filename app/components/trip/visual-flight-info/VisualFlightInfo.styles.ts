import { StyleSheet } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;

export const styles = StyleSheet.create({
  dateRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scaled(20),
  },
  date: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
  timeline: { flexDirection: 'row', alignItems: 'center', gap: scaled(12) },
  time: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: scaled(16),
    fontVariant: ['tabular-nums'],
  },
  largeTime: { fontSize: scaled(21) },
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
  badgeText: {
    color: colors.QV_LIGHT_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: scaled(11),
  },
  airports: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  airport: { flexDirection: 'row', alignItems: 'center', minWidth: scaled(56) },
  lastAirport: { justifyContent: 'flex-end' },
  code: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
  },
  newTime: {
    marginLeft: 4,
    color: colors.QV_ORANGE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontXXSmall,
  },
  connections: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    maxWidth: scaled(90),
  },
  connection: { flexDirection: 'row', alignItems: 'center' },
  connectionCity: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
});
