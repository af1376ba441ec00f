import { useEffect } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';

import { RewardsLogo } from '#/components/account/RewardsLogo';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { type SchemaForm, useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { FormikUIInputPhone } from '#/components/form/FormikUIInputPhone';
import { createKeyboardSubmit } from '#/components/form/createKeyboardSubmit';
import { SelectableGroup } from '#/components/form/SelectableGroup';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { useFormik } from '#/components/form/useFormik';
import { asText } from '#/components/form/validation/fieldValidator';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import Markdown from '#/components/content/markdown/Markdown';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { CountryInfo } from '#/models/forms/countries';
import type { FormValues } from '#/models/forms/valuePath';
import { getLegalPage } from '#/services/website/legalPage';
import { useConfig } from '#/store/storeHooks';

import * as config from './registerFormConfig';
import { UnderageNotice } from './UnderageNotice';

const { keys } = config;

interface RegisterFormProps {
  countryContent: readonly CountryInfo[];
  storefront: string;
  creatingAccount: boolean;
  onRegister: (values: FormValues) => Promise<void>;
  onShowSite: () => void;
}

interface SectionProps {
  inputs: ReturnType<typeof useFormik<keyof typeof keys>>;
  editable: boolean;
}

const getGenders = () => [
  { key: 0, value: 'M', label: TranslateManager.get('TRANSACT_PAX_MALE') },
  { key: 1, value: 'F', label: TranslateManager.get('TRANSACT_PAX_FEMALE') },
];

const NameFields = ({ inputs, editable }: SectionProps) => (
  <>
    <FormikUIInputText
      {...inputs.getInputTextProps('firstName', { editable, autoCorrect: false })}
      onSubmitEditing={inputs.handleSubmitEditing('lastName')}
    />
    <FormikUIInputText
      {...inputs.getInputTextProps('lastName', { editable, autoCorrect: false })}
      onSubmitEditing={inputs.handleSubmitEditing('email')}
    />
  </>
);

const EmailField = ({ inputs, editable }: SectionProps) => (
  <FormikUIInputText
    {...inputs.getInputTextProps('email', {
      editable,
      autoCorrect: false,
      keyboardType: KeyboardTypes.EMAIL_ADDRESS,
    })}
    onSubmitEditing={inputs.handleSubmitEditing('dateOfBirth')}
  />
);

const PasswordFields = ({ inputs, editable, onDone }: SectionProps & { onDone: () => void }) => {
  const t = useTranslations();
  const options = {
    editable,
    autoCorrect: false,
    autoComplete: 'new-password',
    isPassword: true,
  } as const;
  return (
    <>
      <FormikUIInputText
        {...inputs.getInputTextProps('password', options)}
        hint={t('NATIVE_REGISTER_PASSWORD_RULES')}
        onSubmitEditing={inputs.handleSubmitEditing('confirmPassword')}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps('confirmPassword', options)}
        onSubmitEditing={onDone}
      />
    </>
  );
};

/** True if the date of birth is that of a minor. All other fields are then disabled. */
const useIsUnderage = ({ errors }: SchemaForm): boolean => {
  const isUnderage = asText(errors.dateOfBirth).includes('underage');
  useEffect(() => {
    // In a browser, this would take the focus from the date field, which the user may have to
    // correct.
    if (isUnderage && Platform.OS !== 'web') Keyboard.dismiss();
  }, [isUnderage]);
  return isUnderage;
};

export const RegisterForm = (props: RegisterFormProps) => {
  const t = useTranslations();
  const { countryContent, storefront, creatingAccount } = props;
  const form = useSchemaForm({
    initialValues: {},
    validationSchema: () => config.getValidationSchema(countryContent),
  });
  const inputs = useFormik(form, config);
  const link = getLegalPage(useConfig());
  const isUnderage = useIsUnderage(form);
  const editable = !creatingAccount && !isUnderage;
  const register = () => !creatingAccount && props.onRegister(form.values);

  return (
    <Page
      background="white"
      footer={
        <PageFooter>
          <ButtonGeneral
            disabled={!form.isValid}
            isLoading={creatingAccount}
            onPress={register}
            requireInternet
            size="big"
          >
            {t('NATIVE_REGISTER_CREATE_ACCOUNT')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <RewardsLogo />
      <Markdown>{t('NATIVE_REGISTER_NORVANE')}</Markdown>
      <View>
        <NameFields inputs={inputs} editable={editable} />
        <SelectableGroup
          {...inputs.getInputSelectableProps('gender', { enabled: !creatingAccount })}
          options={getGenders()}
        />
        <EmailField inputs={inputs} editable={editable} />
        <FormikUIInputText
          {...inputs.getDateInputProps('dateOfBirth', { editable: !creatingAccount })}
          onSubmitEditing={inputs.handleSubmitEditing('password')}
        />
        {isUnderage && <UnderageNotice onShowSite={props.onShowSite} />}
        <FormikUIInputPhone
          {...inputs.getInputPhoneProps(
            { key: 'isoCode', props: { enabledOnPress: !creatingAccount } },
            { key: 'phoneNumber', props: { editable } },
          )}
          countryContent={countryContent}
          countryInputInitiallyEmpty={false}
          onSubmitEditing={inputs.handleSubmitEditing('password')}
          originPageName="register"
          storefront={storefront}
        />
        <PasswordFields
          inputs={inputs}
          editable={editable}
          onDone={createKeyboardSubmit(form.isValid, register)}
        />
      </View>
      <Markdown styles={{ paragraph: styles.disclaimer, link: styles.disclaimerLink }}>
        {t('NATIVE_REGISTER_DISCLAIMER', { link })}
      </Markdown>
    </Page>
  );
};

const styles = StyleSheet.create({
  disclaimer: { color: colors.GREY, fontSize: metrics.fontXXSmall },
  disclaimerLink: { color: colors.GREY },
});
