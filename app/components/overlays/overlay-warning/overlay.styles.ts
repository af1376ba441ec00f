/*
 * Holds the styles that a warning combines: text, picture area, links and button areas. Several
 * entries are made to be layered, such as `textIndentedGrey` over `text`, so the order in a style
 * array decides which value wins. Nearly all sizes pass through the theme's scaling functions when
 * the module loads, so they are computed once and do not follow later changes. Empty entries such
 * as `wrapper` add nothing but keep their names usable.
 */
import { StyleSheet, type TextStyle } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

/**
 * Both functions are called without `metrics` in front of them, so they must not depend on `this`.
 */
const { getScaledRoundedValue, scale: scaled } = metrics;

/**
 * Base for the text entries, which spread it first and then override single values. Spreading it
 * last would undo those overrides. An entry that changes only `fontSize` keeps this line height:
 * `textDescription` sets size 19 on a line of 28, both before scaling.
 */
const body: TextStyle = {
  color: colors.QV_BRAND_BLUE,
  fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  fontSize: scaled(16),
  lineHeight: getScaledRoundedValue(28),
};

/** The look of the warnings that lie over a screen. */
export const main = StyleSheet.create({
  wrapper: {},
  container: { padding: scaled(20) },
  containerCancelClose: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'center',
    width: 'auto',
    padding: 20,
  },
  wrapperCancelCheckin: {},
  containerImage: {
    width: '100%',
    alignItems: 'center',
    marginTop: scaled(30),
    paddingHorizontal: scaled(20),
  },
  containerImageCancelCheckin: {
    width: '100%',
    alignItems: 'center',
    paddingHorizontal: scaled(20),
  },
  marginTop: { marginTop: scaled(30) },
  notMarginTop: {},
  buttonWhiteText: {
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: scaled(18),
    color: colors.Link_Blue_A11y,
    textAlign: 'center',
    textDecorationLine: 'underline',
    textDecorationColor: colors.Link_Blue_A11y,
  },
  containerButtons: {
    paddingHorizontal: scaled(20),
    marginTop: scaled(40),
    marginBottom: scaled(20),
  },
  iconClose: {
    width: getScaledRoundedValue(20),
    height: getScaledRoundedValue(20),
    fontSize: getScaledRoundedValue(20),
    lineHeight: getScaledRoundedValue(20),
    color: colors.QV_BRAND_DARK_BLUE,
  },
  textContainer: { height: scaled(200) },
  textTitle: {
    ...body,
    fontWeight: '500',
    fontSize: scaled(25),
    marginTop: scaled(30),
    marginBottom: scaled(10),
    textAlign: 'center',
  },
  textSubTitleCancelC: {
    ...body,
    fontWeight: '500',
    fontSize: scaled(14),
    color: colors.QV_LIGHT_BLUE,
    marginBottom: scaled(10),
    textAlign: 'center',
  },
  textDescription: { ...body, fontSize: scaled(19), textAlign: 'center' },
  textDescriptionCancelC: { ...body, textAlign: 'center' },
  textTitleCancelCheckin: { ...body, fontSize: scaled(24), textAlign: 'center' },
  text: {
    ...body,
    marginBottom: scaled(20),
    marginHorizontal: scaled(5),
    paddingHorizontal: scaled(20),
  },
  textIndentedGrey: {
    fontSize: scaled(14),
    lineHeight: getScaledRoundedValue(20),
    color: colors.GREY,
    // Below the title, which stands beside the icon.
    paddingLeft: 45 + scaled(25),
  },
  scrollText: {
    ...body,
    marginHorizontal: scaled(5),
    paddingHorizontal: scaled(20),
    paddingBottom: scaled(20),
  },
  seperator: { height: scaled(10) },
  wrapperButtons: {
    borderTopWidth: 1,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
    padding: scaled(20),
  },
});
