import { memo, type RefObject, useLayoutEffect } from 'react';
import { useStableCallback } from '#/components/page/useStableCallback';
import { TextField } from './TextField';
import type { Focusable } from './AccessibleTextInput';
import type { TextFieldProps } from './textFieldProps';
import { useDebouncedCallback } from './useDebouncedCallback';
import { useDelayedFocusState } from './useDelayedFocusState';
import { useTypedText } from './useTypedText';

const CHANGE_DELAY_MS = 500;
/**
 * The clear button stays for a while after the keyboard has closed, so that the user can still
 * press it.
 */
const FOCUS_DELAYS_MS = { in: 0, out: 2000 };

export interface UIInputTextProps extends TextFieldProps {
  innerRef?: RefObject<Focusable | null>;
  value?: unknown;
  error?: string;
  touched?: boolean;
  onChangeText?(value: unknown): void;
  onFocus?: () => void;
  onBlur?: () => void;
  onPress?: () => void;
  onSubmitEditing?: () => void;
  /** Determines whether the field shows a check mark or, while it has the focus, a clear button. */
  validateInput?(value: unknown): boolean;
  passportNationality?: string;
  passportNumber?: string;
}

/**
 * The base text input. It reports the entered text after a pause, when the field loses the focus,
 * and before a press or a submission can read the form.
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
  const [isFocused, setIsFocused] = useDelayedFocusState(FOCUS_DELAYS_MS);
  const { schedule, flush, cancel } = useDebouncedCallback(onChangeText, CHANGE_DELAY_MS);
  const { displayedText, enterText, trimText } = useTypedText({
    ...props,
    value,
    onValueChange: schedule,
  });
  // A new value from the parent replaces text that is not reported yet.
  useLayoutEffect(cancel, [value, cancel]);
  const isValid = error === '' && validateInput(displayedText);
  // These functions never change, so that nothing renders again when the parent returns the entered
  // text as the new value.
  const handlers = {
    onChangeText: useStableCallback(enterText),
    onClear: useStableCallback(() => enterText('')),
    onFocus: useStableCallback(() => {
      setIsFocused(true);
      onFocus?.();
    }),
    onBlur: useStableCallback(() => {
      setIsFocused(false);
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
      hasErrorLine={error !== '' && displayedText !== ''}
      visibleError={touched ? error : ''}
      showsCheck={displayedText !== '' && isValid}
      showsClear={isFocused && !validateInput(displayedText)}
      text={displayedText}
    />
  );
};

export const UIInputText = memo(UIInputTextView);
