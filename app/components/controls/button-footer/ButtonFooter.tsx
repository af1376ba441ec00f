import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { colors, metrics } from '#/config/theme';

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
      size="big"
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
    padding,
    paddingBottom: isIphoneWithNotch ? 2 * padding : padding,
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.08)',
  },
  extraPadding: { paddingBottom: 35 * scaleCoefficient },
});

export default memo(ButtonFooter);
