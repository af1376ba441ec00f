import { type ReactNode, useEffect } from 'react';
import { Text, View } from 'react-native';
import { KeyboardTypes } from '#/components/form/keyboard-types';
import TranslateManager from '#/config/TranslateManager';
import type { CountryInfo } from '#/models/forms/countries';
import { type FormValues, getAtPath } from '#/models/forms/valuePath';
import {
  formatApiExpDateToCardDate,
  formatApiPhoneToForm,
  getCardType,
} from '#/models/profile/cardHelpers';
import type { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { cardScanner, type ScannedCard } from '#/platform/camera';
import { type SchemaForm, useSchemaForm } from '../engine/useSchemaForm';
import { FormikUIInputCreditCard } from '../FormikUIInputCreditCard';
import { FormikUIInputPhone } from '../FormikUIInputPhone';
import { FormikUIInputCountry, FormikUIInputState } from '../FormikUIInputPicker';
import { FormikUIInputText } from '../text/FormikUIInputText';
import { useFormik } from '../useFormik';
import { useStableCallback } from '../useStableCallback';
import { asText } from '../validation/fieldValidator';
import {
  formInputTransformerExpireDate,
  formOutputTransformerExpireDate,
} from '../validation/transformers';
import { AddCardNumberRightView } from './AddCardNumberRightView';
import { styles } from './cardForm.styles';
import { CardFormPage } from './CardFormPage';
import { getScannedExpiry, scanCard } from './cardScanning';
import { getBillingStateOptions, getCreditCardCountrySelectOptionList } from './countryOptions';
import * as config from './creditCardConfig';
import { MaskedCreditCardNumber } from './MaskedCreditCardNumber';

const { keys, names } = config;
const PAGE = 'Profile';

/** What a card form tells its owner after each change. */
export interface CardFormReport {
  values: FormValues;
  isValid: boolean;
}

export interface CreditCardFormProps {
  setFormValues: (report: CardFormReport) => void;
  /** A kept card to edit. */
  card?: UserProfileCreditCardUIModel;
  initialValues?: FormValues;
  renderHeader?: () => ReactNode;
  removeCreditCard?: () => void;
  /** Lets the phone's country follow the billing country. */
  isAddCard?: boolean;
  countryContent: readonly CountryInfo[];
  storefront: string;
  isSavingCard: boolean;
  isLoadingProfile: boolean;
  trackEventVisaScanCard: () => unknown;
}

const getCardValues = (card: UserProfileCreditCardUIModel): FormValues => ({
  ...card,
  lookupType: config.defaultValues.lookupType,
  billingAddress: { ...card.billingAddress },
  expiryDate: formatApiExpDateToCardDate(card.expiryDate),
  phone: formatApiPhoneToForm(card.phone),
});

/** What the form does by itself when a value changes. */
const useFollowUps = (
  form: SchemaForm,
  { card, isAddCard, setFormValues }: CreditCardFormProps,
) => {
  const { values, isValid, setFieldValue, setFieldTouched } = form;
  const country = asText(getAtPath(values, names.country));
  const number = asText(values.ccNumber);

  const begin = useStableCallback(() => {
    cardScanner().preload();
    if (card) {
      // The errors of a kept card show at once.
      const ids = Object.values(keys);
      ids.forEach((id, index) => setFieldTouched(names[id], true, index === ids.length - 1));
    }
  });
  useEffect(begin, [begin]);

  useEffect(() => {
    const cardType = getCardType(number);
    if (cardType) {
      setFieldValue(names.cardType, cardType, false);
    }
  }, [number, setFieldValue]);

  useEffect(() => {
    if (isAddCard) {
      setFieldValue(names.isoCode, country);
    }
  }, [isAddCard, country, setFieldValue]);

  const report = useStableCallback(setFormValues);
  useEffect(() => report({ values, isValid }), [report, values, isValid]);
};

const renderBrand = (shownNumber: string) => <AddCardNumberRightView cardNumber={shownNumber} />;

interface SectionProps {
  form: SchemaForm;
  inputs: ReturnType<typeof useFormik<keyof typeof keys>>;
  isEditable: boolean;
  props: CreditCardFormProps;
}

const NumberInput = ({ form, inputs, isEditable, props }: SectionProps) => {
  const { card, trackEventVisaScanCard } = props;
  const fill = ({ cardNumber, cardholderName, ...scanned }: ScannedCard) => {
    const expiry = getScannedExpiry({ cardNumber, cardholderName, ...scanned });
    form.setFieldTouched(names.ccNumber, true, false);
    form.setFieldValue(names.ccNumber, cardNumber, false);
    form.setFieldTouched(names.expiryDate, true, false);
    if (expiry) {
      form.setFieldValue(names.expiryDate, expiry, false);
    }
    form.setFieldTouched(names.cardHolderName, true, false);
    form.setFieldValue(names.cardHolderName, cardholderName || '');
    trackEventVisaScanCard();
  };
  const renderKeptNumber = () => (
    <MaskedCreditCardNumber
      cardNumberRowStyle={styles.maskedRow}
      cardNumberTextStyle={styles.maskedText}
      circleContainerStyle={styles.maskedGroup}
      circleStyle={styles.maskedDot}
      maskedCreditCard={card?.maskedCreditCard}
    />
  );
  return (
    <FormikUIInputCreditCard
      innerProps={{
        ...inputs.getInputCreditCardProps(keys.ccNumber, {
          isEditing: Boolean(card),
          editable: isEditable && !card,
          renderRightView: card ? renderKeptNumber : renderBrand,
        }),
        idInput: card ? 'SavedCcard' : 'CCardNumber',
        isPaymentInput: true,
        onSubmitEditing: inputs.handleSubmitEditing(keys.cardHolderName),
      }}
      onIconPress={() => void scanCard(fill)}
      showScanIcon={!card}
    />
  );
};

const CardFields = (section: SectionProps) => {
  const { inputs, isEditable: editable } = section;
  return (
    <>
      <NumberInput {...section} />
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.cardHolderName, {
          editable,
          autoCapitalize: 'words',
          autoCorrect: false,
        })}
        onSubmitEditing={inputs.handleSubmitEditing(keys.expiryDate)}
      />
      <View style={styles.halfRow}>
        <FormikUIInputText
          {...inputs.getInputTextProps(keys.expiryDate, {
            editable,
            keyboardType: KeyboardTypes.NUMERIC,
            inputTransformer: formInputTransformerExpireDate,
            outputTransformer: formOutputTransformerExpireDate,
          })}
          idInput="CCExpirationDate"
          isPaymentInput
          onSubmitEditing={inputs.handleSubmitEditing(keys.addressOne)}
        />
      </View>
    </>
  );
};

