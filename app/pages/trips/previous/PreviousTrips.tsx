import { useEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { useStableCallback } from '#/components/form/useStableCallback';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { useTexts } from '#/components/text';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch } from '#/store/asyncActions';
import { forgetTrip, removeTripFromProfile } from '#/store/trips/tripActions';
import { usePreviousTrips } from '#/store/trips/tripHooks';

import { PreviousTrip } from './PreviousTrip';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PREVIOUS_TRIPS: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
}

const Content = ({ componentId, dispatch }: Props) => {
  const t = useTexts();
  const trips = usePreviousTrips();
  useDestinationPictures(trips.map((pnr) => pnr.getDestinationAirportCode()));
  const title = `${t('NATIVE_PREVIOUS_TRIPS')} (${trips.length})`;
  useEffect(() => NavigationService.setTitle(componentId, { title }), [componentId, title]);

  const remove = useStableCallback((pnr: PNRUIModel) => {
    const { pnrCode } = pnr;
    const isLast = trips.length === 1;
    return NavigationService.showModal({
      screen: ScreenNames.OVERLAY_ALERT,
      passProps: {
        pnr,
        onPressRemove: () => {
          void dispatch(removeTripFromProfile({ pnrCode }));
          dispatch(forgetTrip({ pnrCode }));
          if (isLast) void NavigationService.dismissAllModals();
        },
      },
    });
  });

  return (
    <Page padded={false} scrolls={false}>
      <FlatList
        contentContainerStyle={styles.list}
        data={trips}
        keyExtractor={({ pnrCode }) => pnrCode}
        renderItem={({ item }) => <PreviousTrip pnr={item} onRemove={remove} />}
      />
    </Page>
  );
};

/** The screen PREVIOUS_TRIPS: the trips that are over, the latest first. */
export default class PreviousTrips extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PREVIOUS_TRIPS') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  pageName = 'previousTrips';
  Content = Content;
}

const styles = StyleSheet.create({ list: { gap: 12, padding: 16 } });
