import { StyleSheet } from 'react-native';

import { tones, variants } from '#/components/text';
import { colors, fonts, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;

const OVERSCROLL_HEIGHT = 300;
const BACKGROUND_HEIGHT = 30;

export const mainStyles = StyleSheet.create({
  // Hides the sticky header, which waits above the page until it slides in.
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.WHITE },
});

export const searchInput = StyleSheet.create({
  wrapper: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 },
});

export const airportsList = StyleSheet.create({
  band: {
    height: scaled(OVERSCROLL_HEIGHT + BACKGROUND_HEIGHT),
    marginTop: -scaled(OVERSCROLL_HEIGHT),
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: scaled(20),
    paddingVertical: scaled(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
    backgroundColor: colors.WHITE,
  },
  mark: { width: 40, marginLeft: scaled(8), textAlign: 'center' },
  bridgeLogo: {
    width: 26,
    height: 26,
    marginLeft: scaled(8) + 7,
    marginRight: 7,
    resizeMode: 'contain',
  },
  // React Native would render the spaces between the nested texts in the system font.
  texts: { flex: 1, fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR },
  city: {
    ...tones.default,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: scaled(21),
    lineHeight: scaled(27),
  },
  code: { ...tones.secondary, fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT, fontSize: scaled(17) },
  unmatched: { color: colors.GREY },
  match: { color: colors.QV_BRAND_BLUE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  country: { ...variants.body, ...tones.secondary },
  bridge: { ...variants.caption, ...tones.secondary },
  nothing: { padding: scaled(20) },
  shape: {
    gap: 8,
    paddingLeft: 40 + scaled(8),
    paddingVertical: scaled(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
    backgroundColor: colors.WHITE,
  },
});

export const recentSearchStyle = StyleSheet.create({
  strip: { backgroundColor: colors.GREY_BACKGROUND },
  cards: {
    gap: scaled(10),
    paddingLeft: scaled(20),
    paddingRight: scaled(40),
    paddingBottom: scaled(12),
  },
  card: {
    gap: 4,
    width: scaled(180),
    padding: scaled(12),
    borderRadius: metrics.borderRadius,
    backgroundColor: colors.QV_MEDIUM_BLUE_ALT,
  },
  route: { flexDirection: 'row', alignItems: 'center', gap: scaled(8) },
});
