import { useDispatch, useSelector } from 'react-redux';

import { errorText } from '#/components/form/validation/signInErrorText';
import TranslateManager from '#/config/TranslateManager';
import type { ProfileError } from '#/reducers/profileState';
import { clearLogInError } from '#/store/api/profileActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { isEmailUnverified } from './LoginForm';
import { TryAgainOverlay } from './TryAgainOverlay';

/** With this code the airline explains in its own words why the account is closed to its member. */
const CODE_WITH_SERVER_MESSAGE = '15340701';

/** A failure without a code is one too: the airline could not be reached. */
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

/** Tells on whichever page is in view why a sign-in has failed. */
export const SignInErrorOverlay = () => {
  const dispatch = useDispatch<AppDispatch>();
  const error = useSelector(({ profile }: RootState) => profile.error);
  return (
    <TryAgainOverlay failure={toErrorMessage(error)} onClose={() => dispatch(clearLogInError())} />
  );
};
