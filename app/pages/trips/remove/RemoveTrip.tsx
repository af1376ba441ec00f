import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getTripSummary } from '#/store/trips/tripSelectors';

import { TripFace } from '../shared/face/TripFace';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    /** Asks whether a trip is to leave My trips; `onPressRemove` takes it away once the screen has closed. */
    OVERLAY_ALERT: { pnr: PNRUIModel; onPressRemove: () => unknown };
  }
}

type Props = PropsOf<'OVERLAY_ALERT'>;

const Content = ({ componentId, pnr, onPressRemove }: Props) => {
  const t = useTexts();
  const summary = useSelector((state: RootState) => getTripSummary(state, pnr));

  const close = () => NavigationService.dismissModal(componentId);
  const remove = async () => {
    await close();
    onPressRemove();
  };
  return (
    <Page
      footer={
        <View style={styles.buttons}>
          <ButtonGeneral onPress={remove} size="big">
            {t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')}
          </ButtonGeneral>
          <ButtonGeneral color="QV_LIGHT_BLUE" onPress={close} size="big" type="outline">
            {t('NATIVE_MY_TRIPS_KEEP_TRIP')}
          </ButtonGeneral>
        </View>
      }
    >
      <Card padding={0} style={softShadow}>
        <TripFace pnrCode={pnr.pnrCode} summary={summary} />
      </Card>
      <Text center>{t('NATIVE_MY_TRIPS_REMOVE_TRIP_MESSAGE')}</Text>
    </Page>
  );
};

/** The screen OVERLAY_ALERT. */
export default class RemoveTrip extends PageComponent<Props> {
  static navigatorOptions = screenBar({
    title: 'NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE',
    hasCross: true,
  });

  pageName = 'overlayAlert';
  Content = Content;
}

const styles = StyleSheet.create({ buttons: { gap: 12, padding: 16 } });
