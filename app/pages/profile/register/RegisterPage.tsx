import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { SignUpWebPage } from '#/components/account/sign-in/SignUpWebPage';
import { type ErrorMessage, TryAgainOverlay } from '#/components/account/sign-in/TryAgainOverlay';
import { PICKER_SCREENS } from '#/components/form/openPicker';
import { asText } from '#/components/form/validation/fieldValidator';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { AppConfig, URLNames, VariableNames } from '#/config/appConfig';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { FormValues } from '#/models/forms/valuePath';
import { Navigation } from '#/platform/navigation';
import { withQuery } from '#/services/http';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { createAccount } from './createAccount';
import { RegisterForm } from './RegisterForm';

interface Props extends PropsOf<'REGISTER'> {
  dispatch: AppDispatch;
  storefront: string;
}

const getUnderageSignUpUrl = (): string =>
  withQuery(`${AppConfig.getURL(URLNames.MEMBER_SITE_URL)}/registro`, {
    _ga: AppConfig.getVariable(VariableNames.SIGN_UP_GA),
    language: TranslateManager.getInstance().getLanguage(),
  });

export const RegisterPage = ({ componentId, dispatch, storefront, onSignIn }: Props) => {
  usePreloadScreens(PICKER_SCREENS);
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  const creatingAccount = useSelector(({ profile }: RootState) => profile.creatingAccount);
  useEffect(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.VISTA_REGISTRO }));
  }, [dispatch]);
  const [isOnSite, setIsOnSite] = useState(false);
  const [shownFailure, setShownFailure] = useState<ErrorMessage>();
  const email = useRef('');
  const register = async (values: FormValues) => {
    email.current = asText(values.email);
    const failure = await dispatch(createAccount(values));
    if (Navigation.isOpen(componentId)) setShownFailure(failure);
    else if (failure) void showMessage(failure.title, failure.text);
  };

  const signIn = () => {
    onSignIn?.(email.current);
    return NavigationService.dismissModal(componentId);
  };

  return (
    <SignUpWebPage uri={getUnderageSignUpUrl()} isOpen={isOnSite} onBack={() => setIsOnSite(false)}>
      <RegisterForm
        {...{ countryContent, creatingAccount, storefront }}
        onRegister={register}
        onShowSite={() => setIsOnSite(true)}
      />
      <TryAgainOverlay
        failure={shownFailure}
        onClose={() => setShownFailure(undefined)}
        onSignIn={signIn}
      />
    </SignUpWebPage>
  );
};
