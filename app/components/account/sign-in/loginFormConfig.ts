import { lazyTranslation } from '#/components/form/useFormik';
import {
  accountNumberSchema,
  stringRequiredSchema,
} from '#/components/form/validation/accountSchemas';
import { MAX_EMAIL_LENGTH } from '#/components/form/validation/contactValidators';
import type { FormSchema } from '#/components/form/validation/schema';

export const keys = {
  accountNumber: 'accountNumber',
  password: 'password',
  remember: 'remember',
} as const;

export const labels = {
  accountNumber: lazyTranslation('NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS'),
  password: lazyTranslation('NATIVE_WELCOMELOGIN_FIELD_PASSWORD'),
  remember: lazyTranslation('NATIVE_WELCOMELOGIN_REMEMBER_ME'),
};

export const placeholders = {
  accountNumber: lazyTranslation('NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_PLACEHOLDER'),
  password: lazyTranslation('NATIVE_WELCOMELOGIN_FIELD_PASSWORD_PLACEHOLDER'),
};

export const max = { accountNumber: MAX_EMAIL_LENGTH, password: 25 };

export const disabledKeys = { accountNumber: false, password: false, remember: false };

export const defaultValues = { accountNumber: '', password: '', remember: false };

export const validationSchema: FormSchema = {
  accountNumber: accountNumberSchema(keys.accountNumber),
  password: stringRequiredSchema(keys.password),
};
