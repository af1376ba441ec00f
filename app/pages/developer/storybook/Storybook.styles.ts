/*
 * Holds the styles used by more than one sample page, built from the theme's colours, fonts and
 * sizes.
 */
import { StyleSheet } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

/**
 * The fixed heights on `loading` and `tips` give the loading indicators a bounded box inside the
 * scrolling page. `glyphName` may shrink so that a long name gives way to the icon beside it.
 * Changing an entry here can affect several sections at once, as with `overlayButton`, which both
 * the payment form and an overlay use.
 */
export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.GREY_BACKGROUND },
  end: { paddingBottom: 40 },
  languages: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 16 },
  card: { backgroundColor: colors.WHITE },
  cardTitle: {
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
    color: colors.QV_BRAND_BLUE,
    marginBottom: 4,
  },
  dark: { backgroundColor: colors.QV_BRAND_BLUE, borderRadius: 12, padding: 12, gap: 12 },
  blue: { backgroundColor: colors.QV_LIGHT_BLUE, borderRadius: 12, paddingHorizontal: 12 },
  overlayText: { paddingHorizontal: 20, paddingBottom: 24, paddingTop: 8 },
  underHeader: { paddingTop: 20 },
  overlayButton: { marginTop: 20 },
  loading: { height: 140 },
  tips: { height: 420 },
  skeletons: { gap: 10 },
  image: { width: '100%', height: 180, borderRadius: 12 },
  smallPicture: { width: 44, height: 44 },
  caption: { minHeight: 44 },
  glyphRow: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    minHeight: 52,
  },
  glyphName: { flexShrink: 1 },
});
