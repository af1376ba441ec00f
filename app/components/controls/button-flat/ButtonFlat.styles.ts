import { StyleSheet } from 'react-native';

import { variants } from '#/components/text';
import { metrics } from '#/config/theme';

const { scaleCoefficient } = metrics;

export const mainStyles = StyleSheet.create({
  fullWidth: { width: '100%' },
  notFullWidth: { alignSelf: 'flex-start', width: 'auto' },
  /** The ring around a focused button follows it. */
  shape: { borderRadius: 50 },
  button: {
    borderRadius: 50,
    borderWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 5,
    paddingHorizontal: 20 * scaleCoefficient,
    // Large text makes the pill higher.
    minHeight: 30 * scaleCoefficient,
  },
  // An icon is lighter than a letter, and wants less room beside it.
  paddingWithIcon: { paddingLeft: 14 * scaleCoefficient, paddingRight: 16 * scaleCoefficient },
  text: variants.body,
  icon: { marginRight: 8 * scaleCoefficient },
  wrapperArrowRight: { transform: [{ rotate: '180deg' }], marginLeft: 10 * scaleCoefficient },
  rightIcon: { marginLeft: 8 * scaleCoefficient },
});
