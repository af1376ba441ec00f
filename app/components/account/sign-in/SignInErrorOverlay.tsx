import { useDispatch, useSelector } from 'react-redux';

import { errorText } from '#/components/form/validation/signInErrorText';
import TranslateManager from '#/config/TranslateManager';
import type { ProfileError } from '#/reducers/profileState';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { clearLogInError } from '#/store/profile/profileActions';

import { isEmailUnverified } from './LoginForm';
import { TryAgainOverlay } from './TryAgainOverlay';

/** With this code, the server's own message says why the account is closed. */
const CODE_WITH_SERVER_MESSAGE = '15340701';

/** An `Error` without a code is a failure, too: the server could not be reached. */
const isEmpty = (error: ProfileError): boolean =>
  !(error instanceof Error) && Object.keys(error).length === 0;

const toErrorMessage = (error: ProfileError) => {
  if (isEmailUnverified(error) || isEmpty(error)) return undefined;
  const code = String(error.code ?? '');
  const { title, message } = errorText(code);
  return {
    title: TranslateManager.get(title),
    text:
      code === CODE_WITH_SERVER_MESSAGE && error.msg ? error.msg : TranslateManager.get(message),
  };
};

export const SignInErrorOverlay = () => {
  const dispatch = useDispatch<AppDispatch>();
  const error = useSelector(({ profile }: RootState) => profile.error);
  return (
    <TryAgainOverlay failure={toErrorMessage(error)} onClose={() => dispatch(clearLogInError())} />
  );
};
