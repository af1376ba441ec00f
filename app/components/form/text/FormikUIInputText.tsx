import { memo, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { useFormScroller } from '../engine/FormScrollView';
import { showField } from '../engine/showField';
import { TextField } from './TextField';
import type { Focusable } from './TextEntry';
import type { TextFieldProps } from './textFieldProps';
import { useFocusFlag } from './useFocusFlag';
import { useTypedText } from './useTypedText';

const FOCUS_DELAYS = { in: 150, out: 150 };
const REFOCUS_DELAY = 100;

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
  placeRef?: RefObject<Focusable | null>;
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
  placeRef,
  ...props
}: FormikUIInputTextProps) => {
  const [isFocused, setFocused] = useFocusFlag(FOCUS_DELAYS);
  // An error stands until somebody corrects it.
  const [isTyping, setTyping] = useState(false);
  const place = useRef<View>(null);
  const scroller = useFormScroller();
  useImperativeHandle(placeRef, () => ({
    focus: () => {
      props.innerRef?.current?.focus();
      showField(place.current, scroller?.current);
    },
  }));
  const { shown, type, settle } = useTypedText({
    ...props,
    value: input.value,
    onValue: (value) => input.onChange?.(value),
  });
  const refocus = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(refocus.current), []);

  const clear = () => {
    type('');
    refocus.current = setTimeout(() => props.innerRef?.current?.focus(), REFOCUS_DELAY);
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
          settle();
          input.onBlur?.();
        }}
        onClear={clear}
        onFocus={() => {
          setFocused(true);
          setTyping(false);
          onFocus?.();
        }}
        onText={(typed) => {
          setTyping(true);
          type(typed);
        }}
        shownError={error}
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
