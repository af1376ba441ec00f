import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { colors, colorsKeyMap, metrics } from '#/config/theme';

import { ButtonGeneral } from '../button-general';

export interface ButtonFooterProps {
  text: string;
  onButtonPress: () => unknown;
  buttonDisabled?: boolean;
  isLoading?: boolean;
  extraPaddingRequiredAndroid?: boolean;
}

/** The white bar at the bottom of a screen with its one main button. */
const ButtonFooter = ({
  text,
  onButtonPress,
  buttonDisabled = false,
  isLoading = false,
  extraPaddingRequiredAndroid = false,
}: ButtonFooterProps) => (
  <View
    style={[
      styles.bar,
      extraPaddingRequiredAndroid && Platform.OS === 'android' && styles.extraPadding,
    ]}
  >
    <ButtonGeneral
      type="solid"
      color={colorsKeyMap[colors.QV_RED]}
      onPress={onButtonPress}
      disabled={buttonDisabled}
      isLoading={isLoading}
    >
      {text}
    </ButtonGeneral>
  </View>
);

const { isIphoneWithNotch, padding, scaleCoefficient } = metrics;

const styles = StyleSheet.create({
  bar: {
    backgroundColor: colors.WHITE,
    paddingTop: 15 * scaleCoefficient,
    paddingHorizontal: 18 * scaleCoefficient,
    paddingBottom: isIphoneWithNotch ? 2 * padding : padding,
    elevation: 10,
    shadowColor: colors.QV_BRAND_BLUE,
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.08,
    shadowRadius: 8,
  },
  extraPadding: { paddingBottom: 35 * scaleCoefficient },
});

export default memo(ButtonFooter);
