import { useEffect, useRef, useState } from 'react';

import { KeyboardTypes } from '#/components/form/keyboardTypes';
import type { Focusable } from '#/components/form/text/AccessibleTextInput';
import { UIInputText } from '#/components/form/text/UIInputText';
import { asText } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import { useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';

const getSecurityCodeError = (code: string, cardType: string) =>
  fieldValidators.cvc(code, { cardType });

export const isValidSecurityCode = (code: string, cardType: string): boolean =>
  getSecurityCodeError(code, cardType) === undefined;

interface Props {
  cardType: string;
  /** Tells several fields on one page apart for screen readers. */
  cardLabel?: string;
  code: string;
  /** Whenever this increases, the field gets the focus. */
  failureCount: number;
  isPaying?: boolean;
  autoFocus?: boolean;
  onChange: (code: string) => void;
}

export const SecurityCodeInput = ({
  cardType,
  cardLabel,
  code,
  failureCount,
  isPaying = true,
  autoFocus = false,
  onChange,
}: Props) => {
  const t = useTranslations();
  const field = useRef<Focusable>(null);
  const lastFailureCount = useRef(failureCount);
  useEffect(() => {
    if (autoFocus) field.current?.focusWithoutKeyboard?.();
  }, [autoFocus]);
  const [isLeft, setIsLeft] = useState(false);
  useEffect(() => {
    if (failureCount > lastFailureCount.current && isPaying) {
      field.current?.focus();
      // The user didn't clear the field, so it must not show an error.
      setIsLeft(false);
    }
    lastFailureCount.current = failureCount;
  }, [failureCount, isPaying]);
  const problem = getSecurityCodeError(code, cardType);
  const isAmex = cardType === 'AMEX';
  return (
    <UIInputText
      innerRef={field}
      isPaymentInput
      autoComplete="cc-csc"
      label={t('NATIVE_PAYMENT_FORM_INPUT_CVC')}
      labelSuffix={cardLabel}
      placeholder={t('NATIVE_ADD_CARD_CVV_PLACEHOLDER', { code: isAmex ? '1234' : '123' })}
      maxLength={isAmex ? 4 : 3}
      keyboardType={KeyboardTypes.NUMERIC}
      value={code}
      onChangeText={(value) => onChange(asText(value))}
      error={problem && t(problem as TranslationKey)}
      touched={isLeft}
      // An empty field shows no error, because the message would move what the user is pressing,
      // such as another card.
      onBlur={() => setIsLeft(code !== '')}
      validateInput={(value) => isValidSecurityCode(asText(value), cardType)}
    />
  );
};
