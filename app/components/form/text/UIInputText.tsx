import { memo, type RefObject, useLayoutEffect } from 'react';
import { useStableCallback } from '#/components/page/useStableCallback';
import { TextField } from './TextField';
import type { Focusable } from './AccessibleTextInput';
import type { TextFieldProps } from './textFieldProps';
import { useDebouncedCallback } from './useDebouncedCallback';
import { useDelayedFocusState } from './useDelayedFocusState';
import { useTypedText } from './useTypedText';

/** How long the typing has to rest before the owner hears of it. */
const CHANGE_DELAY_MS = 500;
/** The cross can still be pressed when the keyboard has gone. */
const FOCUS_DELAYS_MS = { in: 0, out: 2000 };

export interface UIInputTextProps extends TextFieldProps {
  innerRef?: RefObject<Focusable | null>;
  value?: unknown;
  /** Translated; shows once the field is touched. */
  error?: string;
  touched?: boolean;
  onChangeText?(value: unknown): void;
  onFocus?: () => void;
  onBlur?: () => void;
  onPress?: () => void;
  onSubmitEditing?: () => void;
  /** Decides between the check and, while focused, the cross. */
  validateInput?(value: unknown): boolean;
  passportNationality?: string;
  passportNumber?: string;
}

/**
 * The base text input. It keeps what is typed to itself and hands the value on when the typing rests, when the
 * field is left, and before a press or a submission can read the form.
 */
const UIInputTextView = ({
  value = '',
  error = '',
  touched = false,
  onChangeText = () => undefined,
  onFocus,
  onBlur,
  onSubmitEditing,
  validateInput = () => true,
  autoCapitalize = 'none',
  ...props
}: UIInputTextProps) => {
  const [isFocused, setFocused] = useDelayedFocusState(FOCUS_DELAYS_MS);
  const { schedule, flush, cancel } = useDebouncedCallback(onChangeText, CHANGE_DELAY_MS);
  const { shown, type, trimText } = useTypedText({ ...props, value, onValueChange: schedule });
  // What the owner sets while something is still held back is the later word.
  useLayoutEffect(cancel, [value, cancel]);
  const isGood = error === '' && validateInput(shown);
  // These stay the same: when the owner answers with what was typed, nothing is drawn anew.
  const handlers = {
    onChangeText: useStableCallback(type),
    onClear: useStableCallback(() => type('')),
    onFocus: useStableCallback(() => {
      setFocused(true);
      onFocus?.();
    }),
    onBlur: useStableCallback(() => {
      setFocused(false);
      trimText();
      flush();
      onBlur?.();
    }),
  };
  const submit = useStableCallback(() => {
    flush();
    onSubmitEditing?.();
  });

  return (
    <TextField
      {...props}
      {...handlers}
      onSubmitEditing={onSubmitEditing && submit}
      autoCapitalize={autoCapitalize}
      hasErrorLine={error !== '' && shown !== ''}
      visibleError={touched ? error : ''}
      showsCheck={shown !== '' && isGood}
      showsClear={isFocused && !validateInput(shown)}
      text={shown}
    />
  );
};

export const UIInputText = memo(UIInputTextView);
