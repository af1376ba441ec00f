/*
 * Filters presses through `useSinglePress`, and takes the feedback from the state of `Pressable`:
 * a lower opacity, and `pressedLayer` after the children while the press lasts.
 */
import { Pressable } from 'react-native';

import { PRESSED_OPACITY, type PressAreaProps } from './PressAreaProps';
import { useSinglePress } from './useSinglePress';

export const PressArea = ({
  children,
  onPress,
  delayTime,
  style,
  onPressOpacity = PRESSED_OPACITY,
  pressedLayer,
  ...others
}: PressAreaProps) => (
  <Pressable
    {...others}
    onPress={useSinglePress(onPress, delayTime)}
    style={({ pressed }) => [style, pressed && { opacity: onPressOpacity }]}
  >
    {({ pressed }) => (
      <>
        {children}
        {pressed && pressedLayer}
      </>
    )}
  </Pressable>
);
