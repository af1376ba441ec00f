import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { openBoardingPasses } from '#/flows/actions/legActions';
import checkinFlow from '#/flows/checkinFlow';
import type { StepPropsOf } from '#/flows/engine/FlowPassProps';
import skyTeamCheckinFlow from '#/flows/skyTeamCheckinFlow';
import { canCheckIn } from '#/models/trips/legOptions';
import { getSingleTravelerName } from '#/models/trips/legTravelers';
import { hasEveryoneCheckedIn } from '#/models/trips/travelerCheckin';
import { Navigation } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

/**
 * Continues after the cabin upgrade of a leg: with its check-in, or with the new boarding passes if
 * all travelers have checked in.
 */
export const AfterUpgradeButton = (props: StepPropsOf<'UPGRADE_PAYMENT_CONFIRMATION'>) => {
  const { componentId, pnrCode, legCode = '', onUpgradeSuccess } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const [isOpening, openPasses] = useAsyncCallback(() =>
    dispatch(openBoardingPasses({ pnrCode, legCode })),
  );

  const checkIn = async () => {
    if (onUpgradeSuccess) return NavigationService.dismissModal(componentId);
    await NavigationService.dismissAllModals();
    if (!isConnected()) return showNoInternetMessage();
    const route = `${leg?.departureAirportCode} | ${leg?.arrivalAirportCode}`;
    dispatch(TrackingActions.trackEventTouchEventCheckin(route));
    const flow = leg?.isSkyTeamCheckin ? skyTeamCheckinFlow : checkinFlow;
    const homeScreen = {
      componentId: Navigation.getTopScreenId() ?? '',
      pageName: ScreenNames.HOME,
    };
    return void flow.next({ props: homeScreen }, { pnrCode, legCode, skipUpgrade: true });
  };

  const isCheckedIn = Boolean(pnr && leg && hasEveryoneCheckedIn(pnr, leg));
  if (onUpgradeSuccess || (pnr && leg && !isCheckedIn && canCheckIn(pnr, leg))) {
    return (
      <ButtonGeneral size="big" requireInternet style={styles.next} onPress={checkIn}>
        {t('NATIVE_UPGRADE_CONFIRMATION_CONTINUE')}
      </ButtonGeneral>
    );
  }
  if (!pnr || !isCheckedIn || pnr.tsaRequired) return null;
  return (
    <ButtonGeneral size="big" isLoading={isOpening} style={styles.next} onPress={openPasses}>
      {t(
        getSingleTravelerName(pnr, legCode)
          ? 'NATIVE_TIMATIC_VIEW_BOARDING_PASS'
          : 'NATIVE_HOME_VIEW_BOARDING_PASS',
      )}
    </ButtonGeneral>
  );
};

const styles = StyleSheet.create({ next: { alignSelf: 'stretch' } });
