import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { setHasFinishedWalletOnboarding } from '#/store/profile/profileActions';

import { OnboardingBubblePrompt } from '../shared/OnboardingBubblePrompt';

const HEART_CENTER_X = 29;

export const FavoriteHint = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isDismissed = useSelector(({ profile }: RootState) => profile.hasFinishedWalletOnboarding);
  const close = () => dispatch(setHasFinishedWalletOnboarding());
  if (isDismissed) return null;
  return (
    <OnboardingBubblePrompt
      title={t('NATIVE_MY_PROFILE_ONBOARDING_WALLET_STEP_TITLE')}
      content={t('NATIVE_MY_PROFILE_ONBOARDING_WALLET_STEP_CONTENT')}
      totalSteps={1}
      style={styles.below}
      pointerOffset={HEART_CENTER_X}
      onClosePress={close}
      onFinishPress={close}
    />
  );
};

const styles = StyleSheet.create({
  below: { position: 'absolute', top: '100%', left: 0, right: 0 },
});
