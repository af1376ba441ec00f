/*
 * Places the swap button over the field's right edge: a 44 touch area around a 34 circle, turned
 * so its icon points up and down.
 */
import { StyleSheet } from 'react-native';

import { colors } from '#/config/theme';

export const Styles = StyleSheet.create({
  swap: {
    position: 'absolute',
    right: 0,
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
