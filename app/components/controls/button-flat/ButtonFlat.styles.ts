import { StyleSheet } from 'react-native';

import { variants } from '#/components/text';
import { metrics } from '#/config/theme';

const { scaleCoefficient } = metrics;

export const mainStyles = StyleSheet.create({
  fullWidth: { width: '100%' },
  notFullWidth: { alignSelf: 'flex-start', width: 'auto' },
  /** Gives the browser's focus ring the shape of the button. */
  shape: { borderRadius: 50 },
  button: {
    borderRadius: 50,
    borderWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 5,
    paddingHorizontal: 20 * scaleCoefficient,
    minHeight: 30 * scaleCoefficient,
  },
  paddingWithIcon: { paddingLeft: 14 * scaleCoefficient, paddingRight: 16 * scaleCoefficient },
  text: variants.body,
  icon: { marginRight: 8 * scaleCoefficient },
  wrapperArrowRight: { transform: [{ rotate: '180deg' }], marginLeft: 10 * scaleCoefficient },
  rightIcon: { marginLeft: 8 * scaleCoefficient },
});
