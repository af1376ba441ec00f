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
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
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

/** The sign-in on the profile tab. The member's profile takes its place once there is one. */
const Login = ({ componentId, dispatch }: Props) => {
  const isSignedIn = useSelector(checkIsSignedIn);
  /** The sign-in below decides by itself what comes next. */
  const isSubmitting = useRef(false);

  const showProfile = () =>
    void NavigationService.resetTo(componentId, { screen: ScreenNames.MY_PROFILE });

  useEffect(() => {
    void setUserProperties();
    const subscription = Navigation.events().registerBottomTabPressedListener(({ tabIndex }) => {
      if (tabIndex !== TabIndex.PROFILE) return;
      void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.VISTA_LOGIN }));
    });
    return () => subscription.remove();
  }, [dispatch]);

  const greet = useEffectEvent(() => {
    // Under another screen this comes late: new tabs may have taken the place of these.
    if (!isSubmitting.current && Navigation.isOpen(componentId)) showProfile();
  });
  useEffect(() => {
    if (isSignedIn) greet();
  }, [isSignedIn]);

  const signIn = async (values: SignInValues) => {
    isSubmitting.current = true;
    await dispatch(
      submitSignIn(values, signInSources.profileTab, {
        onConsentsRequired: () => {
          // Whoever has not waited here is busy elsewhere, and goes on there.
          if (values.autoLogin || Navigation.isVisible(componentId)) showConsentsAsRoot();
          else {
            showProfile();
            void dispatch(promptForConsents());
          }
        },
        onSignedIn: () => {
          // Whoever has left the congratulations before the answer has new tabs by now.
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
