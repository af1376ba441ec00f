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
import { setNodeAttributes, moveCaret, getAutofillProps, getCaretPosition } from './textNode';

/** What can take the keyboard's focus. */
export interface Focusable {
  focus: () => void;
  /** The same for a field that is filled in: on phones only those who listen to the screen are led there. */
  focusWithoutKeyboard?: () => void;
}

interface Props {
  innerRef?: RefObject<Focusable | null>;
  text: string;
  onChangeText: (text: string) => void;
  label: string;
  labelSuffix?: string;
  /** The element that holds the error, for screen readers. */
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

/**
 * Where the cursor belongs in a text that was grouped anew: behind what stood before it. Blanks and strokes come and
 * go with the grouping, small letters turn into capitals, and characters that the field doesn't take are gone.
 */
const findCaret = (text: string, entry: string, caret: number): number => {
  const typed = text === text.toUpperCase() ? entry.toUpperCase() : entry;
  if (caret >= typed.length) {
    return text.length;
  }
  let position = 0;
  for (const character of typed.slice(0, caret)) {
    let next = position;
    while (isSeparator(text.charAt(next)) && text[next] !== character) {
      next += 1;
    }
    position = text[next] === character ? next + 1 : position;
  }
  return position;
};

/** Keeps the cursor where the person works when the field groups the text anew. */
const useCaret = (text: string) => {
  const field = useRef<TextInput>(null);
  const selectionEnd = useRef(0);
  const edit = useRef<{ typed: string; caret: number }>(null);
  // The field has to be put right also when the text stays the same, as after a letter in a card number.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);

  useLayoutEffect(() => {
    const { typed = text, caret = 0 } = edit.current ?? {};
    edit.current = null;
    if (typed !== text) {
      moveCaret(field.current, findCaret(text, typed, caret));
    }
  });

  const noteEdit = (typed: string) => {
    const caret =
      getCaretPosition(field.current) ?? typed.length - (text.length - selectionEnd.current);
    edit.current = { typed, caret };
    drawAgain();
  };

  const onSelectionChange: TextInputProps['onSelectionChange'] = ({ nativeEvent }) => {
    selectionEnd.current = nativeEvent.selection.end;
  };

  return { field, noteEdit, onSelectionChange };
};

/** The native text field, tied to its label and error. */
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
  const { field, noteEdit, onSelectionChange } = useCaret(text);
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
    // A hint describes the field, too.
    'aria-invalid': Boolean(error),
    fsClass: isPaymentInput ? 'fs-exclude' : undefined,
  };

  return (
    <TextInput
      {...inputProps}
      {...description}
      {...getAutofillProps(autoComplete)}
      ref={field}
      // Where Enter sends nothing, it only puts away keys that lie over the page.
      blurOnSubmit={inputProps.onSubmitEditing ? undefined : hasOnScreenKeyboard()}
      aria-label={[label || inputProps.placeholder, labelSuffix].filter(Boolean).join(', ')}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      // An iPhone's keys for numbers have none to go on with: this stands above them.
      inputAccessoryViewButtonLabel={TranslateManager.get('NATIVE_FLIGHTSTATUS_DONE')}
      onChangeText={(typed) => {
        noteEdit(typed);
        onChangeText(typed);
      }}
      onSelectionChange={onSelectionChange}
      placeholderTextColor={
        DeviceUtils.isIOS ? colors.INPUT_PLACEHOLDER_IOS : colors.INPUT_PLACEHOLDER_ANDROID
      }
      secureTextEntry={isMasked}
      style={styles.entry}
      underlineColorAndroid="transparent"
      value={text}
    />
  );
};
