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

/** How long the screen takes to clear, in milliseconds. */
const EXIT_DURATION_MS = 400;

/** Leaves for the privacy policy and, beneath it, the onboarding where there is one. */
export const useExitToPrivacyPolicy = ({
  componentId,
  dispatch,
  hasNewPrivacyPolicy = true,
  onComplete,
}: Props) => {
  const [isLeaving, setIsLeaving] = useState(false);
  const store = useStore<RootState>();
  const hasOnboarding = () => store.getState().banner.promos.length > 0;

  // Back from the privacy policy leads here again, and the choice must be there. Who has accepted it only passes.
  useScreenEvents({
    componentDidAppear: () => checkNewPrivacyPolicy(store.getState()) && setIsLeaving(false),
  });

  const openNext = async () => {
    let isGoingOn = false;
    const goOn = () => {
      if (isGoingOn) return;
      isGoingOn = true;
      if (!hasOnboarding()) return onComplete?.();
      void NavigationService.resetTo(componentId, {
        screen: ScreenNames.ONBOARDING_START,
        passProps: { onComplete: (page?: string) => onComplete?.(page) },
      });
    };
    if (!hasNewPrivacyPolicy) return goOn();
    await NavigationService.showModal({
      screen: ScreenNames.PRIVACY_POLICY,
      topBarVisible: false,
      // The onboarding's banners may have come while the notice was being read.
      passProps: { isModal: true, onComplete: goOn },
    });
    // It is drawn beneath the notice once that stands.
    await waitForIdle();
    if (hasOnboarding()) goOn();
  };

  const leave = useStableCallback(() => {
    // The position may settle the choice after a person has.
    if (isLeaving) return;
    setIsLeaving(true);
    // Who ends the app from now on goes on with the notice, or with the welcome.
    dispatch(setStartsForFirstTime());
    const time = getAnimationDuration(EXIT_DURATION_MS);
    // Without motion there is nothing to see before the next screen.
    if (time === 0) void openNext();
    else setTimeout(() => void openNext(), time);
  });
  return { isLeaving, leave };
};
