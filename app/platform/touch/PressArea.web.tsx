/*
 * Renders a pressable area whose feedback is pure CSS: a style sheet added on import dims the
 * element and shows its pressed layer while it is `:active`, without a render. Clicks pass through
 * `useSinglePress`. Areas with handlers for a long press, press-in or press-out use `Pressable`
 * instead.
 */
import type { MouseEvent } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  View,
  type ViewStyle,
} from 'react-native';

import { addStyleSheet } from '#/platform/addStyleSheet';

import { PRESSED_OPACITY, type PressAreaProps } from './PressAreaProps';
import { useSinglePress } from './useSinglePress';

/**
 * `inherits:false` keeps the opacity of an outer area from reaching the areas inside it, which
 * start from the default again.
 */
const CSS = `
@property --pressed{syntax:"<number>";inherits:false;initial-value:${PRESSED_OPACITY}}
[data-press=true]{cursor:pointer;touch-action:manipulation}
[data-press=true]:active{opacity:var(--pressed)}
[data-press]:not(:active)>.nv-pressed{display:none}`;

addStyleSheet('nv-press', CSS);

/**
 * Negative insets enlarge the area: a `top` of 10 becomes `-10px`. Clicks here bubble to the
 * surrounding view.
 */
const HitArea = ({ slop: { top = 0, right = 0, bottom = 0, left = 0 } }: { slop: Insets }) => (
  <div style={{ position: 'absolute', inset: `${-top}px ${-right}px ${-bottom}px ${-left}px` }} />
);

/**
 * The browser distinguishes a press from a scroll, and CSS styles the pressed area. `Pressable`
 * would render several times before it reports a press. `enableKeyboardNavigation` adds presses by
 * key.
 */
export const PressArea = ({
  children,
  onPress,
  delayTime,
  onPressOpacity,
  pressedLayer,
  hitSlop,
  ...others
}: PressAreaProps) => {
  // Must stay above the early return, because hooks have to run in the same order in each render.
  const press = useSinglePress(onPress, delayTime);
  // Browsers have no event for a long press.
  if (others.onLongPress ?? others.onPressIn ?? others.onPressOut)
    return (
      <Pressable {...others} onPress={press}>
        {children}
      </Pressable>
    );

  const { disabled = false, focusable = !disabled, tabIndex = focusable ? 0 : -1, style } = others;
  const click = (event: MouseEvent) => {
    // Otherwise a click on a nested area would press the outer one too.
    event.stopPropagation();
    // `useSinglePress` reads only the native event's time and page position, which mouse events
    // also have.
    press(event as unknown as GestureResponderEvent);
  };
  return (
    <View
      {...others}
      {...{ onClick: disabled ? undefined : click, dataSet: { press: !disabled } }}
      aria-disabled={disabled}
      tabIndex={tabIndex}
      style={
        onPressOpacity === undefined
          ? style
          : [style, { '--pressed': `${onPressOpacity}` } as ViewStyle]
      }
    >
      {hitSlop && <HitArea slop={hitSlop} />}
      {children}
      {pressedLayer && <div className="nv-pressed">{pressedLayer}</div>}
    </View>
  );
};
