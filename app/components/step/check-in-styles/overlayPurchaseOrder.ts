import { StyleSheet } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

const { scale } = metrics;

/** The round button that opens the purchase summary. */
export const overlayPurchaseOrder = StyleSheet.create({
  button: {
    width: scale(30),
    height: scale(30),
    borderRadius: scale(15),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLUE_SECONDARY,
  },
  buttonIcon: { color: colors.WHITE, fontFamily: fonts.NORV_ICON, fontSize: scale(15) },
});
