import type { TranslationKey } from '#/config/texts/translationKeys';
import { SESSION_EXPIRED_CODES } from '#/services/memberSession';
import { UNKNOWN_MEMBER_CODES, WRONG_PASSWORD_CODES } from '#/services/signInErrorCodes';

interface ErrorText {
  title: TranslationKey;
  message: TranslationKey;
}

const incorrectUser: ErrorText = {
  title: 'NATIVE_LOGIN_ERROR_TITLE_INCORRECT_USER',
  message: 'NATIVE_LOGIN_ERROR_MESSAGE_INCORRECT_USER',
};
const incorrectPassword: ErrorText = {
  title: 'NATIVE_LOGIN_ERROR_TITLE_INCORRECT_PASSWORD',
  message: 'NATIVE_LOGIN_ERROR_MESSAGE_INCORRECT_PASSWORD',
};
const expiredSession: ErrorText = {
  title: 'NATIVE_BOOKING_MODAL_EXPIRED_SESSION_TITLE',
  message: 'NATIVE_BOOKING_MODAL_EXPIRED_SESSION_BODY',
};
const genericError: ErrorText = {
  title: 'NATIVE_LOGIN_ERROR_TITLE',
  message: 'NATIVE_LOGIN_ERROR_MESSAGE',
};

export const errorText = (code?: string | null): ErrorText => {
  if (!code) return genericError;
  if (UNKNOWN_MEMBER_CODES.includes(code)) return incorrectUser;
  if (WRONG_PASSWORD_CODES.includes(code)) return incorrectPassword;
  return SESSION_EXPIRED_CODES.includes(code) ? expiredSession : genericError;
};
