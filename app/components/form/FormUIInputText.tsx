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
  /** The field's name in the form's list of fields. */
  refName?: string;
  referenceContainer?: FieldReference[] | null;
  onSubmitEditing?(name: string, references: FieldReference[] | null | undefined): void;
  /**
   * For a field that opens a page, which is not `editable`. The page hands its choice to `choose`, and the field
   * takes it as if it had been typed.
   */
  onPress?(value: unknown, choose: (value: unknown) => void): void;
  /** Shows the error as soon as the field holds anything, also before it was left. */
  showErrorMessageProfileDateNumber?: boolean;
}

const PAYMENT_FIELDS = ['cvc', 'nameOnCard', 'billingEmail'];

/** A text field of a form in the store, or a field that opens a picker. */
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

  const press = () => {
    onPress?.(input.value, input.onChange);
    // Who leaves the page without a choice may see what is wrong.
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
      onPress={onPress && press}
      onSubmitEditing={() => onSubmitEditing?.(refName, referenceContainer)}
      touched={meta.touched || (showErrorMessageProfileDateNumber && Boolean(input.value))}
      value={input.value}
    />
  );
};

export const FormUIInputText = memo(FormUIInputTextView);
