import type { TranslationKey } from '#/config/texts/translationKeys';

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
const anyOther: ErrorText = {
  title: 'NATIVE_LOGIN_ERROR_TITLE',
  message: 'NATIVE_LOGIN_ERROR_MESSAGE',
};

const textsByCode: Readonly<Record<string, ErrorText | undefined>> = {
  25530702: incorrectUser,
  25530706: incorrectUser,
  21530701: incorrectUser,
  23530701: incorrectUser,
  500010: incorrectPassword,
  500999: incorrectPassword,
  27531301: expiredSession,
  27531201: expiredSession,
};

/** The title and message for a failed sign-in or profile request, by the failure's code. */
export const errorText = (code?: string | null): ErrorText => textsByCode[code ?? ''] ?? anyOther;
