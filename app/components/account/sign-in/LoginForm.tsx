import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { createKeyboardSubmit } from '#/components/form/createKeyboardSubmit';
import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { FormInputCheckbox } from '#/components/form/FormInputCheckbox';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { useFormik } from '#/components/form/useFormik';
import { asText } from '#/components/form/validation/fieldValidator';
import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import type { ProfileError } from '#/reducers/profileState';
import type { RootState } from '#/store/asyncActions';

import * as config from './loginFormConfig';
import type { SignInValues } from './submitSignIn';

export const isEmailUnverified = ({ code }: ProfileError): boolean => String(code) === '15330708';

const normalizeAccountNumber = (account: string): string =>
  account.includes('@') ? account : toMemberNumber(account);

interface Props {
  initialAccount?: string;
  onSignIn: (values: SignInValues) => Promise<unknown>;
  onForgotPassword?: (account: string) => void;
}

const LoginForm = ({ initialAccount = '', onSignIn, onForgotPassword }: Props) => {
  const t = useTranslations();
  const loadingProfile = useSelector(({ profile }: RootState) => profile.loadingProfile);
  const isUnverified = useSelector(({ profile }: RootState) => isEmailUnverified(profile.error));
  const form = useSchemaForm({
    initialValues: { ...config.defaultValues, accountNumber: initialAccount },
    validationSchema: config.validationSchema,
  });
  const inputs = useFormik(form, { ...config, names: config.keys });
  const account = inputs.getInputTextProps('accountNumber', { editable: !loadingProfile });
  const unverified = isUnverified && {
    error: t('NATIVE_WELCOMELOGIN_EMAIL_NOT_VERIFIED'),
    touched: true,
  };
  const { accountNumber, password, remember } = form.values;
  const signIn = () =>
    !loadingProfile &&
    onSignIn({
      accountNumber: normalizeAccountNumber(asText(accountNumber)),
      password: asText(password),
      remember: remember === true,
    });
  const submit = createKeyboardSubmit(form.isValid, signIn);

  return (
    <View>
      <FormikUIInputText
        {...account}
        meta={unverified || account.meta}
        autoCorrect={false}
        keyboardType="email-address"
        onSubmitEditing={form.isValid ? submit : inputs.handleSubmitEditing('password')}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps('password', {
          // An empty account number does not disable the password: users and password managers may
          // fill it in first.
          editable: !loadingProfile && !(accountNumber && form.errors.accountNumber),
        })}
        autoCorrect={false}
        isPassword
        onSubmitEditing={submit}
      />
      <View style={styles.options}>
        <View style={styles.remember}>
          <FormInputCheckbox
            {...inputs.getCheckboxProps('remember', { disabled: loadingProfile })}
          />
        </View>
        {onForgotPassword && (
          <Link
            underline
            onPress={() => onForgotPassword(asText(accountNumber))}
            textAlign="right"
            containerStyles={styles.link}
          >
            {t('NATIVE_WELCOMELOGIN_FORGOT_LINK')}
          </Link>
        )}
      </View>
      <ButtonGeneral
        color="QV_LIGHT_BLUE"
        disabled={!form.isValid}
        isLoading={loadingProfile}
        onPress={signIn}
        requireInternet
        size="big"
      >
        {t('NATIVE_WELCOMELOGIN_LOGIN')}
      </ButtonGeneral>
    </View>
  );
};

export default memo(LoginForm);

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  remember: { flexGrow: 1 },
  link: { marginBottom: metrics.getScaledRoundedValue(10) },
});
