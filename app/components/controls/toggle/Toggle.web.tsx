/*
 * Draws the switch with views and lets an invisible checkbox on top take the input. The checkbox
 * is controlled: a change only calls onValueChange, and the thumb moves when the caller passes the
 * new value. As aria-disabled does not stop the browser from sending changes, the handler checks
 * `disabled` itself.
 */
import { type CSSProperties, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '#/config/theme';

import type { ToggleProps } from '.';

/**
 * A styled switch under a transparent checkbox, which handles pointer, keyboard and screen readers.
 */
export const Toggle = ({ accessibilityLabel, value, onValueChange, disabled }: ToggleProps) => {
  // Kept in state because the outline has to appear on the track, as the focused input is
  // transparent.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.area, disabled && styles.disabled]}>
      <View style={[styles.track, value && styles.trackOn, isFocused && styles.focused]}>
        <View style={[styles.thumb, value && styles.thumbOn]} />
      </View>
      <input
        aria-label={accessibilityLabel}
        checked={value}
        // With `disabled`, a switch that is only busy would lose the focus.
        aria-disabled={disabled}
        onBlur={() => setIsFocused(false)}
        onChange={({ target }) => !disabled && onValueChange(target.checked)}
        onFocus={({ target }) => setIsFocused(target.matches(':focus-visible'))}
        role="switch"
        style={checkboxStyle}
        type="checkbox"
      />
    </View>
  );
};

/**
 * Stretched over the whole area, so a click beside the track counts too. Opacity 0 keeps the input
 * focusable and known to screen readers, which `display: none` would not.
 */
const checkboxStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  margin: 0,
  opacity: 0,
  cursor: 'pointer',
};

/**
 * The track is 52 wide and its padding leaves 46: a margin of 20 and the thumb's 26 bring the
 * thumb exactly to the end.
 */
const styles = StyleSheet.create({
  area: { justifyContent: 'center', width: 52, height: 44 },
  disabled: { opacity: 0.6 },
  track: { height: 32, padding: 3, borderRadius: 16, backgroundColor: colors.GREY_MEDIUM },
  trackOn: { backgroundColor: colors.QV_LIGHT_BLUE },
  focused: { outlineColor: colors.QV_BRAND_BLUE, outlineStyle: 'solid', outlineWidth: 2 },
  thumb: {
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: colors.WHITE,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)',
  },
  thumbOn: { marginLeft: 20 },
});
