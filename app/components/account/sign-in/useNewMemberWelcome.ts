import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';

import type { SignInValues } from './submitSignIn';

interface Handlers {
  onSignIn: (values: SignInValues) => Promise<unknown>;
  onClose: () => void;
}

export const useNewMemberWelcome = ({ onSignIn, onClose }: Handlers): void => {
  // This page is covered by the registration, and may render only after the request has ended. So
  // watch its result, not its loading state.
  const accountNumber = useSelector(
    ({ profile }: RootState) => profile.registeredProfile?.rivididazoID,
  );
  const userName = useSelector(({ profile }: RootState) => profile.savedLogInData.userName);
  const knownNumber = useRef(accountNumber);

  const showWelcome = useEffectEvent((newNumber: string) => {
    const accountNumber = toMemberNumber(newNumber);
    const values = { accountNumber, password: '', remember: false, autoLogin: true };
    void NavigationService.showModal({
      screen: ScreenNames.SUCCESS_ALTIVA_SUBSCRIPTION,
      topBarVisible: false,
      // For screen readers: the screen has no top bar.
      title: TranslateManager.get('NATIVE_REGISTRATION_PAGETITLE'),
      passProps: {
        onPressClose: onClose,
        onPressProfileLink: () => onSignIn(values),
        customerName: userName ?? '',
        altivaNumber: newNumber,
      },
    });
  });

  useEffect(() => {
    if (!accountNumber || accountNumber === knownNumber.current) return;
    knownNumber.current = accountNumber;
    showWelcome(accountNumber);
  }, [accountNumber]);
};
