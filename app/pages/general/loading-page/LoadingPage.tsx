import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { waitForPaint } from '#/platform/idle';
import { Navigation, useScreenEvents } from '#/platform/navigation';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    LOADING_PAGE: StepProps & {
      title: TranslationKey;
      /** Continues the flow with a step that loads or saves something before it opens. */
      nextPage: (screen: { props: StepPropsOf<'LOADING_PAGE'> }) => void;
    };
  }
}

const LoadingPage = (props: StepPropsOf<'LOADING_PAGE'>) => {
  const { componentId, nextPage } = props;
  const hasContinued = useRef(false);

  useScreenEvents({
    componentDidAppear: () => {
      if (hasContinued.current) {
        // The user has come back from the next step, so this empty screen closes.
        void NavigationService.dismissModal(componentId);
        return;
      }
      hasContinued.current = true;
      // The next step starts once the spinner is painted, unless the user has closed this screen.
      void waitForPaint().then(() => Navigation.isOpen(componentId) && nextPage({ props }));
    },
  });

  return (
    <View style={styles.background}>
      <LoadingIndicator />
    </View>
  );
};

LoadingPage.navigatorButtons = ({ title }: Pick<PropsOf<'LOADING_PAGE'>, 'title'>) => ({
  title: { text: TranslateManager.get(title) },
  rightButtons: [closeNavigationButton],
});

export default LoadingPage;

const styles = StyleSheet.create({ background: { flex: 1, backgroundColor: colors.WHITE } });
