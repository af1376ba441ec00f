import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';

import type { SignInValues } from './submitSignIn';

interface Handlers {
  onSignIn: (values: SignInValues) => Promise<unknown>;
  onClose: () => void;
}

/** Congratulates whoever has just registered; from there the new member signs in without a form. */
export const useNewMemberWelcome = ({ onSignIn, onClose }: Handlers): void => {
  // Under the registration this page hears late of what happens, and perhaps only of its end.
  const accountNumber = useSelector(
    ({ profile }: RootState) => profile.registeredProfile?.rivididazoID,
  );
  const userName = useSelector(({ profile }: RootState) => profile.savedLogInData.userName);
  const knownNumber = useRef(accountNumber);

  const congratulate = useEffectEvent((newNumber: string) => {
    const values = { accountNumber: newNumber, password: '', remember: false, autoLogin: true };
    void NavigationService.showModal({
      screen: ScreenNames.SUCCESS_ALTIVA_SUBSCRIPTION,
      topBarVisible: false,
      // A screen reader says it; the page has no bar.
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
    congratulate(accountNumber);
  }, [accountNumber]);
};
