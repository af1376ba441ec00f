import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors, isColorKey } from '#/config/theme';

import { PressArea, type PressAreaProps } from '#/platform/touch';

interface RippleStyle {
  color?: string;
  borderless: boolean;
}

export interface TouchableProps extends Omit<PressAreaProps, 'pressedLayer'> {
  /** Made by `Touchable.Ripple`. */
  background?: RippleStyle;
  /** Draws the ripple over the content. */
  useForeground?: boolean;
  /** A layer over the content while pressed, … */
  styleOverlay?: StyleProp<ViewStyle>;
  /** … and its opacity. */
  onPressColorOpacity?: number;
  /** Whether it stands for what is in view, among others. */
  'aria-current'?: boolean;
}

/** The pressable area of rows, links and buttons. */
const TouchableArea = ({
  onPress,
  disabled = false,
  background,
  useForeground = false,
  onPressOpacity,
  styleOverlay,
  onPressColorOpacity = 0.3,
  'aria-current': isCurrent,
  ...others
}: TouchableProps) => {
  const isPressable = Boolean(onPress ?? others.onLongPress ?? others.onPressIn);
  const showsRipple = Platform.OS === 'android' && background !== undefined;

  return (
    <PressArea
      accessibilityRole={isPressable ? 'button' : undefined}
      accessible={isPressable ? undefined : false}
      focusable={isPressable && !disabled}
      {...{ [Platform.OS === 'web' ? 'aria-current' : 'aria-selected']: isCurrent }}
      {...others}
      disabled={disabled || !isPressable}
      onPress={onPress}
      android_ripple={background && { ...background, foreground: useForeground }}
      onPressOpacity={onPressOpacity ?? (showsRipple || styleOverlay ? 1 : undefined)}
      pressedLayer={
        styleOverlay && (
          <View
            pointerEvents="none"
            style={[StyleSheet.absoluteFill, styleOverlay, { opacity: onPressColorOpacity }]}
          />
        )
      }
    />
  );
};

/** A ripple in a colour (value or key), or in the device's own; a borderless one leaves the area. */
const Ripple = (color: string | null, borderless = false): RippleStyle => {
  if (!color) return { borderless };
  return { color: isColorKey(color) ? colors[color] : color, borderless };
};

const Touchable = Object.assign(TouchableArea, { Ripple, displayName: 'Touchable' });

export default Touchable;
