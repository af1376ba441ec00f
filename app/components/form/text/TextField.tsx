/*
 * Builds a complete text field from a frame, an input or read-only text, and a row of icons. The
 * parent owns the text and receives changes, clears, focus and blur through callbacks. Only focus
 * and password visibility are kept here. `hasTextInput` chooses between the input and the
 * read-only text, and focus drives the line in the footer.
 */
import { memo, type RefObject, useEffect, useId, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStableCallback } from '#/components/page/useStableCallback';
import { getAutoComplete } from './autoComplete';
import { ReadOnlyText } from './ReadOnlyText';
import { type Focusable, AccessibleTextInput } from './AccessibleTextInput';
import { FieldFooter, TextFieldFrame } from './TextFieldFrame';
import { TextFieldIcons } from './TextFieldIcons';
import type { TextFieldProps } from './textFieldProps';
import { getNormalizer } from './useTypedText';

interface Props extends TextFieldProps {
  innerRef?: RefObject<Focusable | null>;
  text: string;
  onChangeText: (text: string) => void;
  onClear: () => void;
  onFocus: () => void;
  onBlur: () => void;
  onPress?: () => void;
  onSubmitEditing?: () => void;
  /**
   * An empty string means no error.
   */
  visibleError: string;
  hasErrorLine: boolean;
  /**
   * This and `showsClear` are requests. The icons appear only if the field's own state allows it
   * too, and never for a password.
   */
  showsCheck: boolean;
  showsClear: boolean;
  passportNationality?: string;
  passportNumber?: string;
}

const TextFieldView = ({
  text,
  label = '',
  placeholder = '',
  editable = true,
  isPassword = false,
  ...props
}: Props) => {
  const [isPasswordShown, setIsPasswordShown] = useState(false);
  const [hasFocus, setHasFocus] = useState(false);
  // A password keeps its input even when it cannot be edited, because `ReadOnlyText` has no
  // masking and would show it in clear.
  const hasTextInput = editable || isPassword;
  // By default, a field is locked if it offers neither typing nor a press. With `editable` false,
  // an `onPress` makes it a button that is not locked, while a field without one is locked. An
  // explicit `isLocked` overrides this.
  const { isLocked = !hasTextInput && !props.onPress } = props;
  const handleBlur = () => {
    setHasFocus(false);
    props.onBlur();
  };
  // A field that becomes read-only while it has the focus, such as during a save, gets no blur
  // event.
  const blurWhenReadOnly = useStableCallback(() => hasFocus && handleBlur());
  // The `hasFocus` check limits this to a field that still counts as focused, so one that is
  // read-only from the start reports no blur. Later renders do not repeat it, because the effect
  // depends on `hasTextInput`.
  useEffect(() => {
    if (!hasTextInput) {
      blurWhenReadOnly();
    }
  }, [hasTextInput, blurWhenReadOnly]);

  // The hint and the error share `errorId` and the same place in the footer, so the hint gives way
  // to an error.
  const hint = text === '' && !props.visibleError ? props.hint : undefined;
  const generatedId = useId();
  const { idInput: fieldId = generatedId } = props;
  // Built from the generated id rather than `idInput`, so it stays unique even if two fields are
  // given the same `idInput`.
  const errorId = `${generatedId}error`;
  const isMasked = isPassword && !isPasswordShown;
  // If this is false, the native limit is the larger of `maxLength` and the current length. A
  // limit of 10 with a text of 12 characters becomes 12, so an existing value is not cut off.
  const isFormatted = Boolean(
    props.inputTransformer || props.normalizeText || getNormalizer(props.name),
  );

  // The frame gets `onPress` only when the field is not editable, so an editable input never sits
  // inside a button. It gets `fieldId` only when there is an input for the label to point to.
  return (
    <TextFieldFrame
      accessibilityLabel={[label, text || placeholder, props.visibleError]
        .filter(Boolean)
        .join(', ')}
      footer={
        <FieldFooter
          label={label}
          error={props.visibleError}
          errorId={errorId}
          hint={hint}
          hasErrorLine={props.hasErrorLine}
          isFocused={hasFocus}
          isLocked={isLocked}
        />
      }
      fieldId={hasTextInput ? fieldId : undefined}
      label={label}
      labelStyle={StyleSheet.flatten(props.labelStyle)}
      onPress={editable ? undefined : props.onPress}
      renderLabelIcon={props.renderLabelIcon}
    >
      {props.renderRightView?.(text)}
      {hasTextInput ? (
        <AccessibleTextInput
          autoComplete={props.autoComplete ?? getAutoComplete(props.name ?? '')}
          error={props.visibleError}
          errorId={props.visibleError || hint ? errorId : undefined}
          innerRef={props.innerRef}
          isMasked={isMasked}
          isPaymentInput={props.isPaymentInput}
          label={label}
          labelSuffix={props.labelSuffix}
          inputProps={{
            autoCapitalize: props.autoCapitalize,
            autoCorrect: props.autoCorrect,
            editable,
            id: fieldId,
            keyboardType: props.keyboardType,
            // A formatted text is shortened after formatting. Otherwise the spaces in a pasted
            // number would cost digits.
            maxLength:
              isFormatted || !props.maxLength ? undefined : Math.max(props.maxLength, text.length),
            onBlur: handleBlur,
            // `hasFocus` has to be set here, because the footer line and `blurWhenReadOnly` both
            // depend on it.
            onFocus: () => {
              setHasFocus(true);
              props.onFocus();
            },
            onSubmitEditing: props.onSubmitEditing,
            placeholder,
          }}
          onChangeText={props.onChangeText}
          text={text}
        />
      ) : (
        <ReadOnlyText
          isLocked={isLocked}
          passportNationality={props.passportNationality}
          passportNumber={props.passportNumber}
          placeholder={placeholder}
          specialStyleRules={props.specialStyleRules}
          text={text}
        />
      )}
      <TextFieldIcons
        checkMargin={props.checkMargin ?? false}
        marginRight={props.marginRightIconCheck}
        clearIsLight={props.clearButtonIsLight ?? false}
        eye={
          isPassword
            ? { isShown: isPasswordShown, onPress: () => setIsPasswordShown(!isPasswordShown) }
            : undefined
        }
        icon={props.showRightIcons === false ? undefined : props.icon}
        onClear={props.onClear}
        showsCheck={
          props.showsCheck &&
          !isLocked &&
          !isPassword &&
          props.showRightIcons !== false &&
          props.showValidationIcon !== false
        }
        showsClear={props.showsClear && editable && !isPassword && text !== ''}
      >
        {props.children}
      </TextFieldIcons>
    </TextFieldFrame>
  );
};

export const TextField = memo(TextFieldView);
