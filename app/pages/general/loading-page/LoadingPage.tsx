import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingIndicator } from '#/components/page/loading-indicator';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { useScreenEvents } from '#/platform/navigation';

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
  const t = useTexts();
  const { componentId, title, nextPage } = props;
  const hasGoneOn = useRef(false);

  useScreenEvents({
    componentDidAppear: () => {
      if (hasGoneOn.current) {
        // The person came back from the step that was pushed over this screen: there is nothing here.
        void NavigationService.dismissModal(componentId);
        return;
      }
      hasGoneOn.current = true;
      nextPage({ props });
      NavigationService.setTitle(componentId, { title: t(title) });
    },
  });

  return (
    <View style={styles.ground}>
      <LoadingIndicator />
    </View>
  );
};

LoadingPage.navigatorOptions = screenBar({ hasCross: true });

export default LoadingPage;

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.WHITE } });
