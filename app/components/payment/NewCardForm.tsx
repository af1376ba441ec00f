import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { AddressFields, ContactFields } from '#/components/form/cards/BillingFields';
import { CardFields, type CardSection } from '#/components/form/cards/CardFields';
import * as config from '#/components/form/cards/creditCardConfig';
import { countryOptionList, stateOptionList } from '#/components/form/countryPicker';
import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { FormInputCheckbox } from '#/components/form/FormInputCheckbox';
import { useFormik } from '#/components/form/useFormik';
import { useStableCallback } from '#/components/form/useStableCallback';
import { asText } from '#/components/form/validation/fieldValidator';
import { useTexts } from '#/components/text';
import { type FormValues, getAtPath } from '#/models/forms/valuePath';
import { getCardType } from '#/models/profile/cardHelpers';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getMember, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { defaultValues, getValidationSchema } from './newCardConfig';
import type { NewCard, PaymentEntry } from './paymentEntry';

const TO_BE_KEPT = 'isToBeKept';

const toEntry = (values: FormValues): PaymentEntry => ({
  kind: 'new-card',
  card: {
    ...(values as unknown as NewCard),
    cardType: getCardType(asText(values.ccNumber)) ?? '',
  },
  isToBeKept: values[TO_BE_KEPT] === true,
});

/** What the app knows of who pays is not asked again. */
const getFirstValues = (state: RootState, hasBilling: boolean): FormValues => {
  const market = getStorefront(state).toUpperCase();
  const isCountry = state.country.countryContent.some(({ value }) => value === market);
  const country = hasBilling && isCountry ? market : '';
  return {
    ...defaultValues,
    email: getMember(state)?.passengerData.email ?? '',
    billingAddress: { ...defaultValues.billingAddress, country },
    phone: { ...defaultValues.phone, isoCode: country },
  };
};

export interface NewCardFormProps {
  /** Asks where the card's bills go, and offers a member to keep the card. */
  hasBilling?: boolean;
  /** After each failed payment the code has to be typed anew. */
  failures?: number;
  onEntry: (entry: PaymentEntry | undefined) => void;
}

/** A card that is typed in to pay. */
export const NewCardForm = ({ hasBilling = false, failures = 0, onEntry }: NewCardFormProps) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  const storefront = useSelector(getStorefront);
  const isMember = useSelector((state: RootState) => getMember(state) !== null);
  const store = useStore<RootState>();
  const [initialValues] = useState(() => getFirstValues(store.getState(), hasBilling));
  const form = useSchemaForm({
    initialValues,
    initialErrors: { initial: 'Initialize invalid form' },
    validationSchema: () => getValidationSchema(countryContent, hasBilling),
  });
  const { values, isValid } = form;

  const { setFieldValue } = form;

  useEffect(() => {
    if (failures > 0) setFieldValue(config.names.cvc, '');
  }, [failures, setFieldValue]);
  const report = useStableCallback(onEntry);
  useEffect(() => report(isValid ? toEntry(values) : undefined), [report, values, isValid]);

  const section: CardSection = {
    form,
    inputs: useFormik(form, config),
    isEditable: true,
    countryContent,
    storefront,
    trackEventVisaScanCard: () => dispatch(TrackingActions.trackEventVisaScanCard()),
  };
  return (
    <View>
      <CardFields hasCode {...section} />
      {hasBilling && (
        <>
          <AddressFields
            {...section}
            countryOptions={countryOptionList(countryContent)}
            stateOptions={stateOptionList(asText(getAtPath(values, config.names.country)))}
          />
          <ContactFields {...section} />
          {isMember && (
            <FormInputCheckbox
              label={t('NATIVE_ADD_CARD_TO_PROFILE')}
              input={{
                value: values[TO_BE_KEPT],
                onChange: (value) => form.setFieldValue(TO_BE_KEPT, value),
              }}
              meta={{}}
            />
          )}
        </>
      )}
    </View>
  );
};
