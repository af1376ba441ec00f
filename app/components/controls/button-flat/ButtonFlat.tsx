import { memo, type ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { type ColorKey, colors, type GlyphName, MAX_FONT_SCALE, metrics } from '#/config/theme';

import Icon from '../icon/Icon';
import Touchable from '../touchable/Touchable';
import { getHitSlop } from '../touchable/getHitSlop';
import { mainStyles } from './ButtonFlat.styles';

interface ButtonFlatProps {
  children: ReactNode;
  onPress: () => unknown;
  isFullWidth?: boolean;
  textColor?: ColorKey;
  borderColor?: ColorKey;
  backgroundColor?: ColorKey;
  icon?: GlyphName;
  rightIcon?: GlyphName;
  iconSize?: number;
  hasArrowRight?: boolean;
  /** Ignores presses. The button does not look disabled. */
  isDisabled?: boolean;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  styleQVR?: StyleProp<ViewStyle>;
  styleQVRText?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
}

const hasStyles = (style: StyleProp<ViewStyle>): boolean =>
  Object.keys(StyleSheet.flatten(style) ?? {}).length > 0;

const ButtonFlat = ({
  children,
  onPress,
  isFullWidth = true,
  textColor = 'QV_MEDIUM_BLUE',
  borderColor = 'QV_MEDIUM_BLUE',
  backgroundColor = 'WHITE',
  icon,
  rightIcon,
  iconSize = 12,
  hasArrowRight = false,
  isDisabled = false,
  isLoading = false,
  style,
  textContainerStyle,
  textStyle,
  styleQVR,
  styleQVRText,
  accessibilityLabel,
}: ButtonFlatProps) => (
  <View style={[isFullWidth ? mainStyles.fullWidth : mainStyles.notFullWidth, style]}>
    <Touchable
      background={Touchable.Ripple(null, true)}
      disabled={isDisabled}
      onPress={onPress}
      aria-busy={isLoading}
      accessibilityLabel={accessibilityLabel}
      hitSlop={getHitSlop(30 * metrics.scaleCoefficient)}
      style={mainStyles.shape}
    >
      <View
        style={[
          { borderColor: colors[borderColor], backgroundColor: colors[backgroundColor] },
          icon && mainStyles.paddingWithIcon,
          textContainerStyle,
          hasStyles(styleQVR) ? styleQVR : mainStyles.button,
        ]}
      >
        {icon && (
          <View style={mainStyles.icon}>
            <Icon name={icon} color={textColor} size={iconSize} lineHeight={iconSize} />
          </View>
        )}
        {isLoading ? (
          <ActivityIndicator aria-hidden size="small" color={colors[textColor]} />
        ) : (
          <Text
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[mainStyles.text, { color: colors[textColor] }, textStyle, styleQVRText]}
          >
            {children}
          </Text>
        )}
        {hasArrowRight && (
          <View style={mainStyles.wrapperArrowRight}>
            <Icon name="ARROW_LEFT_3" color={textColor} size={10} />
          </View>
        )}
        {rightIcon && (
          <View style={mainStyles.rightIcon}>
            <Icon name={rightIcon} color={textColor} size={iconSize} lineHeight={iconSize} />
          </View>
        )}
      </View>
    </Touchable>
  </View>
);

export default memo(ButtonFlat);
