import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { useTranslations } from '#/components/text';
import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import IntroVideo from './IntroVideo';
import TutorialSlides from './TutorialSlides';
import { type TutorialPage, tutorialPages } from './tutorialPages';
import { useIsVideoPaused } from './useIsVideoPaused';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    TUTORIAL: { pages?: readonly TutorialPage[] };
  }
}

interface Props extends PropsOf<'TUTORIAL'> {
  dispatch: AppDispatch;
}

const Tutorial = ({ componentId, pages = tutorialPages, dispatch }: Props) => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  const [currentIndex, setCurrentIndex] = useState(0);
  const [isVideoHidden, setIsVideoHidden] = useState(false);
  // The video waits until the user has accepted the privacy notice.
  const isAwaitingConsent = useSelector(({ kx }: RootState) => kx.user.tutorialVideoPaused);
  const isPaused = useIsVideoPaused(false);
  useEffect(() => {
    dispatch(TrackingActions.trackEventStartTour());
  }, [dispatch]);

  return (
    <View style={styles.screen}>
      {isVideoHidden ? (
        <TutorialSlides pages={pages} currentIndex={currentIndex} onPageChange={setCurrentIndex} />
      ) : (
        <IntroVideo isPaused={isAwaitingConsent || isPaused} onEnd={() => setIsVideoHidden(true)} />
      )}
      <ButtonIcon
        icon="CROSS"
        fontSize={20}
        touchablePadding={12}
        accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
        style={[styles.cross, { top: 8 + top }]}
        onPress={() => NavigationService.dismissModal(componentId)}
      />
    </View>
  );
};

const title = {
  get title() {
    return TranslateManager.get('NATIVE_PAGETITLE_SETTINGS_TUTORIAL');
  },
};

Tutorial.navigatorOptions = title;
Tutorial.navigatorButtons = { rightButtons: [closeNavigationButton] };
Tutorial.navigatorStyle = {
  navBarHidden: true,
  drawUnderNavBar: true,
  navBarTransparent: true,
  statusBarColor: DeviceUtils.isAndroid ? '#000000' : colors.TRANSPARENT,
};

export default Tutorial;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.QV_BRAND_BLUE },
  cross: { position: 'absolute', right: 8 },
});
