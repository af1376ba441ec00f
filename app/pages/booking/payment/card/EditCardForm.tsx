import { type Ref, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { AddressFields, ContactFields } from '#/components/form/cards/BillingFields';
import { CardFields } from '#/components/form/cards/CardFields';
import { defaultValues, getValidationSchema } from '#/components/form/cards/creditCardConfig';
import { isWalletBusy } from '#/components/form/cards/isWalletBusy';
import { useCardForm } from '#/components/form/cards/useCardForm';
import type { FormHandle } from '#/components/form/useFormik';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, useTranslations } from '#/components/text';
import type { NewCard } from '#/store/payment/paymentEntry';
import { getUnmaskedCard } from '#/store/payment/unmaskedCards';
import type { FormValues } from '#/models/forms/valuePath';
import {
  formatApiExpDateToCardDate,
  formatApiPhoneToForm,
  formatCardExpDateToApidDate,
  formatFormPhoneToApi,
} from '#/models/profile/cardHelpers';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';

import type { EnteredCard } from '../useCards';

const toFormValues = (card: UserProfileCreditCardUIModel): FormValues => {
  const unmaskedCard = getUnmaskedCard(card);
  if (unmaskedCard?.kind === 'new-card') return { ...unmaskedCard.card };
  return {
    ...defaultValues,
    cardHolderName: card.cardHolderName,
    expiryDate: formatApiExpDateToCardDate(card.expiryDate),
    email: card.email,
    billingAddress: { ...card.billingAddress },
    phone: formatApiPhoneToForm(card.phone),
  };
};

const toEditedCard = (card: UserProfileCreditCardUIModel, values: FormValues): EnteredCard => {
  const unmaskedCard = getUnmaskedCard(card);
  const { cardHolderName, expiryDate, email, billingAddress, phone } = values as unknown as NewCard;
  const details = { cardHolderName, email, billingAddress };
  if (unmaskedCard?.kind === 'new-card') {
    return { ...unmaskedCard, card: { ...unmaskedCard.card, ...details, expiryDate, phone } };
  }
  return {
    kind: 'corrected-card',
    card: new UserProfileCreditCardUIModel({
      ...card,
      ...details,
      expiryDate: formatCardExpDateToApidDate(expiryDate),
      phone: formatFormPhoneToApi(phone),
    }),
  };
};

interface Props {
  ref?: Ref<FormHandle>;
  card: UserProfileCreditCardUIModel;
  onEntryChange: (entry: EnteredCard | undefined) => void;
}

export const EditCardForm = ({ ref, card, onEntryChange }: Props) => {
  const t = useTranslations();
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  const [initialValues] = useState(() => toFormValues(card));
  const cardForm = useCardForm({
    ref,
    isPaying: true,
    isEditable: !useSelector(isWalletBusy),
    card,
    initialValues,
    validationSchema: () => getValidationSchema(countryContent, { isEditing: true }),
  });
  const { values, isValid } = cardForm.form;
  const notifyChange = useStableCallback(onEntryChange);
  useEffect(
    () => notifyChange(isValid ? toEditedCard(card, values) : undefined),
    [notifyChange, card, values, isValid],
  );
  return (
    <>
      {!getUnmaskedCard(card) && (
        <Text tone="secondary" style={styles.hint}>
          {t('NATIVE_PAYMENT_CARD_CHANGES')}
        </Text>
      )}
      <CardFields {...cardForm} />
      <AddressFields {...cardForm} />
      <ContactFields {...cardForm} />
    </>
  );
};

const styles = StyleSheet.create({ hint: { marginBottom: 20 } });
