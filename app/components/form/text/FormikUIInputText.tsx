/*
 * Connects one form value to a `TextField`. Typed text goes through `enterText` to
 * `input.onChange`, and the text to display comes back from `useTypedText`. Focus and typing state
 * decide when the error, checkmark and clear button show. The memo at the end compares `input` and
 * `meta` by content.
 */
import { memo, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { useFormScrollRef } from '../engine/FormScrollView';
import { revealField } from '../engine/revealField';
import { TextField } from './TextField';
import type { Focusable } from './AccessibleTextInput';
import type { TextFieldProps } from './textFieldProps';
import { useDelayedFocusState } from './useDelayedFocusState';
import { useTypedText } from './useTypedText';

const FOCUS_DELAYS_MS = { in: 150, out: 150 };
const REFOCUS_DELAY_MS = 100;

export interface SchemaInput {
  value?: unknown;
  onChange?(value: unknown, validate?: boolean): void;
  onBlur?(validate?: boolean): void;
}

export interface SchemaMeta {
  error?: string;
  touched?: boolean;
}

export interface FormikUIInputTextProps extends TextFieldProps {
  input?: SchemaInput;
  meta?: SchemaMeta;
  /**
   * Clearing and `scrollTargetRef` both focus through this ref. Without it, neither can focus the
   * field.
   */
  innerRef?: RefObject<Focusable | null>;
  scrollTargetRef?: RefObject<Focusable | null>;
  onFocus?: () => void;
  onPress?: () => void;
  onSubmitEditing?: () => void;
  enabledOnPress?: boolean;
}

const FormikUIInputTextView = ({
  input = {},
  meta = {},
  autoCapitalize = 'sentences',
  clearButton = true,
  onFocus,
  scrollTargetRef,
  ...props
}: FormikUIInputTextProps) => {
  const [isFocused, setIsFocused] = useDelayedFocusState(FOCUS_DELAYS_MS);
  // An error remains visible until the user starts to correct it.
  const [isTyping, setIsTyping] = useState(false);
  const containerRef = useRef<View>(null);
  const scrollRef = useFormScrollRef();
  // There is no dependency list, so the handle is rebuilt after each render and uses the current
  // `innerRef`.
  useImperativeHandle(scrollTargetRef, () => ({
    focus: () => {
      props.innerRef?.current?.focus();
      revealField(containerRef.current, scrollRef?.current);
    },
  }));
  const { displayedText, enterText, trimText } = useTypedText({
    ...props,
    value: input.value,
    onValueChange: (value) => input.onChange?.(value),
  });
  const refocus = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Unmounting cancels a pending refocus.
  useEffect(() => () => clearTimeout(refocus.current), []);

  // Empties the field through the same path as typing, so the form hears of it, then focuses again
  // after 100 ms.
  const clear = () => {
    enterText('');
    refocus.current = setTimeout(() => props.innerRef?.current?.focus(), REFOCUS_DELAY_MS);
  };
  // With a touched field and the error "Required", the text shows on focus, disappears at the
  // first keystroke and returns once `isFocused` is false.
  const error = meta.touched && !(isFocused && isTyping) ? (meta.error ?? '') : '';

  return (
    <View ref={containerRef}>
      <TextField
        {...props}
        autoCapitalize={autoCapitalize}
        hasErrorLine={error !== ''}
        onBlur={() => {
          // The trim runs before `input.onBlur`, so the form handles the blur last.
          setIsFocused(false);
          trimText();
          input.onBlur?.();
        }}
        onClear={clear}
        onFocus={() => {
          setIsFocused(true);
          setIsTyping(false);
          onFocus?.();
        }}
        onChangeText={(text) => {
          setIsTyping(true);
          enterText(text);
        }}
        visibleError={error}
        showsCheck={!isFocused && displayedText !== '' && !meta.error}
        showsClear={isFocused && clearButton}
        text={displayedText}
      />
    </View>
  );
};

/**
 * The comparison is shallow, so a new callback or array counts as a change. The length check
 * catches keys that only `b` has.
 */
const isSameRecord = <Shape extends object>(a: Shape, b: Shape): boolean => {
  const entries = Object.entries(a);
  return (
    entries.length === Object.keys(b).length &&
    entries.every(([key, value]) => Object.is(value, Reflect.get(b, key)))
  );
};

/**
 * Compares the content of `input` and `meta`, because each render of the form creates new objects.
 */
const areEqualProps = (
  { input = {}, meta = {}, ...props }: FormikUIInputTextProps,
  { input: nextInput = {}, meta: nextMeta = {}, ...nextProps }: FormikUIInputTextProps,
): boolean =>
  isSameRecord(props, nextProps) && isSameRecord(input, nextInput) && isSameRecord(meta, nextMeta);

export const FormikUIInputText = memo(FormikUIInputTextView, areEqualProps);
