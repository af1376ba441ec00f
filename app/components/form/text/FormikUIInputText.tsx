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
  innerRef?: RefObject<Focusable | null>;
  /** Its form leads here, with the error below it. */
  scrollTargetRef?: RefObject<Focusable | null>;
  onFocus?: () => void;
  onPress?: () => void;
  onSubmitEditing?: () => void;
  /** Read by the pickers built on this input. */
  enabledOnPress?: boolean;
}

/** The text input of schema forms: every change reaches the form at once. */
const FormikUIInputTextView = ({
  input = {},
  meta = {},
  autoCapitalize = 'sentences',
  clearButton = true,
  onFocus,
  scrollTargetRef,
  ...props
}: FormikUIInputTextProps) => {
  const [isFocused, setFocused] = useDelayedFocusState(FOCUS_DELAYS_MS);
  // An error stands until somebody corrects it.
  const [isTyping, setTyping] = useState(false);
  const place = useRef<View>(null);
  const scroller = useFormScrollRef();
  useImperativeHandle(scrollTargetRef, () => ({
    focus: () => {
      props.innerRef?.current?.focus();
      revealField(place.current, scroller?.current);
    },
  }));
  const { shown, type, trimText } = useTypedText({
    ...props,
    value: input.value,
    onValueChange: (value) => input.onChange?.(value),
  });
  const refocus = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(refocus.current), []);

  const clear = () => {
    type('');
    refocus.current = setTimeout(() => props.innerRef?.current?.focus(), REFOCUS_DELAY_MS);
  };
  const error = meta.touched && !(isFocused && isTyping) ? (meta.error ?? '') : '';

  return (
    <View ref={place}>
      <TextField
        {...props}
        autoCapitalize={autoCapitalize}
        hasErrorLine={error !== ''}
        onBlur={() => {
          setFocused(false);
          trimText();
          input.onBlur?.();
        }}
        onClear={clear}
        onFocus={() => {
          setFocused(true);
          setTyping(false);
          onFocus?.();
        }}
        onChangeText={(typed) => {
          setTyping(true);
          type(typed);
        }}
        visibleError={error}
        showsCheck={!isFocused && shown !== '' && !meta.error}
        showsClear={isFocused && clearButton}
        text={shown}
      />
    </View>
  );
};

const isSameRecord = <Shape extends object>(one: Shape, other: Shape): boolean => {
  const entries = Object.entries(one);
  return (
    entries.length === Object.keys(other).length &&
    entries.every(([key, value]) => Object.is(value, Reflect.get(other, key)))
  );
};

/** Draws again only for a change that shows or that changes what a press does. */
const areEqualProps = (
  { input = {}, meta = {}, ...before }: FormikUIInputTextProps,
  { input: nextInput = {}, meta: nextMeta = {}, ...after }: FormikUIInputTextProps,
): boolean =>
  isSameRecord(before, after) && isSameRecord(input, nextInput) && isSameRecord(meta, nextMeta);

export const FormikUIInputText = memo(FormikUIInputTextView, areEqualProps);
