import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { AppDispatch } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { signOut } from '#/store/signOut';

/** The way out of an account. The sign-in takes the place of its page once nobody is signed in. */
export const SignOutButton = ({ componentId }: { componentId: string }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const isSignedIn = useSelector(checkIsSignedIn);
  useEffect(() => {
    if (!isSignedIn) void NavigationService.resetTo(componentId, { screen: ScreenNames.PROFILE });
  }, [isSignedIn, componentId]);
  return (
    <ButtonGeneral
      size="big"
      type="outline"
      color="QV_LIGHT_BLUE"
      requireInternet
      onPress={() => void dispatch(signOut())}
    >
      {t('NATIVE_MY_PROFILE_SIGN_OUT')}
    </ButtonGeneral>
  );
};
