import type { TranslationKey } from '#/config/texts/translationKeys';
import { asText, isNumbersOnly } from './fieldValidator';
import { toSchemaTest } from './schema';

const MAX_MEMBER_NUMBER_LENGTH = 9;
/** Before the "@" it may have signs such as that of O'Neil. */
const EMAIL = /^[!-?A-~]{1,64}@(?:[A-Z0-9-]{1,63}\.){1,125}[A-Z]{2,63}$/i;

/** It begins as a number, or has the end of an address. */
const ALMOST_ACCOUNT = /^\d|[\w.%+-]@[a-z0-9.-]+[a-z]{2}$/i;

/** The account whose password is forgotten is named as at the sign-in. */
export const receveryPasswordAccountNumber = (value: unknown): TranslationKey | undefined => {
  const account = asText(value);
  if (!account) return 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';
  if (/\s/.test(account)) return 'TRANSACT_PAX_VALIDATION_SPACES_SIDE';
  if (isNumbersOnly(account)) {
    return account.length > MAX_MEMBER_NUMBER_LENGTH
      ? 'NATIVE_NUMBER_ACCOUNT_QV_REWARDS_ERROR'
      : undefined;
  }
  if (EMAIL.test(account)) return undefined;
  return ALMOST_ACCOUNT.test(account)
    ? 'NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR'
    : 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';
};

/** A member number or an e-mail address. */
export const accountNumberSchema = toSchemaTest(receveryPasswordAccountNumber);

/** Any text, but not none. */
export const stringRequiredSchema = toSchemaTest((value) =>
  asText(value) === '' ? 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD' : undefined,
);
