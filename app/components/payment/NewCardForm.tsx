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
 * What the app knows of who pays is not asked again: what the member's profile tells, or else how to reach the first
 * traveller, and where the bills of the last card went that the same person has paid with.
 */
const getInitialValues = (state: RootState, contact?: Contact): FormValues => {
  const { countryContent } = state.country;
  const market = getStorefront(state).toUpperCase();
  const country = countryContent.some(({ value }) => value === market) ? market : '';
  const own = getMemberBilling(state);
  const email = own.email ?? contact?.email ?? '';
  const { billingAddress, phone, ...last } = state.kx.storedForm.payment as Partial<NewCard>;
  return {
    ...defaultValues,
    billingAddress: { ...defaultValues.billingAddress, country },
    phone: formatTravelerPhone(contact?.phones, countryContent) || {
      ...defaultValues.phone,
      isoCode: country,
    },
    ...own,
    email,
    ...(email && email === last.email && { billingAddress, phone }),
  };
};

interface NewCardFormProps {
  ref?: Ref<FormHandle>;
  /** Asks where the card's bills go, and offers a member to keep the card. */
  hasBilling?: boolean;
  /** Who most likely pays. */
  contact?: Contact;
  /** It asks for what a new booking needs of a card. */
  isForBooking?: boolean;
  /** Another one was typed before. What is kept belongs to that one, in case the app starts again. */
  isAdditionalCard?: boolean;
  /** Its code comes second, its holder last. */
  isHolderLast?: boolean;
  /** After each failed payment the code has to be typed anew. */
  failureCount?: number;
  onEntryChange: (entry: PaymentEntry | undefined) => void;
  /** The number as far as it is typed. */
  onNumberChange?: (ccNumber: string) => void;
}

/** A card that is typed in to pay. */
export const NewCardForm = memo((props: NewCardFormProps) => {
  const {
    hasBilling = false,
    isForBooking = false,
    isAdditionalCard = false,
    isHolderLast = false,
  } = props;
  const { failureCount = 0, onEntryChange, onNumberChange } = props;
  const t = useTranslations();
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  const firstName = useSelector((state: RootState) => getMember(state)?.passengerData.firstName);
  const store = useStore<RootState>();
  const [known] = useState(() =>
    hasBilling ? getInitialValues(store.getState(), props.contact) : defaultValues,
  );
  const [initialValues] = useState(() => ({
    ...known,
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
  usePersistedCardDraft(cardForm.form, known);
  const canBeKept =
    firstName !== undefined && walletCountries.includes(asText(getAtPath(values, names.country)));

  const askAnew = useStableCallback(() => {
    if (failureCount === 0) return;
    setFieldValue(names.cvc, '');
    // It was emptied for them: that is no fault of theirs.
    setFieldTouched(names.cvc, false);
    cardForm.inputs.handleSubmitEditing('cvc')();
  });
  useEffect(askAnew, [askAnew, failureCount]);
  const report = useStableCallback(onEntryChange);
  useEffect(() => report(isValid ? toEntry(values) : undefined), [report, values, isValid]);

  const keep = (isWanted: unknown) => setFieldValue(SAVE_CARD, isWanted);
  const ccNumber = asText(values.ccNumber);
  useEffect(() => onNumberChange?.(ccNumber), [onNumberChange, ccNumber]);
  useEffect(() => () => onNumberChange?.(''), [onNumberChange]);

  return (
    <View>
      <CardFields hasSecurityCode isHolderLast={isHolderLast} {...cardForm} />
      {hasBilling && (
        <>
          <AddressFields startsWithCountry={!isForBooking} {...cardForm} />
          <ContactFields {...cardForm} />
          {canBeKept && isForBooking && (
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
              input={{ value: values[SAVE_CARD], onChange: keep }}
              meta={{}}
            />
          )}
          {canBeKept && !isForBooking && (
            <AgreementCheckbox
              text={t('NATIVE_ADD_CARD_TO_PROFILE')}
              isAccepted={values[SAVE_CARD] === true}
              onPress={() => keep(values[SAVE_CARD] !== true)}
            />
          )}
        </>
      )}
    </View>
  );
});
