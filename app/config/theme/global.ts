/*
 * Creates a few reusable styles when the module loads, so the scaled padding is fixed from then
 * on. `buttonWrapper` is taken out of the layout and pinned to the bottom of its parent.
 */
import { StyleSheet } from 'react-native';

import { colors } from './colors';
import { fonts } from './fonts';
import { metrics } from './metrics';

export const global = StyleSheet.create({
  shadow: {},
  deepShadow: {
    backgroundColor: colors.TRANSPARENT,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.08)',
  },
  buttonWrapper: {
    backgroundColor: colors.WHITE,
    padding: 20 * metrics.scaleCoefficient,
    position: 'absolute',
    bottom: 0,
    width: '100%',
  },
  buttonOkText: {
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
  },
});
