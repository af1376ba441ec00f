import { useCallback, useEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { PageMessage } from '#/components/page/PageMessage';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { useTranslations } from '#/components/text';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { showBookingTab } from '#/config/showBookingTab';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ListCell } from '#/platform/list-cell';
import type { AppDispatch } from '#/store/asyncActions';
import { usePreviousTrips } from '#/store/trips/tripHooks';

import { confirmPreviousTripRemoval } from '../shared/removeTrip';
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
  const t = useTranslations();
  const trips = usePreviousTrips();
  const bottomPadding = useBottomPadding(16);
  useDestinationInfo(trips.map((pnr) => pnr.getDestinationAirportCode()));
  const title = `${t('NATIVE_PREVIOUS_TRIPS')} (${trips.length})`;
  useEffect(() => NavigationService.setTitle(componentId, { title }), [componentId, title]);

  const remove = useCallback(
    (pnr: PNRUIModel) => dispatch(confirmPreviousTripRemoval(pnr)),
    [dispatch],
  );
  const book = async () => {
    await NavigationService.dismissModal(componentId);
    showBookingTab();
  };

  return (
    <Page padded={false} scrollable={false}>
      <FlatList
        CellRendererComponent={ListCell}
        contentContainerStyle={[styles.list, bottomPadding]}
        data={trips}
        keyExtractor={({ pnrCode }) => pnrCode}
        ListEmptyComponent={
          <PageMessage icon="PLANE" title={t('NATIVE_NO_PREVIOUS_TRIPS')}>
            <ButtonGeneral onPress={book} size="big">
              {t('NATIVE_MY_TRIPS_NO_TRIPS_BOOK')}
            </ButtonGeneral>
          </PageMessage>
        }
        renderItem={({ item }) => <PreviousTrip pnr={item} onRemove={remove} />}
      />
    </Page>
  );
};

export default class PreviousTrips extends PageComponent<Props> {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PREVIOUS_TRIPS', showClose: true });

  pageName = 'previousTrips';
  Content = Content;
}

const styles = StyleSheet.create({ list: { flexGrow: 1, gap: 12, padding: 16 } });
