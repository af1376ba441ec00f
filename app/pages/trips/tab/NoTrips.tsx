import { Image, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { VerticalDivider } from '#/components/layout/VerticalDivider';
import { softShadow } from '#/components/layout/card/softShadow';
import { Page } from '#/components/page/Page';
import { PullToRefresh } from '#/components/page/PullToRefresh';
import { Text, useTranslations } from '#/components/text';
import { useTripRefresh } from '#/components/trip/useTripRefresh';
import { showBookingTab } from '#/config/showBookingTab';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { AppDispatch } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { openAddTrip } from './openAddTrip';
import { PreviousTripsButton } from './PreviousTripsButton';
import { RefreshLink } from './RefreshLink';

export const NoTrips = ({ numPreviousTrips }: { numPreviousTrips: number }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isSignedIn = useSelector(checkIsSignedIn);
  // A member may have booked trips on another device.
  const [isRefreshing, refresh] = useTripRefresh();
  return (
    <Page
      background="white"
      refreshControl={
        isSignedIn ? <PullToRefresh onRefresh={refresh} refreshing={isRefreshing} /> : undefined
      }
      footer={
        <View style={styles.footer}>
          <Text center>
            {t(
              isSignedIn
                ? 'NATIVE_MY_TRIPS_NO_TRIPS_ZERO_TRIPS_BOTTOM_TEXT'
                : 'NATIVE_MY_TRIPS_NO_TRIPS_GUEST',
            )}
          </Text>
          <ButtonGeneral onPress={() => dispatch(openAddTrip())} size="big">
            {t('NATIVE_MY_TRIPS_ADD_TRIP_TITLE')}
          </ButtonGeneral>
        </View>
      }
    >
      <View style={styles.band}>
        <SectionSeparator color="WHITE_50_ALPHA" />
      </View>
      <Card padding={0} style={styles.card}>
        <Image accessible={false} source={images.ZERO_TRIPS} style={styles.image} />
        <View style={styles.text}>
          <Text tone="secondary">{t('NATIVE_MY_TRIPS_NO_TRIPS_CURRENTLY_HAVE')}</Text>
          <Text variant="display" level={2}>
            {t('NATIVE_MY_TRIPS_NO_TRIPS_ZERO_TRIPS')}
          </Text>
        </View>
        <Touchable onPress={showBookingTab} style={styles.row}>
          <Icon name="PLANE" color="QV_BRAND_BLUE" size={18} lineHeight={22} />
          <VerticalDivider height={20} />
          <Text variant="title" style={styles.label}>
            {t('NATIVE_MY_TRIPS_NO_TRIPS_BOOK')}
          </Text>
          <Icon name="CHEVRON_RIGHT" color="GREY" size={12} lineHeight={22} />
        </Touchable>
      </Card>
      {numPreviousTrips > 0 && <PreviousTripsButton count={numPreviousTrips} />}
      {isSignedIn && <RefreshLink isRefreshing={isRefreshing} onRefresh={refresh} />}
    </Page>
  );
};

const styles = StyleSheet.create({
  footer: { ...softShadow, gap: 12, padding: 16, backgroundColor: colors.WHITE },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 108,
    paddingHorizontal: 20,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  card: { ...softShadow, overflow: 'hidden' },
  image: { width: '100%', height: 150 },
  text: { padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
  label: { flex: 1 },
});
