import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useTranslations } from '#/components/text';
import { DeviceUtils } from '#/config/DeviceUtils';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { formatVisitDuration } from '#/config/formatVisitDuration';
import { getDeviceTime } from '#/platform/clock';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { setSeenTutorial } from '#/store/appActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import IntroVideo from './IntroVideo';
import SkipButton from './SkipButton';
import TutorialSlides from './TutorialSlides';
import { type TutorialPage, tutorialPages } from './tutorialPages';
import { useIsVideoPaused } from './useIsVideoPaused';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    TUTORIAL_START: {
      pages?: readonly TutorialPage[];
      onComplete?: () => void;
    };
  }
}

interface Props extends PropsOf<'TUTORIAL_START'> {
  dispatch: AppDispatch;
}

/** Opening this screen counts as having seen the tutorial. */
const TutorialStart = ({ pages = tutorialPages, onComplete, dispatch }: Props) => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  const [enteredAt] = useState(() => getDeviceTime());
  const [currentIndex, setCurrentIndex] = useState(0);
  const [isVideoHidden, setIsVideoHidden] = useState(onComplete === undefined);
  // The video waits until the user has accepted the privacy notice.
  const isAwaitingConsent = useSelector(({ kx }: RootState) => kx.user.tutorialVideoPaused);
  const isPaused = useIsVideoPaused(true);

  const trackStart = useEffectEvent(() => {
    dispatch(setSeenTutorial(true));
    dispatch(TrackingActions.trackEventStartTour());
  });
  useEffect(() => trackStart(), []);

  const showSlides = () => {
    setIsVideoHidden(true);
    const time = formatVisitDuration(getDeviceTime() - enteredAt);
    dispatch(TrackingActions.trackEventScreenViews({ screenName: 'initialVideo', time }));
  };
  const finish = () => {
    if (!onComplete) return;
    onComplete();
    dispatch(TrackingActions.trackEventSkipTour());
  };

  if (!isVideoHidden) {
    return (
      <View style={styles.screen}>
        <IntroVideo isPaused={isAwaitingConsent || isPaused} onEnd={showSlides} />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <TutorialSlides
        pages={pages}
        currentIndex={currentIndex}
        onPageChange={setCurrentIndex}
        lastSlideFooter={
          <ButtonGeneral
            color="QV_MEDIUM_BLUE"
            size="big"
            wrapText
            style={styles.end}
            onPress={finish}
          >
            {t('NATIVE_ONBOARDING_BUTTON_CONTINUE')}
          </ButtonGeneral>
        }
      />
      <SkipButton isFaded={currentIndex === pages.length - 1} top={8 + top} onPress={finish} />
    </View>
  );
};

TutorialStart.displayName = 'Tutorial';
TutorialStart.navigatorStyle = {
  navBarHidden: true,
  drawUnderNavBar: true,
  navBarTransparent: true,
  statusBarColor: DeviceUtils.isAndroid ? '#000000' : colors.TRANSPARENT,
};

export default TutorialStart;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.QV_BRAND_BLUE },
  end: { alignSelf: 'center', minWidth: 220, marginVertical: 12 },
});
