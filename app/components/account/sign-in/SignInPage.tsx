import { type ReactNode, useRef, useState } from 'react';
import { Image, type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector, useStore } from 'react-redux';

import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import { now } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';
import { getLoginScreenDeviceSpecificImages } from '#/store/profile/loginImages';

import { isEmailUnverified } from './LoginForm';
import { SignInCard, type SignInCardProps } from './SignInCard';
import { getSignUpUrl, SignUpWebPage } from './SignUpWebPage';
import { useNewMemberWelcome } from './useNewMemberWelcome';

const FIRST_HOUR = 8;
const LAST_HOUR = 21;

const isNight = (): boolean => {
  const hour = now().getHours();
  return hour < FIRST_HOUR || hour > LAST_HOUR;
};

const SkyBackground = ({ hasNotice, children }: { hasNotice: boolean; children: ReactNode }) => {
  const scrollRef = useRef<ScrollView>(null);
  const [skyImages] = useState(getLoginScreenDeviceSpecificImages);
  const { top, bottom } = useSafeAreaInsets();
  return (
    <FormScrollView
      ref={scrollRef}
      // Small phones show the notice below the cards only after scrolling.
      onContentSizeChange={() => hasNotice && scrollRef.current?.scrollToEnd()}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <View aria-hidden style={[styles.sky, { minHeight: MIN_SKY_HEIGHT + top }]}>
        <View style={styles.view}>
          <Image source={isNight() ? skyImages.night : skyImages.day} style={styles.image} />
        </View>
      </View>
      <View style={[styles.cards, { paddingBottom: 24 + bottom }]}>{children}</View>
    </FormScrollView>
  );
};

const NEXT_SCREENS = [ScreenNames.REGISTER, ScreenNames.RECOVER_PASSWORD];

interface Props extends Pick<SignInCardProps, 'onSignIn' | 'onSkip'> {
  onClose: () => void;
}

export const SignInPage = ({ onSignIn, onSkip, onClose }: Props) => {
  usePreloadScreens(NEXT_SCREENS);
  const store = useStore<RootState>();
  const hasNotice = useSelector(({ profile }: RootState) => isEmailUnverified(profile.error));
  useNewMemberWelcome({ onSignIn, onClose });
  const [isSignUpOpen, setIsSignUpOpen] = useState(false);
  const [account, setAccount] = useState('');
  const isSigningIn = () => store.getState().profile.loadingProfile;
  const register = () => {
    if (isSigningIn()) return;
    const passProps = { onSignIn: setAccount };
    void NavigationService.showModal({ screen: ScreenNames.REGISTER, passProps });
  };
  const recoverPassword = (accountNumber: string) => {
    if (isSigningIn()) return;
    const passProps = { accountNumber };
    void NavigationService.showModal({ screen: ScreenNames.RECOVER_PASSWORD, passProps });
  };
  return (
    <SignUpWebPage uri={getSignUpUrl()} isOpen={isSignUpOpen} onBack={() => setIsSignUpOpen(false)}>
      <SkyBackground hasNotice={hasNotice}>
        <SignInCard
          account={account}
          onBecomeMember={DeviceUtils.isIOS ? () => setIsSignUpOpen(true) : register}
          onForgotPassword={recoverPassword}
          onSignIn={onSignIn}
          onSkip={onSkip}
        />
      </SkyBackground>
    </SignUpWebPage>
  );
};

const OVERLAP = metrics.getScaledRoundedValue(32);
const MIN_SKY_HEIGHT = 16;

const IMAGE_HEIGHT = (metrics.width * 844) / 390;
const IMAGE_TOP = (metrics.isLow ? -0.085 : -0.055) * IMAGE_HEIGHT;

const styles = StyleSheet.create({
  content: { flexGrow: 1, backgroundColor: colors.GREY_BACKGROUND },
  sky: { flexGrow: 1 },
  view: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: -OVERLAP,
    overflow: 'hidden',
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
  image: { width: metrics.width, height: IMAGE_HEIGHT, marginTop: IMAGE_TOP },
  cards: { paddingHorizontal: metrics.getScaledRoundedValue(20) },
});
