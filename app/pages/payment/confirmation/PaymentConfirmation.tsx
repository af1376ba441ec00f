import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { CobrandAffiliationSpots } from '#/components/content/cobrand-spot';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import { CardNotSavedNotice } from '#/components/payment/CardNotSavedNotice';
import { canSubmitCheckin, isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { getTrackEventBoardingPassDetailParams } from '#/flows/tracking/checkInTracking';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { FlowNames } from '#/flows/FlowNames';
import { closeFlow } from '#/flows/closeFlow';
import {
  findUserTicket,
  openStandbyList,
  openUpgradeList,
  showPasses,
} from '#/flows/actions/legActions';
import { getStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { waitForPaint } from '#/platform/idle';
import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

import { LegSummary } from '../shared/LegSummary';
import { BoardingDetails } from './BoardingDetails';
import { LegNotices } from './LegNotices';
import { getConfirmationSummary, type ConfirmationSummary } from './getConfirmationSummary';
import { CheckInResults } from './CheckInResults';
import { usePurchaseSideEffects } from './usePurchaseSideEffects';
import { useTrackConfirmation } from './useTrackConfirmation';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION: LegStepProps;
  }
}

type Props = StepPropsOf<'MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION'>;

const DONE = 'done';

const Heading = ({ summary: { title, isSuccessful } }: { summary: ConfirmationSummary }) => {
  const t = useTranslations();
  return (
    <View style={styles.heading}>
      <View style={[styles.mark, !isSuccessful && styles.failed]}>
        <Icon name={isSuccessful ? 'CHECK' : 'WARNING'} color="WHITE" size={22} lineHeight={24} />
      </View>
      <Text variant="heading" level={1} center aria-live="polite">
        {t(title)}
      </Text>
    </View>
  );
};

const getReceipt = (
  { flowObject, pnrCode, pricePerPassengerTypeMap: fares }: Props,
  cart?: CartPNR,
) => ({
  pnrCode,
  heldTrip: flowObject.name === FlowNames.MYB_PAYMENT_ON_HOLD && cart ? { cart, fares } : undefined,
});

const PassesButton = ({ summary, ...props }: Props & { summary: ConfirmationSummary }) => {
  const { componentId, flowObject, pnrCode, legCode } = props;
  const { hasPayment, firstTicketNumber } = summary;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const report = () => {
    if (leg) {
      const details = getTrackEventBoardingPassDetailParams({ action: 'view', legUIModel: leg });
      dispatch(TrackingActions.trackEventBoardingPassDetail(details));
    }
    dispatch(TrackingActions.trackEventWLBoardingPassCheckIn());
  };
  const [isOpening, openPasses] = useAsyncCallback(async () => {
    void waitForPaint().then(report);
    const open = () =>
      NavigationService.push(componentId, {
        screen: ScreenNames.MY_TRIPS_CHECK_IN_BOARDING_PASS,
        passProps: { pnrCode, legCode, flowObject, hasPayment, firstTicketNumber },
      });
    await dispatch(showPasses({ pnrCode, legCode }, open));
  });
  return (
    <ButtonGeneral size="big" isLoading={isOpening} onPress={openPasses}>
      {t(
        summary.checkedIn.length > 1
          ? 'NATIVE_HOME_VIEW_BOARDING_PASS'
          : 'NATIVE_TIMATIC_VIEW_BOARDING_PASS',
      )}
    </ButtonGeneral>
  );
};

const PaymentConfirmation = (props: Props) => {
  const { componentId, flowObject, pnrCode, legCode } = props;
  const t = useTranslations();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const cart = useSelector((state: RootState) => getStepCart(state, props));
  const confirmation = useSelector(
    ({ confirmation: { confirmationModel } }: RootState) => confirmationModel,
  );
  const userTicketNumber = useSelector((state: RootState) =>
    findUserTicket(state, { pnrCode, legCode }),
  );
  const summary = getConfirmationSummary({ flowObject, pnr, cart, confirmation, userTicketNumber });
  useTrackConfirmation({ flowObject, pnr, leg, cart, confirmation, summary });
  usePurchaseSideEffects({ flowObject, pnr, legCode });

  const isAboutPeople = summary.checkedIn.length + summary.refused.length > 0;

  const leave = () => closeFlow(componentId, flowObject);
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }) => {
      if (buttonId === DONE) leave();
    },
  });

  return (
    <Page
      footer={
        <PageFooter>
          {summary.hasPasses ? (
            <PassesButton {...props} summary={summary} />
          ) : (
            <ButtonGeneral size="big" onPress={leave}>
              {t('NATIVE_CHECKIN_CONFIRMATION_DONE')}
            </ButtonGeneral>
          )}
        </PageFooter>
      }
    >
      {/* If no traveler could check in, their card says so. */}
      {!(
        summary.refused.length > 0 && summary.title === 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN'
      ) && <Heading summary={summary} />}
      <CardNotSavedNotice />
      <CheckInResults summary={summary} />
      {pnr && leg && (
        <LegSummary
          {...{ pnr, leg }}
          isCheckedIn={isAboutPeople}
          receipt={summary.hasReceipt ? getReceipt(props, cart) : undefined}
        />
      )}
      {pnr && leg && isAboutPeople && <BoardingDetails pnr={pnr} leg={leg} />}
      {summary.list === 'standBy' && (
        <Link onPress={() => openStandbyList({ pnrCode, legCode })}>
          {t('NATIVE_HOME_VIEW_VIEW_STANDBY_LIST')}
        </Link>
      )}
      {summary.list === 'upgrade' && (
        <Link onPress={() => openUpgradeList({ pnrCode, legCode })}>
          {t('NATIVE_HOME_UPGRADELIST')}
        </Link>
      )}
      {pnr && leg && (
        <LegNotices
          {...{ pnr, leg, cart }}
          isCheckIn={canSubmitCheckin(flowObject)}
          hasCheckedIn={summary.checkedIn.length > 0}
        />
      )}
      <CobrandAffiliationSpots flow={flowObject.name === FlowNames.CHECKIN ? 'cki' : 'myb'} />
    </Page>
  );
};

PaymentConfirmation.navigatorButtons = ({ flowObject }: Props) => {
  const isManage = isManageBooking(flowObject);
  const title = isManage
    ? 'NATIVE_MANAGEBOOKING_PAGETITLE'
    : 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION';
  const done = TranslateManager.get('NATIVE_CHECKIN_CONFIRMATION_DONE');
  return {
    title: { text: TranslateManager.get(title) },
    rightButtons: [
      isManage
        ? { ...closeNavigationButton, id: DONE, accessibilityLabel: done }
        : { id: DONE, text: done },
    ],
  };
};

export default PaymentConfirmation;

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: 12, paddingVertical: 8 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: colors.QV_GREEN,
  },
  failed: { backgroundColor: colors.QV_ORANGE },
});
