/*
 * Lays out the card's own fields: number, holder, expiry date and, when paying, the security code.
 * CardFields picks the order of the fields and links their submit keys, ending at the first
 * address field. CardNumberInput handles the number, which is typed, scanned or, for a saved card,
 * only shown masked. A scan fills in several fields through the same form object that the inputs
 * use.
 */
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { useTranslations } from '#/components/text';
import { CardTypes } from '#/models/forms/cards';
import type { ScannedCard } from '#/models/documents/cardReader';
import { getCardType } from '#/models/profile/cardHelpers';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { openCardScanner } from '../camera/openCardScanner';
import { FormikUIInputCreditCard } from '../FormikUIInputCreditCard';
import { FormikUIInputText } from '../text/FormikUIInputText';
import { asText } from '../validation/fieldValidator';
import { AddCardNumberRightView } from './AddCardNumberRightView';
import { styles } from './cardForm.styles';
import * as config from './creditCardConfig';
import { expiryInput } from './expiryInput';
import { MaskedCreditCardNumber } from './MaskedCreditCardNumber';
import type { CardForm } from './useCardForm';

const { keys, names } = config;

/**
 * Defined outside the component, so the input gets the same function in every render.
 */
const renderBrand = (cardNumber: string) => <AddCardNumberRightView cardNumber={cardNumber} />;

const CardNumberInput = ({
  form,
  inputs,
  isEditable,
  card,
  isPaying,
  onSubmitEditing,
}: CardForm & { isPaying: boolean; onSubmitEditing: () => void }) => {
  const hasEnoughWidth = useHasEnoughWidth();
  const dispatch = useDispatch<AppDispatch>();
  // Marks the scanned fields as touched, so that their errors can show without the user visiting
  // them. The calls pass false to put off validation until the last one, which sets the holder's
  // name; keep that one last, so that validation runs once with the whole card filled in.
  const fillForm = ({ cardNumber, expiryMonth, expiryYear, cardholderName }: ScannedCard) => {
    form.setFieldTouched(names.ccNumber, true, false);
    form.setFieldValue(names.ccNumber, cardNumber, false);
    form.setFieldTouched(names.expiryDate, true, false);
    // The date is set only if both parts were read. Month 3 and year 2029 become '03-29'; slice(2)
    // relies on a year of four digits. When not paying, an unread date leaves the entered one as
    // it is.
    if (expiryMonth && expiryYear) {
      const expiry = `${String(expiryMonth).padStart(2, '0')}-${String(expiryYear).slice(2)}`;
      form.setFieldValue(names.expiryDate, expiry, false);
    } else if (isPaying) {
      // Otherwise the payment would use the expiry date of the previous card.
      form.setFieldValue(names.expiryDate, '', false);
    }
    form.setFieldTouched(names.cardHolderName, true, false);
    form.setFieldValue(names.cardHolderName, cardholderName);
    dispatch(TrackingActions.trackEventVisaScanCard());
  };
  const renderMaskedNumber = () => (
    <MaskedCreditCardNumber
      cardNumberRowStyle={styles.maskedRow}
      cardNumberTextStyle={styles.maskedText}
      circleContainerStyle={styles.maskedGroup}
      circleStyle={styles.maskedDot}
      maskedCreditCard={card?.maskedCreditCard}
    />
  );
  // The number of a saved card can't be edited or scanned again. For a new card on a narrow
  // screen, the scan icon gives way as soon as a digit is entered, which leaves the room to the
  // number.
  return (
    <FormikUIInputCreditCard
      innerProps={{
        ...inputs.getInputCreditCardProps(keys.ccNumber, {
          isEditing: Boolean(card),
          editable: isEditable && !card,
          renderRightView: card ? renderMaskedNumber : renderBrand,
        }),
        idInput: card ? 'SavedCcard' : 'CCardNumber',
        isPaymentInput: true,
        onSubmitEditing,
      }}
      onIconPress={() => void openCardScanner(fillForm)}
      showScanIcon={!card && (hasEnoughWidth || !form.values[keys.ccNumber])}
    />
  );
};

/**
 * Longer than the checkout accepts, so that it can show an error instead of cutting off the name.
 */
const MAX_HOLDER_LENGTH = 86;

interface Props extends CardForm {
  hasSecurityCode?: boolean;
  isHolderLast?: boolean;
}

export const CardFields = ({
  hasSecurityCode = false,
  isHolderLast = false,
  ...cardForm
}: Props) => {
  const t = useTranslations();
  const { form, inputs, isEditable: editable } = cardForm;
  // Worked out from the number on each render, so the length and placeholder of the security code
  // change as soon as the brand is recognised: 4 digits for Amex, 3 otherwise.
  const isAmex = getCardType(asText(form.values.ccNumber)) === CardTypes.AMEX;
  // Focus follows this list, not the layout, so a field moved in the JSX below has to be moved
  // here as well.
  const order: readonly (keyof typeof keys)[] = isHolderLast
    ? [keys.ccNumber, keys.cvc, keys.expiryDate, keys.cardHolderName]
    : [keys.ccNumber, keys.cardHolderName, keys.expiryDate, ...(hasSecurityCode ? [keys.cvc] : [])];
  // Past the end of the list, the address comes next. Without a security code, the expiry date is
  // at index 2 and order[3] is undefined, so focus goes to addressOne; with one, it goes to the
  // code first.
  const focusFieldAfter = (key: keyof typeof keys) =>
    inputs.handleSubmitEditing(order[order.indexOf(key) + 1] ?? keys.addressOne);
  // A form that asks for the security code counts as a payment, which makes a scan without a date
  // clear the old one.
  const number = (
    <CardNumberInput
      {...cardForm}
      isPaying={hasSecurityCode}
      onSubmitEditing={focusFieldAfter(keys.ccNumber)}
    />
  );
  const holder = (
    <FormikUIInputText
      {...inputs.getInputTextProps(keys.cardHolderName, {
        editable,
        autoCapitalize: 'words',
        autoCorrect: false,
        ...(isHolderLast && { maxLength: MAX_HOLDER_LENGTH }),
      })}
      isPaymentInput
      onSubmitEditing={focusFieldAfter(keys.cardHolderName)}
    />
  );
  const expiry = (
    <FormikUIInputText
      {...inputs.getInputTextProps(keys.expiryDate, {
        editable,
        ...expiryInput,
      })}
      idInput="CCExpirationDate"
      isPaymentInput
      onSubmitEditing={focusFieldAfter(keys.expiryDate)}
    />
  );
  const code = hasSecurityCode && (
    <FormikUIInputText
      {...inputs.getInputTextProps(keys.cvc, {
        keyboardType: KeyboardTypes.NUMERIC,
        autoCorrect: false,
      })}
      maxLength={isAmex ? 4 : 3}
      placeholder={t('NATIVE_ADD_CARD_CVV_PLACEHOLDER', { code: isAmex ? '1234' : '123' })}
      idInput="CVV"
      isPaymentInput
      onSubmitEditing={focusFieldAfter(keys.cvc)}
    />
  );
  if (isHolderLast) {
    return (
      <>
        {number}
        {code}
        {expiry}
        {holder}
      </>
    );
  }
  // The second half of the row is kept even when there is no code to put in it.
  return (
    <>
      {number}
      {holder}
      <View style={styles.row}>
        <View style={styles.half}>{expiry}</View>
        <View style={styles.codeHalf}>{code}</View>
      </View>
    </>
  );
};
