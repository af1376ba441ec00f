import { KeyboardTypes } from '#/components/form/keyboard-types';
import { UIInputText } from '#/components/form/text/UIInputText';
import { asText } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import { useTexts } from '#/components/text';

export const isGoodCode = (code: string, cardType: string): boolean =>
  fieldValidators.cvc(code, { cardType }) === undefined;

interface Props {
  cardType: string;
  code: string;
  onChange: (code: string) => void;
}

/** The code on the back of a card whose number is known. */
export const SecurityCode = ({ cardType, code, onChange }: Props) => {
  const t = useTexts();
  const isAmex = cardType === 'AMEX';
  return (
    <UIInputText
      isPaymentInput
      autoComplete="cc-csc"
      label={t('NATIVE_PAYMENT_FORM_INPUT_CVC')}
      placeholder={isAmex ? '1234' : '123'}
      maxLength={isAmex ? 4 : 3}
      keyboardType={KeyboardTypes.NUMERIC}
      value={code}
      onChangeText={(value) => onChange(asText(value))}
      validateInput={(value) => isGoodCode(asText(value), cardType)}
    />
  );
};
