import type { TranslationKey } from '#/config/texts/translationKeys';
import { asText, isNumbersOnly } from './fieldValidator';
import { testOf } from './schema';

const LONGEST_NUMBER = 9;
const EMAIL = /^[-\w.%+]{1,64}@(?:[A-Z0-9-]{1,63}\.){1,125}[A-Z]{2,63}$/i;

const findAccountError = (account: string): TranslationKey | undefined => {
  if (!account) return 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD';
  if (/\s/.test(account)) return 'TRANSACT_PAX_VALIDATION_SPACES_SIDE';
  if (isNumbersOnly(account)) {
    return account.length > LONGEST_NUMBER ? 'NATIVE_NUMBER_ACCOUNT_QV_REWARDS_ERROR' : undefined;
  }
  return EMAIL.test(account) ? undefined : 'NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR';
};

/** A member number or an e-mail address. */
export const accountNumberSchema = testOf((value) => findAccountError(asText(value)));

/** Any text, but not none. */
export const stringRequiredSchema = testOf((value) =>
  asText(value) === '' ? 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD' : undefined,
);
