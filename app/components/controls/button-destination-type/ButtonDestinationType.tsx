import { memo } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { colors, fonts, MAX_FONT_SCALE, metrics } from '#/config/theme';

import Touchable from '../touchable/Touchable';

interface ButtonDestinationTypeProps {
  title: string;
  subtitle?: string | null;
  active: boolean;
  onPress?: () => unknown;
  visible?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  colorActive?: StyleProp<TextStyle>;
  colorInactive?: StyleProp<TextStyle>;
  indicatorActive?: StyleProp<ViewStyle>;
  indicatorInactive?: StyleProp<ViewStyle>;
}

const ButtonDestinationType = ({
  title,
  subtitle,
  active,
  onPress,
  visible = true,
  style,
  textStyle,
  ...customStyles
}: ButtonDestinationTypeProps) => {
  const hasEnoughWidth = useHasEnoughWidth();
  if (!visible) return null;
  const color = active
    ? (customStyles.colorActive ?? Style.colorActive)
    : (customStyles.colorInactive ?? Style.colorInactive);
  const indicator = active
    ? (customStyles.indicatorActive ?? Style.indicatorActive)
    : (customStyles.indicatorInactive ?? Style.indicatorInactive);
  return (
    <View style={hasEnoughWidth ? Style.equal : Style.byTitle}>
      <Touchable
        {...(onPress && { 'aria-selected': active, role: 'tab' })}
        onPress={onPress}
        style={[Style.container, style]}
      >
        <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={[Style.text, color, textStyle]}>
          {title}
          {subtitle}
        </Text>
        <View style={Style.line}>
          <View style={indicator} />
        </View>
      </Touchable>
    </View>
  );
};

const Style = StyleSheet.create({
  equal: { flex: 1 },
  byTitle: { flexGrow: 1 },
  container: { justifyContent: 'flex-end', width: '100%', minHeight: 44, paddingBottom: 15 },
  text: {
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontXSmall - (metrics.isAndroidS9 ? 2 : 0),
    textAlign: 'center',
  },
  colorActive: { color: colors.WHITE },
  colorInactive: { color: colors.WHITE_90_ALPHA },
  line: { justifyContent: 'flex-end', height: metrics.scale(2), marginTop: metrics.scale(10) },
  indicatorActive: { height: metrics.scale(2), backgroundColor: colors.WHITE },
  indicatorInactive: {
    height: StyleSheet.hairlineWidth,
    backgroundColor: colors.WHITE_60_ALPHA,
  },
});

export default memo(ButtonDestinationType);
