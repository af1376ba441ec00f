/*
 * Draws a text input with a line below it and a label that lies in the empty field like a
 * placeholder, then shrinks and moves up. The parent supplies the value and the focus state. A
 * single animated value between 0 and 1 drives both the position and the scale of the label, so
 * they stay in step.
 */
import type { RefObject } from 'react';
import {
  Animated,
  StyleSheet,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';

import { fonts, metrics } from '#/config/theme';

import { useTransitionValue } from '#/components/page/motion/useTransitionValue';

export interface FieldColors {
  text: string;
  label: string;
  line: string;
}

interface FloatingLabelInputProps extends TextInputProps {
  label: string;
  isFocused: boolean;
  colors: FieldColors;
  textStyle: StyleProp<TextStyle>;
  fieldRef: RefObject<TextInput | null>;
}

const LABEL_DURATION_MS = 100;
const FLOATING_LABEL_SCALE = 0.72;

/**
 * Screen readers skip the visible label because the input carries the same text; otherwise they
 * would meet it twice.
 */
export const FloatingLabelInput = ({
  label,
  isFocused,
  colors,
  textStyle,
  fieldRef,
  ...field
}: FloatingLabelInputProps) => {
  // A value keeps the label up after the focus is gone, so that it doesn't cover the text.
  const isLabelUp = isFocused || Boolean(field.value);
  const lift = useTransitionValue(isLabelUp ? 1 : 0, { duration: LABEL_DURATION_MS });
  // The output starts with `down` because 0 is the lowered label. Halfway, the label is 10 points
  // down at a scale of 0.86.
  const interpolateLift = (up: number, down: number) =>
    lift.interpolate({ inputRange: [0, 1], outputRange: [down, up] });
  return (
    <View style={[styles.field, isFocused && styles.focused, { borderBottomColor: colors.line }]}>
      <Animated.Text
        aria-hidden
        numberOfLines={1}
        style={[
          styles.label,
          {
            color: colors.label,
            transform: [
              { translateY: interpolateLift(0, 20) },
              { scale: interpolateLift(FLOATING_LABEL_SCALE, 1) },
            ],
          },
        ]}
      >
        {label}
      </Animated.Text>
      <TextInput
        {...field}
        ref={fieldRef}
        accessibilityLabel={label}
        selectionColor={colors.text}
        style={[styles.text, textStyle, { color: colors.text }]}
      />
    </View>
  );
};

/**
 * Line and padding add up to 2 in both states, so the height doesn't jump on focus. The label lets
 * touches through to the input and shrinks toward its top left corner, which keeps its left edge
 * in place.
 */
const styles = StyleSheet.create({
  field: { borderBottomWidth: 1, paddingBottom: 1 },
  focused: { borderBottomWidth: 2, paddingBottom: 0 },
  label: {
    position: 'absolute',
    top: 2,
    left: 0,
    right: 0,
    pointerEvents: 'none',
    transformOrigin: 'left top',
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: 16 * metrics.scaleCoefficient,
  },
  text: {
    fontSize: 18,
    minHeight: 56,
    paddingTop: 22,
    paddingBottom: 6,
    paddingHorizontal: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
