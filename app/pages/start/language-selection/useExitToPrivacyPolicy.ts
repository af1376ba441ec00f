import { useState } from 'react';
import { useStore } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import { getAnimationDuration } from '#/components/page/motion';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { waitForIdle } from '#/platform/idle';
import { useScreenEvents } from '#/platform/navigation';
import { setStartsForFirstTime } from '#/store/appActions';
import { checkNewPrivacyPolicy } from '#/store/appSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';

interface Props extends PropsOf<'LANGUAGE_SELECTION'> {
  dispatch: AppDispatch;
}

const EXIT_DURATION_MS = 400;

/** Opens the privacy policy and, behind it, the onboarding if there is one. */
export const useExitToPrivacyPolicy = ({
  componentId,
  dispatch,
  hasNewPrivacyPolicy = true,
  onComplete,
}: Props) => {
  const [isLeaving, setIsLeaving] = useState(false);
  const store = useStore<RootState>();
  const hasOnboarding = () => store.getState().banner.promos.length > 0;

  // If the user returns from the privacy policy, the selection must be visible again. Once the
  // policy is accepted, this screen appears only for a moment.
  useScreenEvents({
    componentDidAppear: () => checkNewPrivacyPolicy(store.getState()) && setIsLeaving(false),
  });

  const openNext = async () => {
    let hasContinued = false;
    const continueStart = () => {
      if (hasContinued) return;
      hasContinued = true;
      if (!hasOnboarding()) return onComplete?.();
      void NavigationService.resetTo(componentId, {
        screen: ScreenNames.ONBOARDING_START,
        passProps: { onComplete: (page?: string) => onComplete?.(page) },
      });
    };
    if (!hasNewPrivacyPolicy) return continueStart();
    await NavigationService.showModal({
      screen: ScreenNames.PRIVACY_POLICY,
      topBarVisible: false,
      // The banners of the onboarding may arrive while the user reads the notice.
      passProps: { isModal: true, onComplete: continueStart },
    });
    // Renders the onboarding behind the notice once that is open.
    await waitForIdle();
    if (hasOnboarding()) continueStart();
  };

  const leave = useStableCallback(() => {
    // The position may be found after the user has pressed the button.
    if (isLeaving) return;
    setIsLeaving(true);
    // If the app ends from now on, the next start continues with the notice or with the welcome
    // screen.
    dispatch(setStartsForFirstTime());
    const duration = getAnimationDuration(EXIT_DURATION_MS);
    if (duration === 0) void openNext();
    else setTimeout(() => void openNext(), duration);
  });
  return { isLeaving, leave };
};
