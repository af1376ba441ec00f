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
  /** The error as it shows under the line; empty while none does. */
  visibleError: string;
  hasErrorLine: boolean;
  showsCheck: boolean;
  showsClear: boolean;
  passportNationality?: string;
  passportNumber?: string;
}

/** How every text field of the app looks. What holds the value decides what is shown when. */
const TextFieldView = ({
  text,
  label = '',
  placeholder = '',
  editable = true,
  isPassword = false,
  ...props
}: Props) => {
  const [isPasswordShown, setPasswordShown] = useState(false);
  const [hasFocus, setFocus] = useState(false);
  const isTypedInto = editable || isPassword;
  const { isLocked = !isTypedInto && !props.onPress } = props;
  const leave = () => {
    setFocus(false);
    props.onBlur();
  };
  // A field that is locked while one types in it, as during saving, has lost the focus without a word.
  const leaveWhenLocked = useStableCallback(() => hasFocus && leave());
  useEffect(() => {
    if (!isTypedInto) {
      leaveWhenLocked();
    }
  }, [isTypedInto, leaveWhenLocked]);

  const hint = text === '' && !props.visibleError ? props.hint : undefined;
  const ownId = useId();
  const { idInput: fieldId = ownId } = props;
  const errorId = `${ownId}error`;
  const isMasked = isPassword && !isPasswordShown;
  const isPutInOrder = Boolean(
    props.inputTransformer || props.normalizeText || getNormalizer(props.name),
  );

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
      fieldId={isTypedInto ? fieldId : undefined}
      label={label}
      labelStyle={StyleSheet.flatten(props.labelStyle)}
      onPress={editable ? undefined : props.onPress}
      renderLabelIcon={props.renderLabelIcon}
    >
      {props.renderRightView?.(text)}
      {isTypedInto ? (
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
            // Grouped texts are cut after grouping, so that nothing pasted is lost to its blanks.
            maxLength:
              isPutInOrder || !props.maxLength ? undefined : Math.max(props.maxLength, text.length),
            onBlur: leave,
            onFocus: () => {
              setFocus(true);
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
            ? { isShown: isPasswordShown, onPress: () => setPasswordShown(!isPasswordShown) }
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
