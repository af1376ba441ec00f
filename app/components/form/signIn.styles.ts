import { StyleSheet } from 'react-native';
import { colors, fonts, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;

/** The form in which a member signs in, on whichever screen it stands. */
export const mainStyles = StyleSheet.create({
  scroll: { flex: 1, zIndex: 1 },
  headerTitle: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.fontXLarge,
  },
  /** Remember me at the left, a forgotten password at the right. */
  optionsRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: {
    color: colors.Link_Blue_A11y,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    textDecorationLine: 'underline',
  },
  notMemberButton: { marginTop: scaled(20) },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaled(12),
    padding: scaled(16),
    backgroundColor: '#F9E7E6',
  },
  noticeIcon: { color: colors.QV_RED, fontFamily: fonts.NORV_ICON, fontSize: 35 },
});

const overlayText = {
  marginHorizontal: scaled(27),
  marginBottom: scaled(27),
  fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  fontSize: metrics.fontMedium,
};

/** What an overlay says of a failure, and its buttons. */
export const overlayStyles = StyleSheet.create({
  overlayContainer: { paddingTop: scaled(8) },
  overlayGrayText: { ...overlayText, color: colors.GREY },
  overlayBlueAltText: { ...overlayText, color: colors.QV_LIGHT_BLUE },
  overlayButtonWrapper: {
    padding: scaled(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
});
