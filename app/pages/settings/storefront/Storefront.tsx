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
import { getAvailableLanguages } from '#/store/storefronts';
import { useIsOnline } from '#/store/storeHooks';

import { changeMarket } from './changeMarket';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_STOREFRONT: NoProps;
  }
}

/** In which market and language the app speaks. A choice starts it anew, so that all of it follows. */
const Storefront = ({ dispatch }: { dispatch: AppDispatch }) => {
  const availableLanguages = useSelector(getAvailableLanguages);
  const isOnline = useIsOnline();
  const [isChanging, setIsChanging] = useState(false);
  useTrackScreenView('settings - language and location');

  const choose = async (entry: (typeof availableLanguages)[number]) => {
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
              onPress={choose}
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
