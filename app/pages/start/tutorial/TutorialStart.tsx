import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useTexts } from '#/components/text';
import { DeviceUtils } from '#/config/DeviceUtils';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { formatVisit } from '#/config/visitTime';
import { now } from '#/platform/clock';

import IntroVideo from './IntroVideo';
import SkipButton from './SkipButton';
import Slides from './Slides';
import { type TutorialPage, tutorialPages } from './tutorialPages';
import { useVideoStart } from './useVideoStart';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    TUTORIAL_START: {
      pages?: readonly TutorialPage[];
      /** Without it there is no film, and skip and continue do nothing. */
      onComplete?: () => void;
    };
  }
}

interface Props extends PropsOf<'TUTORIAL_START'> {
  /** The film waits until the privacy notice has been accepted. */
  tutorialVideoPaused: boolean;
  setSeenTutorial: (hasSeen: boolean) => unknown;
  trackEventStartTour: () => unknown;
  trackEventSkipTour: () => unknown;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The tutorial of a first start. Whoever has opened it counts as having seen it. */
const TutorialStart = ({
  pages = tutorialPages,
  onComplete,
  tutorialVideoPaused,
  setSeenTutorial,
  trackEventStartTour,
  trackEventSkipTour,
  trackEventScreenViews,
}: Props) => {
  const t = useTexts();
  const { top } = useSafeAreaInsets();
  const [enteredAt] = useState(() => now().getTime());
  const [currentIndex, setCurrentIndex] = useState(0);
  const [isVideoHidden, setIsVideoHidden] = useState(onComplete === undefined);
  const isPaused = useVideoStart(true);

  const begin = useEffectEvent(() => {
    setSeenTutorial(true);
    trackEventStartTour();
  });
  useEffect(() => begin(), []);

  const showSlides = () => {
    setIsVideoHidden(true);
    const time = formatVisit(now().getTime() - enteredAt);
    trackEventScreenViews({ screenName: 'initialVideo', time });
  };
  const finish = () => {
    if (!onComplete) return;
    onComplete();
    trackEventSkipTour();
  };

  if (!isVideoHidden) {
    return (
      <View style={styles.screen}>
        <IntroVideo isPaused={tutorialVideoPaused || isPaused} onEnd={showSlides} />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <Slides
        pages={pages}
        currentIndex={currentIndex}
        onPage={setCurrentIndex}
        ending={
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
  navBarTranslucent: DeviceUtils.isIOS,
  statusBarColor: DeviceUtils.isAndroid ? '#000000' : colors.TRANSPARENT,
};

export default TutorialStart;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.QV_BRAND_BLUE },
  end: { alignSelf: 'center', minWidth: 220, marginVertical: 12 },
});
