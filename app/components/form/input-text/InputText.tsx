/*
 * Combines the input with a floating label and the icons over its right end. The parent owns the
 * value and receives changes through `onChangeText`; only the focus state lives here. Focus
 * selects the colors and, together with the value, decides whether the clear button appears. The
 * same set of visible icons goes to the overlay and to the width calculation, so the text's
 * padding matches what is drawn.
 */
import { memo, type Ref, useImperativeHandle, useRef } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';

import { useDelayedFocusState } from '#/components/form/text/useDelayedFocusState';
import TranslateManager from '#/config/TranslateManager';
import { colors, fonts, type GlyphName, isColorKey } from '#/config/theme';

import { FieldIcons, getIconsWidth } from './FieldIcons';
import { type FieldColors, FloatingLabelInput } from './FloatingLabelInput';

/**
 * A parent's ref gets just these two methods, not the native input.
 */
interface InputTextHandle {
  clear(): void;
  focus(): void;
}

interface InputColors {
  textColor?: string;
  textFocusColor?: string;
  textBlurColor?: string;
  textHighlightColor?: string;
  labelColor?: string;
  borderColor?: string;
  highlightColor?: string;
}

interface InputTextProps
  extends
    InputColors,
    Pick<
      TextInputProps,
      | 'autoCapitalize'
      | 'editable'
      | 'keyboardType'
      | 'multiline'
      | 'onChangeText'
      | 'onSubmitEditing'
      | 'testID'
      | 'value'
    > {
  label: string;
  /**
   * If set, the label is looked up as a key and shown as it is when nothing is found.
   */
  shouldTranslate?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  mediumFont?: boolean;
  showValid?: boolean;
  clearButton?: boolean;
  clearButtonIsLight?: boolean;
  icon?: GlyphName;
  onIconPress?: () => void;
  ref?: Ref<InputTextHandle>;
}

/**
 * The delays are in milliseconds. The clear button must still be there when the press that takes
 * the focus from the field ends.
 */
const FOCUS_DELAYS_MS = { in: 0, out: 150 };

/**
 * `QV_RED` becomes the theme's value, while `#123456` and undefined pass through.
 */
const toColorValue = (color?: string): string | undefined =>
  color && isColorKey(color) ? colors[color] : color;

/**
 * Text and label fall back from the color for the state to the general one, then to a default: a
 * focused field without `textFocusColor` uses `textColor`, then grey. The line has no general
 * color, so a focused field without `highlightColor` gets grey even if `borderColor` is set.
 */
const getFieldColors = (inputColors: InputColors, isFocused: boolean): FieldColors => {
  const text = isFocused ? inputColors.textFocusColor : inputColors.textBlurColor;
  const label = isFocused ? inputColors.textHighlightColor : undefined;
  const line = isFocused ? inputColors.highlightColor : inputColors.borderColor;
  return {
    text: toColorValue(text ?? inputColors.textColor) ?? colors.GREY,
    label: toColorValue(label ?? inputColors.labelColor) ?? colors.BLACK,
    line: toColorValue(line) ?? colors.GREY,
  };
};

const InputText = ({
  label,
  shouldTranslate = false,
  value,
  onChangeText,
  onFocus,
  onBlur,
  keyboardType = 'default',
  mediumFont = false,
  showValid = false,
  clearButton = false,
  clearButtonIsLight = false,
  icon,
  onIconPress,
  ref,
  textColor,
  textFocusColor,
  textBlurColor,
  textHighlightColor,
  labelColor,
  borderColor,
  highlightColor,
  ...field
}: InputTextProps) => {
  const fieldRef = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useDelayedFocusState(FOCUS_DELAYS_MS);
  // This only asks the parent for an empty value; the text disappears once that value comes back.
  const clear = () => onChangeText?.('');
  // Without a dependency list, the handle is renewed at each render, so `clear` calls the current
  // `onChangeText`.
  useImperativeHandle(ref, () => ({ clear, focus: () => fieldRef.current?.focus() }));

  const inputColors = {
    textColor,
    textFocusColor,
    textBlurColor,
    textHighlightColor,
    labelColor,
    borderColor,
    highlightColor,
  };
  // A focused field with "Mérida" shows the clear button; an empty one doesn't.
  const visibleIcons = { showValid, showClear: clearButton && isFocused && Boolean(value), icon };
  return (
    <View>
      <FloatingLabelInput
        {...field}
        label={(shouldTranslate && TranslateManager.find(label)) || label}
        value={value}
        isFocused={isFocused}
        colors={getFieldColors(inputColors, isFocused)}
        textStyle={{
          fontFamily: fonts[mediumFont ? 'NEUEHAASUNICAPRO_MEDIUM' : 'NEUEHAASUNICAPRO_REGULAR'],
          paddingRight: getIconsWidth(visibleIcons),
        }}
        fieldRef={fieldRef}
        keyboardType={keyboardType}
        returnKeyType="next"
        onChangeText={onChangeText}
        onFocus={() => {
          setIsFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          // The delay applies to the local state only; the parent's `onBlur` is called at once.
          setIsFocused(false);
          onBlur?.();
        }}
      />
      <FieldIcons
        textColor={toColorValue(textColor)}
        isLight={clearButtonIsLight}
        {...visibleIcons}
        onClear={clear}
        onIconPress={onIconPress}
      />
    </View>
  );
};

/**
 * Rendering is skipped while all props are identical, so a parent benefits only if it keeps its
 * callbacks stable.
 */
export default memo(InputText);
