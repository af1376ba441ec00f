import { useEffect } from 'react';
import { ImageBackground, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Notice } from '#/components/page/Notice';
import { useLoad } from '#/components/page/useLoad';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { colors, type GlyphName, scaleWithFont } from '#/config/theme';
import { images } from '#/config/theme/images';
import { useIsBusy } from '#/flows/engine/busyScreens';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { openUrl } from '#/platform/open-url';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { UrlsManager } from '#/services/website/UrlsManager';
import { retrieveStandByList } from '#/store/api/boardingPassActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getLegUIModelByPNRCodeAndLegCode } from '#/store/trips/reservationSelectors';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_WAITING_LIST_INTERSTITIAL: LegStepProps;
  }
}

const InfoItem = ({ icon, children }: { icon: GlyphName; children: string }) => (
  <View style={styles.fact}>
    <Icon name={icon} color="WHITE" size={20} lineHeight={24} />
    <Text variant="title" tone="inverse">
      {children}
    </Text>
  </View>
);

const countFreeSeats = ({ standByList }: RootState): number =>
  standByList.list.seatsAvailability.find(({ cabin }) => cabin === 'main')?.remaining ?? 0;

const WaitingListEntry = (props: StepPropsOf<'MY_TRIPS_WAITING_LIST_INTERSTITIAL'>) => {
  const { componentId, flowObject, isModal, pnrCode, legCode } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { top, bottom } = useSafeAreaInsets();
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const language = useSelector(getLanguage);
  const storefront = useSelector(getStorefront);
  const freeSeats = useSelector(countFreeSeats);
  const list = useLoad(legCode, (send) => send(retrieveStandByList(storefront, language, legCode)));
  const isContinuing = useIsBusy();
  const isOpen = leg?.checkInRestrictedByStandbyConstraint !== true;

  const trackVisit = useEffectEvent(() =>
    dispatch(
      isOpen
        ? TrackingActions.trackEventWLReservationOpenImpression()
        : TrackingActions.trackEventWLReservationCloseImpression(),
    ),
  );
  useEffect(() => void trackVisit(), []);

  const goBack = () => {
    dispatch(
      isOpen
        ? TrackingActions.trackEventWLReservationOpenClick('Go Back')
        : TrackingActions.trackEventWLReservationCloseClick('Go Back'),
    );
    return isModal
      ? NavigationService.dismissModal(componentId)
      : NavigationService.pop(componentId);
  };
  const goToNextStep = () => {
    flowObject.next({ props });
    dispatch(TrackingActions.trackEventWLReservationOpenClick('Continue'));
  };
  const openSite = () => {
    dispatch(TrackingActions.trackEventWLReservationCloseClick('Call'));
    const url = UrlsManager.getInstance().resolveSelfServiceUrl(language, storefront);
    return openUrl(url ?? '');
  };

  return (
    <ImageBackground
      source={images.WAITING_LIST}
      imageStyle={styles.image}
      style={styles.background}
    >
      {list.isLoading ? (
        <LoadingIndicator />
      ) : (
        <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 48 }]}>
          <Text variant="display" tone="inverse" level={1}>
            {`${t('NATIVE_WAITINGLIST_TITLE_1')}\n${t('NATIVE_WAITINGLIST_TITLE_2')}`}
          </Text>
          {isOpen && (
            <View style={styles.facts}>
              {!list.failure && (
                <InfoItem icon="SEAT_FULL">
                  {t('NATIVE_WAITINGLIST_SEATS', { seats: freeSeats })}
                </InfoItem>
              )}
              <InfoItem icon="USER">
                {t('NATIVE_WAITINGLIST_PEOPLE', { people: Number(leg?.paxOnStandByList ?? 0) })}
              </InfoItem>
            </View>
          )}
          <Text variant="title" tone="inverse">
            {t(isOpen ? 'NATIVE_WAITINGLIST_CONTINUE' : 'NATIVE_WAITINGLIST_FULL')}
          </Text>
          {isOpen && list.failure && (
            <Notice
              kind="error"
              title={t('NATIVE_SCREEN_FAILURE_TITLE')}
              action={{ label: t('NATIVE_SCREEN_FAILURE_RETRY'), onPress: list.reload }}
            />
          )}
        </ScrollView>
      )}
      <View style={[styles.buttons, { paddingBottom: bottom + 16 }]}>
        <ButtonGeneral
          borderColor="WHITE_30_ALPHA"
          color="WHITE"
          onPress={goBack}
          size="big"
          style={styles.button}
          type="outline"
        >
          {t('NATIVE_WAITINGLIST_GOBACK')}
        </ButtonGeneral>
        {!list.isLoading && (
          <ButtonGeneral
            isLoading={isContinuing}
            onPress={isOpen ? goToNextStep : openSite}
            requireInternet={isOpen}
            size="big"
            style={styles.button}
            {...(!isOpen && { color: 'WHITE', textColor: 'QV_LIGHT_BLUE' })}
          >
            {t(isOpen ? 'NATIVE_WAITINGLIST_CONTINUE_BUTTON' : 'NATIVE_WAITINGLIST_CALL')}
          </ButtonGeneral>
        )}
      </View>
    </ImageBackground>
  );
};

WaitingListEntry.navigatorStyle = { navBarHidden: true, statusBarColor: colors.QV_BRAND_BLUE };

export default WaitingListEntry;

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: colors.QV_BRAND_BLUE },
  image: {
    // Without a size, a bundled image is shown in its own size, from its upper left corner.
    width: '100%',
    height: '100%',
    // Large text extends over the bright parts of the image.
    opacity: scaleWithFont(1) > 1.2 ? 0.3 : 1,
  },
  page: { flexGrow: 1, gap: 24, padding: 24 },
  facts: { gap: 12 },
  fact: { flexDirection: 'row', gap: 12 },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  button: { flex: 1 },
});
