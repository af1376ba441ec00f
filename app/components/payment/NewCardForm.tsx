import { memo, type Ref, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSelector, useStore } from 'react-redux';

import { AgreementCheckbox } from '#/components/form/AgreementCheckbox';
import { AddressFields, ContactFields } from '#/components/form/cards/BillingFields';
import { CardFields } from '#/components/form/cards/CardFields';
import { names } from '#/components/form/cards/creditCardConfig';
import { isWalletBusy } from '#/components/form/cards/isWalletBusy';
import { getMemberBilling } from '#/components/form/cards/memberBilling';
import { useCardForm } from '#/components/form/cards/useCardForm';
import { SelectableGroup } from '#/components/form/SelectableGroup';
import { useStableCallback } from '#/components/page/useStableCallback';
import type { FormHandle } from '#/components/form/useFormik';
import { asText } from '#/components/form/validation/fieldValidator';
import { useTranslations } from '#/components/text';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import { formatTravelerPhone } from '#/models/cart/travelerPhones';
import { walletCountries } from '#/models/forms/cards';
import { type FormValues, getAtPath } from '#/models/forms/valuePath';
import { getCardType } from '#/models/profile/cardHelpers';
import { getFormValues } from '#/reducers/form';
import type { RootState } from '#/store/asyncActions';
import type { Contact } from '#/store/payment/payable';
import type { NewCard, PaymentEntry } from '#/store/payment/paymentEntry';
import { getMember, getStorefront } from '#/store/sessionSelectors';

import { defaultValues, getValidationSchema, emptyBilling } from './newCardConfig';
import { usePersistedCardDraft } from './usePersistedCardDraft';

const SAVE_CARD = 'saveCard';

const toEntry = (values: FormValues): PaymentEntry => ({
  kind: 'new-card',
  card: {
    ...(values as unknown as NewCard),
    cardType: getCardType(asText(values.ccNumber)) ?? '',
  },
  shouldSaveCard: values[SAVE_CARD] === true,
});

/**
 * Fills in what the app knows: the member's own data, or else the contact data of the first
 * traveler. The billing address of the last payment is used again if it was by the same person.
 */
const getInitialValues = (state: RootState, contact?: Contact): FormValues => {
  const { countryContent } = state.country;
  const market = getStorefront(state).toUpperCase();
  const country = countryContent.some(({ value }) => value === market) ? market : '';
  const memberBilling = getMemberBilling(state);
  const email = memberBilling.email ?? contact?.email ?? '';
  const { billingAddress, phone, ...lastPayment } = state.kx.storedForm.payment as Partial<NewCard>;
  return {
    ...defaultValues,
    billingAddress: { ...defaultValues.billingAddress, country },
    phone: formatTravelerPhone(contact?.phones, countryContent) || {
      ...defaultValues.phone,
      isoCode: country,
    },
    ...memberBilling,
    email,
    ...(email && email === lastPayment.email && { billingAddress, phone }),
  };
};

interface NewCardFormProps {
  ref?: Ref<FormHandle>;
  hasBilling?: boolean;
  contact?: Contact;
  isForBooking?: boolean;
  /** Another card was entered before. The stored draft belongs to that card. */
  isAdditionalCard?: boolean;
  /** The security code is cleared whenever this increases. */
  failureCount?: number;
  onEntryChange: (entry: PaymentEntry | undefined) => void;
  onNumberChange?: (ccNumber: string) => void;
}

export const NewCardForm = memo((props: NewCardFormProps) => {
  const { hasBilling = false, isForBooking = false, isAdditionalCard = false } = props;
  const { failureCount = 0, onEntryChange, onNumberChange } = props;
  const t = useTranslations();
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  const firstName = useSelector((state: RootState) => getMember(state)?.passengerData.firstName);
  const store = useStore<RootState>();
  const [prefilledValues] = useState(() =>
    hasBilling ? getInitialValues(store.getState(), props.contact) : defaultValues,
  );
  const [initialValues] = useState(() => ({
    ...prefilledValues,
    ...(!isAdditionalCard && getFormValues(store.getState(), PAYMENT_FORM_ID)),
    ...(!hasBilling && emptyBilling),
  }));
  const cardForm = useCardForm({
    ref: props.ref,
    isPaying: true,
    initialValues,
    validationSchema: () => getValidationSchema(countryContent, { hasBilling }),
    isEditable: !useSelector(isWalletBusy),
  });
  const { values, isValid, setFieldValue, setFieldTouched } = cardForm.form;
  usePersistedCardDraft(cardForm.form, prefilledValues);
  const canBeSaved =
    firstName !== undefined && walletCountries.includes(asText(getAtPath(values, names.country)));

  const clearSecurityCode = useStableCallback(() => {
    if (failureCount === 0) return;
    setFieldValue(names.cvc, '');
    // The user didn't clear the field, so it must not show an error.
    setFieldTouched(names.cvc, false);
    cardForm.inputs.handleSubmitEditing('cvc')();
  });
  useEffect(clearSecurityCode, [clearSecurityCode, failureCount]);
  const reportEntry = useStableCallback(onEntryChange);
  useEffect(
    () => reportEntry(isValid ? toEntry(values) : undefined),
    [reportEntry, values, isValid],
  );

  const setShouldSaveCard = (shouldSave: unknown) => setFieldValue(SAVE_CARD, shouldSave);
  const ccNumber = asText(values.ccNumber);
  useEffect(() => onNumberChange?.(ccNumber), [onNumberChange, ccNumber]);
  useEffect(() => () => onNumberChange?.(''), [onNumberChange]);

  return (
    <View>
      <CardFields hasSecurityCode isHolderLast={!isForBooking} {...cardForm} />
      {hasBilling && (
        <>
          <AddressFields startsWithCountry={!isForBooking} {...cardForm} />
          <ContactFields {...cardForm} />
          {canBeSaved && isForBooking && (
            <SelectableGroup
              label={t('NATIVE_BOOKING_PAX_INFO_FORM_SUBTITLE_SAVE_ON_PROFILE', {
                name: firstName,
              })}
              options={[
                {
                  key: 0,
                  value: true,
                  label: t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_SAVE_ON_PROFILE'),
                },
                {
                  key: 1,
                  value: false,
                  label: t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_DONT_SAVE_ON_PROFILE'),
                },
              ]}
              input={{ value: values[SAVE_CARD], onChange: setShouldSaveCard }}
              meta={{}}
            />
          )}
          {canBeSaved && !isForBooking && (
            <AgreementCheckbox
              text={t('NATIVE_ADD_CARD_TO_PROFILE')}
              isAccepted={values[SAVE_CARD] === true}
              onPress={() => setShouldSaveCard(values[SAVE_CARD] !== true)}
            />
          )}
        </>
      )}
    </View>
  );
});
