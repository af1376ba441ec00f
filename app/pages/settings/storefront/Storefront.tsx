import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { InputSelectRow } from '#/components/form/InputSelectRow';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { showMainRoot } from '#/config/showMainRoot';
import { createTopBar } from '#/config/createTopBar';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { manualActivationProps } from '#/platform/keyboard';
import type { AppDispatch } from '#/store/asyncActions';
import { getAvailableLanguages } from '#/store/content/storefronts';
import { useIsOnline } from '#/store/storeHooks';

import { changeMarket } from './changeMarket';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_STOREFRONT: NoProps;
  }
}

/** A selection returns to the main screen, so that all screens have the new market and language. */
const Storefront = ({ dispatch }: { dispatch: AppDispatch }) => {
  const availableLanguages = useSelector(getAvailableLanguages);
  const isOnline = useIsOnline();
  const [isChanging, setIsChanging] = useState(false);
  useTrackScreenView('settings - language and location');

  const selectMarket = async (entry: (typeof availableLanguages)[number]) => {
    if (!isOnline) {
      void showNoInternetMessage();
      return;
    }
    setIsChanging(true);
    await dispatch(changeMarket(entry));
    await showMainRoot();
  };

  return (
    <Page background="white" padded={false}>
      {isChanging ? (
        <LoadingIndicator />
      ) : (
        <View {...manualActivationProps} role="radiogroup">
          {availableLanguages.map((entry) => (
            <InputSelectRow
              key={entry.key}
              text={entry.text}
              image={entry.image}
              selected={entry.isCurrentLanguage}
              data={entry}
              onPress={selectMarket}
            />
          ))}
        </View>
      )}
    </Page>
  );
};

Storefront.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_STOREFRONT',
  showClose: true,
});

export default Storefront;
