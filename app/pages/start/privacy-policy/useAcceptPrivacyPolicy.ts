import { useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import { setPrivacyPolicyVersion, startTutorialVideo } from '#/store/appActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';

export interface AcceptPrivacyPolicyProps extends PropsOf<'PRIVACY_POLICY'> {
  dispatch: AppDispatch;
}

export const useAcceptPrivacyPolicy = ({
  componentId,
  dispatch,
  isModal = false,
  tabBasedAppStarted = false,
  onComplete = () => {},
  setPrivacyPolicyModal = () => {},
}: AcceptPrivacyPolicyProps) => {
  const hasOnboarding = useSelector(({ banner }: RootState) => banner.promos.length > 0);
  const hasSeenTutorial = useSelector(({ kx }: RootState) => kx.user.hasSeenTutorial);

  const close = async () => {
    await NavigationService.dismissModal(componentId);
    onComplete();
  };

  return (): unknown => {
    // Comes first, because the start checks the accepted version when it continues.
    dispatch(setPrivacyPolicyVersion(TranslateManager.get('NATIVE_PRIVACY_POLICY_VERSION')));
    dispatch(startTutorialVideo());
    if (tabBasedAppStarted) {
      setPrivacyPolicyModal();
      return close();
    }
    if (isModal) return close();
    if (hasSeenTutorial || !hasOnboarding) return onComplete();
    return NavigationService.resetTo(componentId, {
      screen: ScreenNames.ONBOARDING_START,
      passProps: { onComplete: (page = '') => onComplete(page) },
    });
  };
};
