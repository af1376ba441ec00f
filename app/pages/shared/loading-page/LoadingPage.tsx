import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingIndicator } from '#/components/page/loading-indicator';
import { NavigationService } from '#/config/NavigationService';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { useScreenEvents } from '#/platform/navigation';

interface Props {
  componentId: string;
  /** The key of the title. */
  title?: string;
  /** Goes on with the flow, whose next step loads or saves something before it shows. */
  nextPage?: (screen: { props: Props }) => void;
}

/** Stands in a flow while the step after it gets ready. */
const LoadingPage = (props: Props) => {
  const { componentId, title = '', nextPage } = props;
  const hasGoneOn = useRef(false);

  useScreenEvents(componentId, {
    componentDidAppear: () => {
      if (hasGoneOn.current) {
        // The person came back from the step that was pushed over this screen: there is nothing here.
        void NavigationService.dismissModal(componentId);
        return;
      }
      hasGoneOn.current = true;
      nextPage?.({ props });
      NavigationService.setTitle(componentId, { title: TranslateManager.get(title) });
    },
  });

  return (
    <View style={styles.ground}>
      <LoadingIndicator />
    </View>
  );
};

LoadingPage.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default LoadingPage;

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.WHITE } });
