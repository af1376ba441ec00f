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
  /** By which those who hear the screen know it, where several stand side by side. */
  cardLabel?: string;
  code: string;
  /** Each further payment that fails leads back to the code of its card. */
  failureCount: number;
  isPaying?: boolean;
  /** It has just come, and is where the keyboard goes on. */
  autoFocus?: boolean;
  onChange: (code: string) => void;
}

/** The code on the back of a card whose number is known. */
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
  const known = useRef(failureCount);
  useEffect(() => {
    if (autoFocus) field.current?.focusWithoutKeyboard?.();
  }, [autoFocus]);
  const [isLeft, setLeft] = useState(false);
  useEffect(() => {
    if (failureCount > known.current && isPaying) {
      field.current?.focus();
      // It was emptied for them: that is no fault of theirs.
      setLeft(false);
    }
    known.current = failureCount;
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
      // Nobody is told of an empty code: the words would push away what is being pressed, such as another card.
      onBlur={() => setLeft(code !== '')}
      validateInput={(value) => isValidSecurityCode(asText(value), cardType)}
    />
  );
};
