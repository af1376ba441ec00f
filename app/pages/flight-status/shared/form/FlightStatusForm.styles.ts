import { StyleSheet } from 'react-native';

import { colors, metrics } from '#/config/theme';

export const Styles = StyleSheet.create({
  // Goes on where the top bar ends.
  band: { paddingHorizontal: metrics.padding, backgroundColor: colors.QV_LIGHT_BLUE },
  bandLine: { height: StyleSheet.hairlineWidth, backgroundColor: colors.WHITE_50_ALPHA },
  fields: { padding: metrics.padding },
  swap: {
    position: 'absolute',
    right: 0,
    // Beside the field's text: below it are its line and the room for an error.
    bottom: 26,
    alignItems: 'flex-end',
    justifyContent: 'center',
    width: 44,
    height: 44,
  },
  swapCircle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderRadius: 17,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
    transform: [{ rotate: '90deg' }],
  },
});
