import { useState } from 'react';

import { SignUpSite } from '#/components/account/sign-in/SignUpSite';
import { TryAgainOverlay } from '#/components/account/sign-in/TryAgainOverlay';
import TranslateManager from '#/config/TranslateManager';
import type { FormValues } from '#/models/forms/valuePath';
import { UrlsManager } from '#/services/website/UrlsManager';
import type { AppDispatch } from '#/store/asyncActions';

import { createAccount } from './createAccount';
import { RegisterForm, type RegisterFormProps } from './RegisterForm';

export interface RegisterPageProps extends Pick<
  RegisterFormProps,
  'countryContent' | 'creatingAccount' | 'storefront'
> {
  dispatch: AppDispatch;
}

/** Where children become members together with a parent. */
const getMemberSite = (): string => `${UrlsManager.getInstance().getBaseUrl()}/registro`;

/** The form for a new member, or the member site for whoever is too young for it. */
export const RegisterPage = ({ dispatch, ...form }: RegisterPageProps) => {
  const [isOnSite, setIsOnSite] = useState(false);
  const [problem, setProblem] = useState<string>();
  const failure = problem && {
    title: TranslateManager.get('NATIVE_REGISTER_REFUSED'),
    text: problem,
  };

  if (isOnSite) return <SignUpSite uri={getMemberSite()} onBack={() => setIsOnSite(false)} />;
  return (
    <>
      <RegisterForm
        {...form}
        onRegister={async (values: FormValues) => setProblem(await dispatch(createAccount(values)))}
        onShowSite={() => setIsOnSite(true)}
      />
      <TryAgainOverlay failure={failure || undefined} onClose={() => setProblem(undefined)} />
    </>
  );
};
