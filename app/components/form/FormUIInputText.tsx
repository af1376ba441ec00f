import { memo } from 'react';
import TranslateManager from '#/config/TranslateManager';
import type { FieldBinding } from './engine/Field';
import { type FieldReference, useFieldReference } from './focusNextField';
import { UIInputText, type UIInputTextProps } from './text/UIInputText';

type BaseInputProps = Omit<
  UIInputTextProps,
  | 'innerRef'
  | 'value'
  | 'error'
  | 'touched'
  | 'onChangeText'
  | 'onBlur'
  | 'onPress'
  | 'onSubmitEditing'
  | 'validateInput'
>;

export interface FormUIInputTextProps extends BaseInputProps {
  refName?: string;
  referenceContainer?: FieldReference[] | null;
  onSubmitEditing?(name: string, references: FieldReference[] | null | undefined): void;
  /**
   * Needed for a field that opens a picker, which has `editable` set to false. The picker passes
   * the new value to `choose`.
   */
  onPress?(value: unknown, choose: (value: unknown) => void): void;
  /** Shows the error as soon as the field has a value, even before the user leaves it. */
  showErrorMessageProfileDateNumber?: boolean;
}

const PAYMENT_FIELDS = ['cvc', 'nameOnCard', 'billingEmail'];

/** The text field for forms in the store. Schema forms use `FormikUIInputText`. */
const FormUIInputTextView = ({
  input,
  meta,
  refName = '',
  referenceContainer,
  onSubmitEditing,
  onPress,
  showErrorMessageProfileDateNumber = false,
  autoCapitalize = 'sentences',
  ...props
}: FormUIInputTextProps & FieldBinding) => {
  useFieldReference(referenceContainer, refName, input.ref);

  const openPicker = () => {
    onPress?.(input.value, input.onChange);
    // Marks the field as touched, so that its error shows if the user closes the picker without a
    // choice.
    input.onBlur();
  };
  return (
    <UIInputText
      isPaymentInput={PAYMENT_FIELDS.includes(refName)}
      {...props}
      autoCapitalize={autoCapitalize}
      error={meta.error ? TranslateManager.getWithValidation(meta.error, { data: '' }) : ''}
      innerRef={input.ref}
      name={input.name}
      onBlur={input.onBlur}
      onChangeText={input.onChange}
      onPress={onPress && openPicker}
      onSubmitEditing={() => onSubmitEditing?.(refName, referenceContainer)}
      touched={meta.touched || (showErrorMessageProfileDateNumber && Boolean(input.value))}
      value={input.value}
    />
  );
};

export const FormUIInputText = memo(FormUIInputTextView);
