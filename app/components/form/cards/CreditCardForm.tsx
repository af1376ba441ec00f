import { type ReactNode, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useStableCallback } from '#/components/page/useStableCallback';
import { walletCountries } from '#/models/forms/cards';
import { type FormValues, getAtPath } from '#/models/forms/valuePath';
import {
  formatApiExpDateToCardDate,
  formatApiPhoneToForm,
  getCardType,
} from '#/models/profile/cardHelpers';
import type { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';
import type { SchemaForm } from '../engine/useSchemaForm';
import { asText } from '../validation/fieldValidator';
import { AddressFields, ContactFields } from './BillingFields';
import { CardFields } from './CardFields';
import { CardFormPage } from './CardFormPage';
import * as config from './creditCardConfig';
import { isWalletBusy } from './isWalletBusy';
import { useCardForm } from './useCardForm';

const { keys, names } = config;

export interface CardFormState {
  values: FormValues;
  isValid: boolean;
}

export interface CreditCardFormProps {
  setFormValues: (report: CardFormState) => void;
  card?: UserProfileCreditCardUIModel;
  initialValues?: FormValues;
  renderHeader?: () => ReactNode;
  removeCreditCard?: () => void;
  /** Sets the country of the phone to the billing country until the user enters a phone number. */
  isAddCard?: boolean;
}

const toFormValues = (card: UserProfileCreditCardUIModel): FormValues => ({
  ...card,
  lookupType: config.defaultValues.lookupType,
  billingAddress: { ...card.billingAddress },
  expiryDate: formatApiExpDateToCardDate(card.expiryDate),
  phone: formatApiPhoneToForm(card.phone),
});

const useFormSideEffects = (
  form: SchemaForm,
  { card, isAddCard, setFormValues }: CreditCardFormProps,
) => {
  const { values, isValid, setFieldValue, setFieldTouched } = form;
  const country = asText(getAtPath(values, names.country));

  const touchSavedFields = useStableCallback(() => {
    if (card) {
      const ids = Object.values(keys);
      ids.forEach((id, index) => setFieldTouched(names[id], true, index === ids.length - 1));
    }
  });
  useEffect(touchSavedFields, [touchSavedFields]);

  const syncPhoneCountry = useStableCallback(() => {
    // The phone number can belong to another country than the billing address.
    const hasPhone = getAtPath(values, names.isoCode) && getAtPath(values, names.phoneNumber);
    if (isAddCard && !hasPhone) setFieldValue(names.isoCode, country);
  });
  useEffect(syncPhoneCountry, [syncPhoneCountry, country]);

  const reportChange = useStableCallback(() => {
    const cardType = getCardType(asText(values.ccNumber)) || values.cardType;
    setFormValues({ values: { ...values, cardType }, isValid });
  });
  useEffect(reportChange, [reportChange, values, isValid]);
};

export const CreditCardForm = (props: CreditCardFormProps) => {
  const { card, initialValues = config.defaultValues } = props;
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  const cardForm = useCardForm({
    initialValues: card ? toFormValues(card) : initialValues,
    validationSchema: () =>
      config.getValidationSchema(countryContent, { isEditing: Boolean(card) }),
    card,
    isEditable: !useSelector(isWalletBusy),
  });
  useFormSideEffects(cardForm.form, props);
  return (
    <CardFormPage header={props.renderHeader?.()} onRemove={props.removeCreditCard}>
      <CardFields {...cardForm} />
      <AddressFields {...cardForm} countries={walletCountries} />
      <ContactFields {...cardForm} />
    </CardFormPage>
  );
};