const numeric = { keyboardType: KeyboardTypes.NUMERIC, autoCorrect: false };
const picker = { editable: false, icon: 'ARROW_DOWN', showValidationIcon: false } as const;

const AddressFields = ({ form, inputs, isEditable: editable, props }: SectionProps) => {
  const country = asText(getAtPath(form.values, names.country));
  return (
    <>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {TranslateManager.get('NATIVE_ADD_CARD_ADDRESS')}
      </Text>
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.addressOne, {
          editable,
          autoCapitalize: 'words',
          autoCorrect: false,
        })}
        onSubmitEditing={inputs.handleSubmitEditing(keys.addressTwo)}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.addressTwo, { editable, ...numeric })}
        onSubmitEditing={inputs.handleSubmitEditing(keys.city)}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.city, { editable, autoCorrect: false })}
        onSubmitEditing={inputs.handleSubmitEditing(keys.zipCode)}
      />
      <FormikUIInputText {...inputs.getInputTextProps(keys.zipCode, { editable, ...numeric })} />
      <FormikUIInputCountry
        countryOptions={getCreditCardCountrySelectOptionList(props.countryContent)}
        innerProps={inputs.getInputTextProps(keys.country, { ...picker, enabledOnPress: editable })}
        originPageName={PAGE}
        resetState={() => form.setFieldValue(names.state, '', false)}
      />
      <FormikUIInputState
        innerProps={inputs.getInputTextProps(keys.state, {
          ...picker,
          enabledOnPress: editable && country !== '',
        })}
        originPageName={PAGE}
        stateOptions={getBillingStateOptions(country)}
      />
    </>
  );
};

const ContactFields = ({ inputs, isEditable: editable, props }: SectionProps) => (
  <>
    <FormikUIInputPhone
      {...inputs.getInputPhoneProps(
        { key: keys.isoCode, props: { enabledOnPress: editable } },
        { key: keys.phoneNumber, props: { editable } },
      )}
      countryContent={props.countryContent}
      countryInputInitiallyEmpty={!props.card}
      onSubmitEditing={inputs.handleSubmitEditing(keys.email)}
      originPageName={PAGE}
      storefront={props.storefront}
    />
    <FormikUIInputText
      {...inputs.getInputTextProps(keys.email, {
        editable,
        keyboardType: KeyboardTypes.EMAIL_ADDRESS,
        autoCorrect: false,
      })}
    />
  </>
);

/** A payment card of the member's wallet, new or kept. Its owner saves it. */
export const CreditCardForm = (props: CreditCardFormProps) => {
  const { card, initialValues = config.defaultValues, countryContent } = props;
  const form = useSchemaForm({
    initialValues: card ? getCardValues(card) : initialValues,
    initialErrors: { initial: 'Initialize invalid form' },
    validationSchema: () =>
      config.getValidationSchema(countryContent, { isEditing: Boolean(card) }),
  });
  useFollowUps(form, props);
  const section: SectionProps = {
    form,
    inputs: useFormik(form, config),
    isEditable: !props.isLoadingProfile && !props.isSavingCard,
    props,
  };
  return (
    <CardFormPage header={props.renderHeader?.()} onRemove={props.removeCreditCard}>
      <CardFields {...section} />
      <AddressFields {...section} />
      <ContactFields {...section} />
    </CardFormPage>
  );
};
