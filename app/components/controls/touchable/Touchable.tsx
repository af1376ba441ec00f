/*
 * Adapts PressArea to the app: it works out from the handlers whether the element is a button, and
 * translates the ripple and overlay props. Props that are not named here pass through `others`,
 * which can override the role, `accessible` and `focusable` but not `disabled` or `onPress`,
 * because those follow the spread.
 */
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors, isColorKey } from '#/config/theme';

import { PressArea, type PressAreaProps } from '#/platform/touch';

interface RippleStyle {
  color?: string;
  borderless: boolean;
}

export interface TouchableProps extends Omit<PressAreaProps, 'pressedLayer'> {
  background?: RippleStyle;
  useForeground?: boolean;
  /** Style of a layer that covers the content while it is pressed. */
  styleOverlay?: StyleProp<ViewStyle>;
  /**
   * Opacity of the styleOverlay layer; without styleOverlay it has no effect.
   */
  onPressColorOpacity?: number;
  'aria-current'?: boolean;
}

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
  // A null handler falls through to the next one, so an element with only onLongPress is still
  // pressable. Without any of the three it has no button role and is disabled.
  const isPressable = Boolean(onPress ?? others.onLongPress ?? others.onPressIn);
  // A ripple or an overlay is feedback enough, so the opacity then defaults to 1 and the content
  // does not fade as well. A background counts on Android only, where the ripple is drawn.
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

/**
 * `color` is a color value, a key of `colors`, or null for the device's default. A borderless
 * ripple extends beyond the element.
 */
const Ripple = (color: string | null, borderless = false): RippleStyle => {
  if (!color) return { borderless };
  return { color: isColorKey(color) ? colors[color] : color, borderless };
};

/**
 * Attaching Ripple to the component lets callers build `background` from the same import.
 */
const Touchable = Object.assign(TouchableArea, { Ripple, displayName: 'Touchable' });

export default Touchable;
