import { StyleSheet } from 'react-native';

import { colors } from './colors';
import { fonts } from './fonts';
import { metrics } from './metrics';

/** The styles that many screens share. */
export const global = StyleSheet.create({
  shadow: {},
  deepShadow: {
    backgroundColor: colors.TRANSPARENT,
    elevation: 5,
    shadowColor: colors.BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowRadius: 2,
    shadowOpacity: 0.15,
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
    textTransform: 'uppercase',
  },
});
