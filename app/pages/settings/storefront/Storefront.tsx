import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { showNoInternetMessage } from '#/components/controls/button-general';
import InputSelectRow from '#/components/form/input-select-row';
import { LoadingIndicator } from '#/components/page/loading-indicator';
import { useVisitReport } from '#/components/page/visit-report/useVisitReport';
import { showMainRoot } from '#/config/mainRoot';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { choosesByPress } from '#/platform/keyboard';
import type { AppDispatch } from '#/store/asyncActions';
import type { AvailableLanguage } from '#/store/storefronts';

import { changeMarket } from './changeMarket';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_STOREFRONT: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  availableLanguages: readonly AvailableLanguage[];
  isConnected: boolean;
}

/** In which market and language the app speaks. A choice starts it anew, so that all of it follows. */
const Storefront = ({ componentId, dispatch, availableLanguages, isConnected }: Props) => {
  const [isChanging, setIsChanging] = useState(false);
  useVisitReport({
    screenName: 'settings - language and location',
    componentId,
    dispatch,
  });

  const choose = async (entry: AvailableLanguage) => {
    if (!isConnected) {
      void showNoInternetMessage();
      return;
    }
    setIsChanging(true);
    await dispatch(changeMarket(entry));
    await showMainRoot();
  };

  if (isChanging) return <LoadingIndicator />;
  return (
    <ScrollView {...choosesByPress} role="radiogroup" style={styles.list}>
      {availableLanguages.map((entry) => (
        <InputSelectRow
          key={entry.key}
          text={entry.text}
          image={entry.image}
          selected={entry.isCurrentLanguage}
          data={entry}
          onPress={choose}
        />
      ))}
    </ScrollView>
  );
};

Storefront.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_PAGETITLE_SETTINGS_STOREFRONT');
  },
};
Storefront.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default Storefront;

const styles = StyleSheet.create({
  list: {
    flex: 1,
    borderTopWidth: 1,
    borderTopColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
});
