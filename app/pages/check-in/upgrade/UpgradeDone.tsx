import { Image, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Link } from '#/components/controls/link';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useVisitReport } from '#/components/page/useVisitReport';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import { images } from '#/config/theme/images';
import checkinFlow from '#/flows/checkinFlow';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import skyTeamCheckinFlow from '#/flows/skyTeamCheckinFlow';
import { getUpgradedFlights } from '#/models/cart/purchases';
import { Navigation } from '#/platform/navigation';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { FrontOfFlights } from './FrontOfFlights';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    UPGRADE_PAYMENT_CONFIRMATION: StepProps & {
      pnrCode: string;
      /** Bought while a booking is managed, which goes on afterwards. */
      isManaged?: boolean;
    };
  }
}

/** The upgrade is paid: check-in comes next. */
const UpgradeDone = (props: StepPropsOf<'UPGRADE_PAYMENT_CONFIRMATION'>) => {
  const { componentId, pnrCode, legCode = '', isManaged = false } = props;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const confirmed = useSelector(({ confirmation }: RootState) => confirmation.confirmationModel);
  const hasReceipt = Boolean(confirmed?.paymentSummary?.length);
  useVisitReport('upgradePaymentConfirmation');

  const checkIn = async () => {
    const route = `${leg?.departureAirportCode} | ${leg?.arrivalAirportCode}`;
    dispatch(TrackingActions.trackEventTouchEventCheckin(route));
    await NavigationService.dismissAllModals();
    const flow = leg?.isSkyTeamCheckin ? skyTeamCheckinFlow : checkinFlow;
    const below = { componentId: Navigation.getTopScreenId() ?? '', pageName: ScreenNames.HOME };
    void flow.next({ props: below }, { pnrCode, legCode, skipUpgrade: true });
  };

  return (
    <Page
      ground="white"
      footer={
        <PageFooter>
          {!isManaged && (
            <ButtonGeneral size="big" onPress={checkIn}>
              {t('NATIVE_UPGRADE_CONFIRMATION_CONTINUE')}
            </ButtonGeneral>
          )}
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            onPress={() =>
              isManaged
                ? NavigationService.dismissModal(componentId)
                : NavigationService.dismissAllModals()
            }
          >
            {t('NATIVE_UPGRADE_CONFIRMATION_DONE')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <View aria-live="polite" style={styles.head}>
        <Image source={images.CHECK_OK} style={styles.mark} />
        <Text variant="display" level={1} center>
          {t('NATIVE_CHECKIN_CONFIRMATION_MESSAGE')}
        </Text>
      </View>
      {pnr && (
        <FrontOfFlights
          pnr={pnr}
          segmentCodes={getUpgradedFlights(confirmed?.cart.getTravelerArray() ?? [])}
          isAtHome={!leg?.isInternationalFlight()}
        />
      )}
      {hasReceipt && (
        <Link
          underline
          containerStyles={styles.receipt}
          onPress={() =>
            NavigationService.push(componentId, { screen: ScreenNames.PAYMENT_DETAILS })
          }
        >
          {t('NATIVE_CHECKIN_CONFIRMATION_DETAILS')}
        </Link>
      )}
    </Page>
  );
};

UpgradeDone.navigatorOptions = screenBar({
  title: 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_PAGE_TITLE',
});

export default UpgradeDone;

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 12, paddingVertical: 24 },
  mark: { width: 72, height: 72 },
  receipt: { alignSelf: 'center', minHeight: 44 },
});
