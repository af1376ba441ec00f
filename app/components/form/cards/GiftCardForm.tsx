import { useEffect } from 'react';
import { Image, View } from 'react-native';
import { useSelector } from 'react-redux';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { useStableCallback } from '#/components/page/useStableCallback';
import { images } from '#/config/theme/images';
import type { FormValues } from '#/models/forms/valuePath';
import { formatApiExpDateToCardDate } from '#/models/profile/cardHelpers';
import type { UserProfileGiftCardUIModel } from '#/models/profile/savedCards';
import { useSchemaForm } from '../engine/useSchemaForm';
import { FormikUIInputCreditCard } from '../FormikUIInputCreditCard';
import { FormikUIInputText } from '../text/FormikUIInputText';
import { useFormik } from '../useFormik';
import { formatGiftCardNumber } from '../validation/transformers';
import { styles } from './cardForm.styles';
import { CardFormPage } from './CardFormPage';
import type { CardFormState } from './CreditCardForm';
import { expiryInput } from './expiryInput';
import * as config from './giftCardConfig';
import { isWalletBusy } from './isWalletBusy';

const { keys } = config;

interface GiftCardFormProps {
  setFormValues: (report: CardFormState) => void;
  card?: UserProfileGiftCardUIModel;
  /** The email address that a new card starts with. */
  email?: string;
  removeGiftCard?: () => void;
}

const toFormValues = (card: UserProfileGiftCardUIModel): FormValues => ({
  ...card,
  lookupType: config.defaultValues.lookupType,
  expiryDate: formatApiExpDateToCardDate(card.expiryDate),
});

export const GiftCardLogo = () => (
  <View style={styles.formHeader}>
    <Image resizeMode="contain" source={images.UATP_LOGO_LARGE} style={styles.formHeaderLogo} />
  </View>
);

interface GiftCardFieldsProps {
  inputs: ReturnType<typeof useFormik<keyof typeof keys>>;
  editable: boolean;
}

export const GiftCardFields = ({ inputs, editable }: GiftCardFieldsProps) => (
  <>
    <FormikUIInputCreditCard
      innerProps={{
        ...inputs.getInputCreditCardProps(keys.cardCode, {
          editable,
          inputTransformer: formatGiftCardNumber,
        }),
        autoComplete: 'off',
        idInput: 'UATPNumber',
        isPaymentInput: true,
        onSubmitEditing: inputs.handleSubmitEditing(keys.expiryDate),
      }}
    />
    <FormikUIInputText
      {...inputs.getInputTextProps(keys.expiryDate, {
        editable,
        ...expiryInput,
        keyboardType: KeyboardTypes.DEFAULT,
      })}
      autoComplete="off"
      idInput="UATPExpirationDate"
      isPaymentInput
      onSubmitEditing={inputs.handleSubmitEditing(keys.email)}
    />
    <FormikUIInputText
      {...inputs.getInputTextProps(keys.email, {
        editable,
        keyboardType: KeyboardTypes.EMAIL_ADDRESS,
        autoCorrect: false,
      })}
      idInput="EmailUATP"
      isPaymentInput
    />
  </>
);

export const GiftCardForm = ({
  setFormValues,
  card,
  email = '',
  removeGiftCard,
}: GiftCardFormProps) => {
  const form = useSchemaForm({
    initialValues: card ? toFormValues(card) : { ...config.defaultValues, email },
    initialTouched: [],
    validationSchema: config.validationSchema,
  });
  const inputs = useFormik(form, { ...config, names: keys });
  const { values, isValid } = form;
  const editable = !useSelector(isWalletBusy);

  const touchEmail = useStableCallback(() => {
    if (card) {
      form.setFieldTouched(keys.email);
    }
  });
  useEffect(touchEmail, [touchEmail]);
  const reportChange = useStableCallback(setFormValues);
  useEffect(() => reportChange({ values, isValid }), [reportChange, values, isValid]);

  return (
    <CardFormPage header={<GiftCardLogo />} onRemove={removeGiftCard}>
      <GiftCardFields inputs={inputs} editable={editable} />
    </CardFormPage>
  );
};
