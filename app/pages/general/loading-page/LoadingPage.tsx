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
      /** Goes on with the flow, whose next step loads or saves something before it shows. */
      nextPage: (screen: { props: StepPropsOf<'LOADING_PAGE'> }) => void;
    };
  }
}

/** Stands in a flow while the step after it gets ready. */
const LoadingPage = (props: StepPropsOf<'LOADING_PAGE'>) => {
  const { componentId, nextPage } = props;
  const hasGoneOn = useRef(false);

  useScreenEvents({
    componentDidAppear: () => {
      if (hasGoneOn.current) {
        // The person came back from the step that was pushed over this screen: there is nothing here.
        void NavigationService.dismissModal(componentId);
        return;
      }
      hasGoneOn.current = true;
      // The next step gets ready once this picture stands, unless somebody has closed it by then.
      void waitForPaint().then(() => Navigation.isOpen(componentId) && nextPage({ props }));
    },
  });

  return (
    <View style={styles.ground}>
      <LoadingIndicator />
    </View>
  );
};

LoadingPage.navigatorButtons = ({ title }: Pick<PropsOf<'LOADING_PAGE'>, 'title'>) => ({
  title: { text: TranslateManager.get(title) },
  rightButtons: [closeNavigationButton],
});

export default LoadingPage;

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.WHITE } });
