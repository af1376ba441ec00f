import { memo, type Ref, useImperativeHandle, useRef } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';

import { useDelayedFocusState } from '#/components/form/text/useDelayedFocusState';
import TranslateManager from '#/config/TranslateManager';
import { colors, fonts, type GlyphName, isColorKey } from '#/config/theme';

import { FieldIcons, getIconsWidth } from './FieldIcons';
import { type FieldColors, FloatingLabelInput } from './FloatingLabelInput';

interface InputTextHandle {
  clear(): void;
  focus(): void;
}

/** Each colour is a key of `colors` or a colour value. */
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
  /** A translation key when `shouldTranslate` is set. */
  label: string;
  shouldTranslate?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  mediumFont?: boolean;
  /** Draws a check mark. */
  showValid?: boolean;
  /** Shows a cross that empties the field while one types. */
  clearButton?: boolean;
  clearButtonIsLight?: boolean;
  icon?: GlyphName;
  /** The glyph or the check mark was pressed. */
  onIconPress?: () => void;
  ref?: Ref<InputTextHandle>;
}

/** The cross must still be there when the finger that took the focus from the field is lifted. */
const FOCUS_DELAYS_MS = { in: 0, out: 150 };

const toColorValue = (color?: string): string | undefined =>
  color && isColorKey(color) ? colors[color] : color;

const getFieldColors = (given: InputColors, isFocused: boolean): FieldColors => {
  const text = isFocused ? given.textFocusColor : given.textBlurColor;
  const label = isFocused ? given.textHighlightColor : undefined;
  const line = isFocused ? given.highlightColor : given.borderColor;
  return {
    text: toColorValue(text ?? given.textColor) ?? colors.GREY,
    label: toColorValue(label ?? given.labelColor) ?? colors.BLACK,
    line: toColorValue(line) ?? colors.GREY,
  };
};

/** A text field with a floating label. */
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
  const [isFocused, setFocused] = useDelayedFocusState(FOCUS_DELAYS_MS);
  const clear = () => onChangeText?.('');
  useImperativeHandle(ref, () => ({ clear, focus: () => fieldRef.current?.focus() }));

  const given = {
    textColor,
    textFocusColor,
    textBlurColor,
    textHighlightColor,
    labelColor,
    borderColor,
    highlightColor,
  };
  const marks = { showValid, showClear: clearButton && isFocused && Boolean(value), icon };
  return (
    <View>
      <FloatingLabelInput
        {...field}
        label={(shouldTranslate && TranslateManager.find(label)) || label}
        value={value}
        isFocused={isFocused}
        colors={getFieldColors(given, isFocused)}
        textStyle={{
          fontFamily: fonts[mediumFont ? 'NEUEHAASUNICAPRO_MEDIUM' : 'NEUEHAASUNICAPRO_REGULAR'],
          paddingRight: getIconsWidth(marks),
        }}
        fieldRef={fieldRef}
        keyboardType={keyboardType}
        returnKeyType="next"
        onChangeText={onChangeText}
        onFocus={() => {
          setFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setFocused(false);
          onBlur?.();
        }}
      />
      <FieldIcons
        textColor={toColorValue(textColor)}
        isLight={clearButtonIsLight}
        {...marks}
        onClear={clear}
        onIconPress={onIconPress}
      />
    </View>
  );
};

export default memo(InputText);
