import { ButtonGeneral } from '#/components/controls/button-general';
import { sendByKey } from '#/components/form/sendByKey';
import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { text, useFormik } from '#/components/form/useFormik';
import { asText } from '#/components/form/validation/fieldValidator';
import { personValidators } from '#/components/form/validation/personValidators';
import { testOf } from '#/components/form/validation/schema';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { Page } from '#/components/page/Page';
import { Text, useTexts } from '#/components/text';

const names = { accountNumber: 'accountNumber' };

const tables = {
  keys: names,
  names,
  labels: { accountNumber: text('NATIVE_RECOVERPASSWORD_LABEL') },
  placeholders: {
    accountNumber: text('NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_PLACEHOLDER'),
  },
  max: {},
  disabledKeys: {},
};

const validationSchema = {
  accountNumber: testOf(personValidators.receveryPasswordAccountNumber)(names.accountNumber),
};

interface Props {
  isLoading: boolean;
  onSend: (accountNumber: string) => Promise<void>;
}

/** Asks for the member number whose password is forgotten. */
export const RecoveryForm = ({ isLoading, onSend }: Props) => {
  const t = useTexts();
  const form = useSchemaForm({ initialValues: { accountNumber: '' }, validationSchema });
  const inputs = useFormik(form, tables);
  const send = () => onSend(asText(form.values.accountNumber));
  const isReady = form.isValid && !isLoading;
  return (
    <Page ground="white">
      <Text variant="lead" center>
        {t('NATIVE_RECOVERPASSWORD_TITLE')}
      </Text>
      <FormikUIInputText
        {...inputs.getInputTextProps('accountNumber', { editable: !isLoading })}
        keyboardType={KeyboardTypes.NUMERIC}
        onSubmitEditing={sendByKey(isReady, send)}
      />
      <Text variant="caption" tone="quiet">
        {t('NATIVE_RECOVERPASSWORD_WHERE')}
      </Text>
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
