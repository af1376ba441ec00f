import type { TranslationKey } from '#/config/texts/translationKeys';
import { asText, isNumbersOnly } from './fieldValidator';
import { toSchemaTest } from './schema';

const MAX_MEMBER_NUMBER_LENGTH = 9;
/** The part before the "@" can contain special characters, as in "o'neil". */
const EMAIL = /^[!-?A-~]{1,64}@(?:[A-Z0-9-]{1,63}\.){1,125}[A-Z]{2,63}$/i;

/** Matches a text that begins with a digit, or ends like an email address. */
const ALMOST_ACCOUNT = /^\d|[\w.%+-]@[a-z0-9.-]+[a-z]{2}$/i;

/**
 * Validates the account for a forgotten password: a member number or an email address, as for the
 * sign-in.
 */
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

export const accountNumberSchema = toSchemaTest(receveryPasswordAccountNumber);

export const stringRequiredSchema = toSchemaTest((value) =>
  asText(value) === '' ? 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD' : undefined,
);
