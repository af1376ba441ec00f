import { Platform, StyleSheet } from 'react-native';
import { tones, variants } from '#/components/text';
import { colors, fonts, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;

/** Safari on iOS zooms the page when a field with a font below 16 px gets the focus. */
const textSize = Math.max(16, metrics.fontSmall);

export const styles = StyleSheet.create({
  labelRow: { flexDirection: 'row', alignItems: 'center' },
  label: { ...variants.caption, ...tones.secondary },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    padding: 0,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: textSize,
    fontVariant: ['tabular-nums'],
    ...Platform.select({ web: { outlineStyle: 'solid', outlineWidth: 0 } }),
  },
  readOnly: {
    flex: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: textSize,
  },
  locked: { color: colors.GREY },
  placeholder: {
    color: Platform.OS === 'ios' ? colors.INPUT_PLACEHOLDER_IOS : colors.INPUT_PLACEHOLDER_ANDROID,
  },
  faint: { color: colors.GREY_ALPHA_30 },
  number: { color: colors.GREY, fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR, fontSize: textSize },
  flag: { marginRight: 10 },
  // Unlike a background, a border remains visible in the high-contrast modes of a device.
  line: {
    height: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.BLACK_40_ALPHA,
  },
  noLine: { borderBottomWidth: 0 },
  focusedLine: {
    height: 2,
    marginBottom: StyleSheet.hairlineWidth - 2,
    borderBottomWidth: 2,
    borderBottomColor: colors.QV_LIGHT_BLUE,
  },
  errorLine: { borderBottomColor: colors.QV_RED_ALPHA_40 },
  // Reserves the space for an error, so that the page does not move when one appears.
  errorArea: { minHeight: 30, paddingTop: 4, paddingBottom: 10 },
  icons: { flexDirection: 'row', alignItems: 'center', gap: scaled(8), paddingLeft: 4 },
  spaceForControl: { marginRight: scaled(35) },
  clear: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaled(18),
    height: scaled(18),
    borderRadius: scaled(9),
    backgroundColor: colors.BLACK_40_ALPHA,
  },
  lightClear: { backgroundColor: colors.WHITE_30_ALPHA },
  eye: {
    justifyContent: 'center',
    minHeight: 32,
    paddingLeft: scaled(12),
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: colors.GREY_LIGHT,
  },
});
