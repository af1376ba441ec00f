import { StyleSheet } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

const { fontXXSmall, getScaledRoundedValue, scale } = metrics;

const regular = { color: colors.QV_BRAND_BLUE, fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR };
const medium = { color: colors.QV_BRAND_BLUE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM };

/** The bar under the title of a purchase step, with its route and its total. */
export const topBlueBar = StyleSheet.create({
  wrapper: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scale(50),
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: colors.WHITE,
    borderBottomWidth: getScaledRoundedValue(1),
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  visualFlightSectionDesc: { flexGrow: 1 },
  totalPrice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    flexShrink: 1,
    alignItems: 'baseline',
    justifyContent: 'flex-end',
  },
  priceWrapper: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    flexShrink: 1,
    marginHorizontal: 12,
  },
  total: { ...regular, fontSize: fontXXSmall, marginRight: 4 },
  plus: { ...medium, fontSize: scale(16), marginHorizontal: 4 },
  price: { ...medium, fontSize: scale(13), fontVariant: ['tabular-nums'] },
  currency: { ...regular, fontSize: scale(11), marginLeft: 4 },
  points: { ...regular, fontSize: scale(11), marginLeft: 4 },
});
