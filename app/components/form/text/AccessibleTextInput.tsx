import { type RefObject, useImperativeHandle, useLayoutEffect, useReducer, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { colors, MAX_FONT_SCALE } from '#/config/theme';
import { DeviceUtils } from '#/config/DeviceUtils';
import TranslateManager from '#/config/TranslateManager';
import { focusOn } from '#/platform/focus';
import { hasOnScreenKeyboard } from '#/platform/keyboard';
import type { AutoComplete } from './autoComplete';
import { getErrorAccessibilityProps } from './getErrorAccessibilityProps';
import { styles } from './textField.styles';
import { setNodeAttributes, moveCaret, getAutofillProps, getCaretPosition } from './textInputNode';

export interface Focusable {
  focus: () => void;
  /**
   * Moves the focus of a screen reader to the field, without opening the keyboard. Has no effect on
   * phones without a screen reader.
   */
  focusWithoutKeyboard?: () => void;
}

interface Props {
  innerRef?: RefObject<Focusable | null>;
  text: string;
  onChangeText: (text: string) => void;
  label: string;
  labelSuffix?: string;
  errorId?: string;
  error?: string;
  isMasked: boolean;
  isPaymentInput?: boolean;
  autoComplete?: AutoComplete;
  inputProps: Pick<
    TextInputProps,
    | 'autoCapitalize'
    | 'autoCorrect'
    | 'editable'
    | 'id'
    | 'keyboardType'
    | 'maxLength'
    | 'onBlur'
    | 'onFocus'
    | 'onSubmitEditing'
    | 'placeholder'
    | 'returnKeyType'
  >;
}

const isSeparator = (character: string): boolean => character === ' ' || character === '/';

/** Returns the position of the cursor after formatting, which can add and remove characters. */
const findCaret = (text: string, enteredText: string, caret: number): number => {
  const comparableText = text === text.toUpperCase() ? enteredText.toUpperCase() : enteredText;
  if (caret >= comparableText.length) {
    return text.length;
  }
  let position = 0;
  for (const character of comparableText.slice(0, caret)) {
    let nextPosition = position;
    while (isSeparator(text.charAt(nextPosition)) && text[nextPosition] !== character) {
      nextPosition += 1;
    }
    position = text[nextPosition] === character ? nextPosition + 1 : position;
  }
  return position;
};

const useCaret = (text: string) => {
  const field = useRef<TextInput>(null);
  const selectionEnd = useRef(0);
  const edit = useRef<{ enteredText: string; caret: number }>(null);
  // The native field also has to be corrected if the text stays the same, such as after a letter in
  // a card number.
  const [, forceRender] = useReducer((count: number) => count + 1, 0);

  useLayoutEffect(() => {
    const { enteredText = text, caret = 0 } = edit.current ?? {};
    edit.current = null;
    if (enteredText !== text) {
      moveCaret(field.current, findCaret(text, enteredText, caret));
    }
  });

  const recordEdit = (enteredText: string) => {
    const caret =
      getCaretPosition(field.current) ?? enteredText.length - (text.length - selectionEnd.current);
    edit.current = { enteredText, caret };
    forceRender();
  };

  const onSelectionChange: TextInputProps['onSelectionChange'] = ({ nativeEvent }) => {
    selectionEnd.current = nativeEvent.selection.end;
  };

  return { field, recordEdit, onSelectionChange };
};

export const AccessibleTextInput = ({
  innerRef,
  text,
  onChangeText,
  label,
  labelSuffix,
  errorId,
  error,
  isMasked,
  isPaymentInput,
  autoComplete,
  inputProps,
}: Props) => {
  const { field, recordEdit, onSelectionChange } = useCaret(text);
  useImperativeHandle(
    innerRef,
    () => ({
      focus: () => field.current?.focus(),
      focusWithoutKeyboard: () => focusOn(field.current),
    }),
    [field],
  );
  useLayoutEffect(() => {
    setNodeAttributes(field.current, { isPaymentInput, autoComplete });
  });

  const description = {
    ...getErrorAccessibilityProps(errorId, error),
    // `errorId` can also refer to a hint, which is no error.
    'aria-invalid': Boolean(error),
    fsClass: isPaymentInput ? 'fs-exclude' : undefined,
  };

  return (
    <TextInput
      {...inputProps}
      {...description}
      {...getAutofillProps(autoComplete)}
      ref={field}
      // Without a submit handler, Enter only closes an on-screen keyboard.
      blurOnSubmit={inputProps.onSubmitEditing ? undefined : hasOnScreenKeyboard()}
      aria-label={[label || inputProps.placeholder, labelSuffix].filter(Boolean).join(', ')}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      // The number pad of iOS has no return key. This button appears above it.
      inputAccessoryViewButtonLabel={TranslateManager.get('NATIVE_FLIGHTSTATUS_DONE')}
      onChangeText={(enteredText) => {
        recordEdit(enteredText);
        onChangeText(enteredText);
      }}
      onSelectionChange={onSelectionChange}
      placeholderTextColor={
        DeviceUtils.isIOS ? colors.INPUT_PLACEHOLDER_IOS : colors.INPUT_PLACEHOLDER_ANDROID
      }
      secureTextEntry={isMasked}
      style={styles.input}
      underlineColorAndroid="transparent"
      value={text}
    />
  );
};
