import { useEffect, useRef } from 'react';

import { goToNativePageOrWebview } from '#/components/content/goToNativePageOrWebview';
import { promptForConsents, showConsentsAsRoot } from '#/components/account/sign-in/consents';
import { SignInPage } from '#/components/account/sign-in/SignInPage';
import {
  signInSources,
  type SignInValues,
  submitSignIn,
} from '#/components/account/sign-in/submitSignIn';
import { PageComponent } from '#/components/page/PageComponent';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import { setAsGuest } from '#/store/appActions';
import type { AppDispatch } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    WELCOME_LOGIN: {
      goToPage?: string;
      onComplete: () => void;
    };
  }
}

interface Props extends PropsOf<'WELCOME_LOGIN'> {
  language: string;
  storefront: string;
  dispatch: AppDispatch;
}

const Content = ({ dispatch, goToPage, language, storefront, onComplete }: Props) => {
  const hasEntered = useRef(false);
  /**
   * From now on, the app starts without this screen, even after a sign-out. Runs once: the user may
   * have skipped a slow sign-in before it ends.
   */
  const completeWelcome = (): void => {
    if (hasEntered.current) return;
    hasEntered.current = true;
    dispatch(setAsGuest(true));
    // The user may close the app at once, and must not be asked again.
    void flushPersistedState();
    onComplete();
  };

  const openRequestedPage = (page: string): void => {
    if (hasEntered.current) return;
    const home = Navigation.events().registerComponentDidAppearListener(
      ({ componentId, componentName }) => {
        if (componentName !== ScreenNames.HOME) return;
        home.remove();
        goToNativePageOrWebview({ str: page, componentId, language, storefront });
      },
    );
    completeWelcome();
  };

  const begin = useEffectEvent(() => {
    if (goToPage) openRequestedPage(goToPage);
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.LOGIN }));
  });
  useEffect(() => begin(), []);

  const signIn = (values: SignInValues): Promise<unknown> =>
    dispatch(
      submitSignIn(values, signInSources.welcome, {
        onConsentsRequired: () =>
          hasEntered.current ? void dispatch(promptForConsents()) : showConsentsAsRoot(),
        // After a registration, the welcome page leads to the profile.
        onSignedIn: values.autoLogin ? () => openRequestedPage('NATIVE_PROFILE') : completeWelcome,
      }),
    );

  if (goToPage) return null;
  return <SignInPage onSignIn={signIn} onSkip={completeWelcome} onClose={completeWelcome} />;
};

export default class WelcomeLogin extends PageComponent<Props> {
  static navigatorStyle = { navBarHidden: true, statusBarColor: colors.TRANSPARENT };

  pageName = 'welcomeLogin';
  Content = Content;
}
