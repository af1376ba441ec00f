import { StyleSheet } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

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
    marginBottom: -scaled(8),
  },
  counter: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    fontVariant: ['tabular-nums'],
  },
  flight: {
    flex: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_BOLD,
    fontSize: metrics.fontSmall,
  },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  statusText: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM, fontSize: metrics.fontXSmall },
  // Keeps the room of its words while they are read anew.
  unseen: { opacity: 0 },
  spinner: StyleSheet.absoluteFill,
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: scaled(16) },
  newTime: {
    flexShrink: 1,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
  newHour: {
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
    fontVariant: ['tabular-nums'],
  },
  place: {
    flexShrink: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXSmall,
    lineHeight: scaled(20),
  },
  atEnd: { textAlign: 'right' },
  operator: {
    maxWidth: '60%',
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
});
