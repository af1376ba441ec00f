import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { asText } from './fieldValidator';
import type { SchemaTest } from './schema';

const LONGEST_NUMBER = 9;
/** Begins with a digit, or ends like an address. */
const ACCOUNT = /^([0-9]{1,9})|([A-Za-z0-9._%+-]+@[a-z0-9.-]+.[a-z]{2,3})$/;
const EMAIL = /^[-\w.%+]{1,64}@(?:[A-Z0-9-]{1,63}\.){1,125}[A-Z]{2,63}$/i;

const isNumber = (text: string): boolean => !Number.isNaN(Number(text));

/** What is wrong with a member number or e-mail address; the first fault counts. */
const findAccountError = (account: string): TranslationKey | undefined => {
  if (!account) return 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD';
  if (account.length > LONGEST_NUMBER && isNumber(account)) {
    return 'NATIVE_NUMBER_ACCOUNT_QV_REWARDS_ERROR';
  }
  if (/\s/.test(account)) return 'TRANSACT_PAX_VALIDATION_SPACES_SIDE';
  if (!ACCOUNT.test(account)) return 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';
  return isNumber(account) || EMAIL.test(account) ? undefined : 'NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR';
};

/** A member number or an e-mail address. */
export const accountNumberSchema =
  (path: string): SchemaTest =>
  (value) => {
    const error = findAccountError(asText(value));
    return error ? { path, message: () => TranslateManager.get(error) } : true;
  };

/** Any text, but not none. */
export const stringRequiredSchema =
  (path: string): SchemaTest =>
  (value) =>
    asText(value) !== '' || {
      path,
      message: () =>
        TranslateManager.get('NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD'),
    };
