import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import type { RootState } from '#/store/asyncActions';

import type { SignInValues } from './submitSignIn';

interface Handlers {
  onSignIn: (values: SignInValues) => Promise<unknown>;
  onClose: () => void;
}

/** Congratulates whoever has just registered; from there the new member signs in without a form. */
export const useNewMember = ({ onSignIn, onClose }: Handlers): void => {
  const creatingAccount = useSelector(({ profile }: RootState) => profile.creatingAccount);
  const accountNumber = useSelector(
    ({ profile }: RootState) => profile.savedLogInData.accountNumber,
  );
  const userName = useSelector(({ profile }: RootState) => profile.savedLogInData.userName);
  const wasCreating = useRef(creatingAccount);
  const formerNumber = useRef(accountNumber);

  const congratulate = useEffectEvent(() => {
    if (!accountNumber || accountNumber === formerNumber.current) return;
    const values = { accountNumber, password: '', remember: false, autoLogin: true };
    void NavigationService.showModal({
      screen: ScreenNames.SUCCESS_ALTIVA_SUBSCRIPTION,
      topBarVisible: false,
      // A screen reader says it; the page has no bar.
      title: TranslateManager.get('NATIVE_REGISTRATION_PAGETITLE'),
      passProps: {
        onPressClose: onClose,
        onPressProfileLink: () => onSignIn(values),
        customerName: userName ?? '',
        altivaNumber: accountNumber,
      },
    });
  });

  // The new number is saved while the registration still runs, so the former one is that of its start.
  const noteStart = useEffectEvent(() => {
    formerNumber.current = accountNumber;
  });

  useEffect(() => {
    if (creatingAccount) noteStart();
    else if (wasCreating.current) congratulate();
    wasCreating.current = creatingAccount;
  }, [creatingAccount]);
};
