import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { createKeyboardSubmit } from '#/components/form/createKeyboardSubmit';
import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { lazyTranslation, useFormik } from '#/components/form/useFormik';
import { accountNumberSchema } from '#/components/form/validation/accountSchemas';
import { MAX_EMAIL_LENGTH } from '#/components/form/validation/contactValidators';
import { asText } from '#/components/form/validation/fieldValidator';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';

const names = { accountNumber: 'accountNumber' };

const tables = {
  keys: names,
  names,
  labels: { accountNumber: lazyTranslation('NATIVE_RECOVERPASSWORD_LABEL') },
  placeholders: {
    accountNumber: lazyTranslation('NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_PLACEHOLDER'),
  },
  max: { accountNumber: MAX_EMAIL_LENGTH },
  disabledKeys: {},
};

const validationSchema = { accountNumber: accountNumberSchema(names.accountNumber) };

interface Props {
  initialAccount?: string;
  isLoading: boolean;
  onSend: (accountNumber: string) => Promise<void>;
}

export const RecoveryForm = ({ initialAccount = '', isLoading, onSend }: Props) => {
  const t = useTranslations();
  const form = useSchemaForm({
    initialValues: { accountNumber: initialAccount },
    initialTouched: [],
    validationSchema,
  });
  const inputs = useFormik(form, tables);
  const send = () => onSend(asText(form.values.accountNumber));
  const isReady = form.isValid && !isLoading;
  return (
    <Page background="white">
      <Text variant="lead" center>
        {t('NATIVE_RECOVERPASSWORD_TITLE')}
      </Text>
      <FormikUIInputText
        {...inputs.getInputTextProps('accountNumber', { editable: !isLoading })}
        autoCorrect={false}
        keyboardType="email-address"
        onSubmitEditing={createKeyboardSubmit(isReady, send)}
      />
      <ButtonGeneral
        disabled={!isReady}
        isLoading={isLoading}
        onPress={send}
        requireInternet
        size="big"
      >
        {t('NATIVE_RECOVERPASSWORD_SENDMAIL')}
      </ButtonGeneral>
    </Page>
  );
};
