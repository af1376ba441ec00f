import type { ReactNode, Ref } from 'react';
import {
  type Insets,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { colors, isColorKey } from '#/config/theme';

import { useSinglePress } from '#/platform/touch/useSinglePress';

interface RippleStyle {
  color?: string;
  borderless: boolean;
}

export interface TouchableProps extends Omit<
  PressableProps,
  'children' | 'style' | 'onPress' | 'hitSlop'
> {
  ref?: Ref<View>;
  children?: ReactNode;
  /** While a promise that it answers is open, further presses do nothing. */
  onPress?: (() => unknown) | null;
  style?: StyleProp<ViewStyle>;
  /** Made by `Touchable.Ripple`. */
  background?: RippleStyle;
  /** Draws the ripple over the content. */
  useForeground?: boolean;
  /** Opacity of the content while pressed. */
  onPressOpacity?: number;
  /** A layer over the content while pressed, … */
  styleOverlay?: StyleProp<ViewStyle>;
  /** … and its opacity. */
  onPressColorOpacity?: number;
  hitSlop?: Insets;
  /** Whether it stands for what is in view, among others. */
  'aria-current'?: boolean;
  /** Milliseconds after a press in which the next one counts as the same tap. */
  delayTime?: number;
  /** Class of the area for session recording. */
  fsClass?: string;
}

const PRESSED_OPACITY = 0.7;

const isWeb = Platform.OS === 'web';

/** Browsers know no hit slop: an empty layer that reaches beyond the area takes its place. */
const HitArea = ({ slop }: { slop: Insets }) => (
  <View
    style={{
      position: 'absolute',
      top: -(slop.top ?? 0),
      bottom: -(slop.bottom ?? 0),
      left: -(slop.left ?? 0),
      right: -(slop.right ?? 0),
    }}
  />
);

/** The pressable area of rows, links and buttons. */
const TouchableArea = ({
  children,
  onPress,
  disabled = false,
  style,
  background,
  useForeground = false,
  onPressOpacity,
  styleOverlay,
  onPressColorOpacity = 0.3,
  hitSlop,
  delayTime,
  'aria-current': isCurrent,
  fsClass: _fsClass,
  ...others
}: TouchableProps) => {
  const press = useSinglePress(onPress, delayTime);
  const isPressable = Boolean(onPress ?? others.onLongPress ?? others.onPressIn);
  const showsRipple = Platform.OS === 'android' && background !== undefined;
  const pressedOpacity = onPressOpacity ?? (showsRipple || styleOverlay ? 1 : PRESSED_OPACITY);

  return (
    <Pressable
      accessibilityRole={isPressable ? 'button' : undefined}
      accessible={isPressable ? undefined : false}
      focusable={isPressable && !disabled}
      {...{ [isWeb ? 'aria-current' : 'aria-selected']: isCurrent }}
      {...others}
      disabled={disabled || !isPressable}
      onPress={press}
      hitSlop={hitSlop}
      android_ripple={background && { ...background, foreground: useForeground }}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    >
      {({ pressed }) => (
        <>
          {isWeb && hitSlop && <HitArea slop={hitSlop} />}
          {children}
          {pressed && styleOverlay && (
            <View
              pointerEvents="none"
              style={[StyleSheet.absoluteFill, styleOverlay, { opacity: onPressColorOpacity }]}
            />
          )}
        </>
      )}
    </Pressable>
  );
};

/** A ripple in a colour (value or key), or in the device's own; a borderless one leaves the area. */
const Ripple = (color: string | null, borderless = false): RippleStyle => {
  if (!color) return { borderless };
  return { color: isColorKey(color) ? colors[color] : color, borderless };
};

const Touchable = Object.assign(TouchableArea, { Ripple, displayName: 'Touchable' });

export default Touchable;
