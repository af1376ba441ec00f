import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { PageComponent } from '#/components/page/PageComponent';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { getTripSummary } from '#/store/trips/tripSelectors';

import { TripOverview } from '../shared/overview/TripOverview';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    OVERLAY_ALERT: { pnr: PNRUIModel; onPressRemove: () => unknown };
  }
}

type Props = PropsOf<'OVERLAY_ALERT'>;

const Content = ({ componentId, pnr, onPressRemove }: Props) => {
  const t = useTranslations();
  const { top, bottom } = useSafeAreaInsets();
  const isMember = useSelector(checkIsSignedIn);
  const summary = useSelector((state: RootState) => getTripSummary(state, pnr));
  const remove = async () => {
    await NavigationService.dismissModal(componentId);
    onPressRemove();
  };
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingTop: top + 56, paddingBottom: bottom + 16 }]}
    >
      <Text variant="title" tone="inverse" level={1} center>
        {t(isMember ? 'NATIVE_MY_TRIPS_REMOVE_TRIP_MEMBER' : 'NATIVE_MY_TRIPS_REMOVE_TRIP_MESSAGE')}
      </Text>
      <View>
        <Card padding={0}>
          <TripOverview pnrCode={pnr.pnrCode} summary={summary} />
        </Card>
      </View>
      <Card padding={16}>
        <ButtonGeneral onPress={remove} size="big">
          {t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')}
        </ButtonGeneral>
      </Card>
    </ScrollView>
  );
};

export default class RemoveTrip extends PageComponent<Props> {
  static navigatorStyle = {
    drawUnderNavBar: true,
    navBarTransparent: true,
    statusBarColor: colors.TRANSPARENT,
  };
  static navigatorOptions = createTopBar({ showClose: true });

  pageName = 'overlayAlert';
  Content = Content;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BLACK_90_ALPHA },
  content: { flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 16 },
});
