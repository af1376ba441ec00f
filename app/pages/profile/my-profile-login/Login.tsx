import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { setUserProperties } from '#/analytics/setUserProperties';
import { promptForConsents, showConsentsAsRoot } from '#/components/account/sign-in/consents';
import { SignInPage } from '#/components/account/sign-in/SignInPage';
import {
  signInSources,
  type SignInValues,
  submitSignIn,
} from '#/components/account/sign-in/submitSignIn';
import { showMainRoot } from '#/config/showMainRoot';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { TabIndex } from '#/config/tabs';
import { colors } from '#/config/theme';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_LOGIN: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
}

const showProfileTab = () => void showMainRoot(TabIndex.PROFILE);

const Login = ({ componentId, dispatch }: Props) => {
  const isSignedIn = useSelector(checkIsSignedIn);
  /** True while this screen signs the member in. `signIn` then decides what comes next. */
  const isSubmitting = useRef(false);

  const showProfile = () =>
    void NavigationService.resetTo(componentId, { screen: ScreenNames.MY_PROFILE });

  useEffect(() => {
    void setUserProperties();
  }, []);

  const handleSignedIn = useEffectEvent(() => {
    // While another screen covers this one, the effect runs late, and new tabs may have replaced
    // these.
    if (!isSubmitting.current && Navigation.isOpen(componentId)) showProfile();
  });
  useEffect(() => {
    if (isSignedIn) handleSignedIn();
  }, [isSignedIn]);

  const signIn = async (values: SignInValues) => {
    isSubmitting.current = true;
    await dispatch(
      submitSignIn(values, signInSources.profileTab, {
        onConsentsRequired: () => {
          // If the user has left this screen during the sign-in, open the consents as a modal once
          // they are back on a tab. `showConsentsAsRoot` would replace the screen that they are on.
          if (values.autoLogin || Navigation.isVisible(componentId)) showConsentsAsRoot();
          else {
            showProfile();
            void dispatch(promptForConsents());
          }
        },
        onSignedIn: () => {
          // If a new member has left the welcome page before the response, the tabs were already
          // replaced.
          if (!values.autoLogin) showProfile();
          else if (Navigation.isOpen(componentId)) showProfileTab();
        },
      }),
    );
    isSubmitting.current = false;
  };

  return <SignInPage onSignIn={signIn} onClose={showProfileTab} />;
};

Login.navigatorStyle = { navBarHidden: true, statusBarColor: colors.TRANSPARENT };

export default Login;
