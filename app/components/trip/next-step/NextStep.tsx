import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { openStandbyList, preloadCheckIn, startCheckIn } from '#/flows/actions/legActions';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isServedByManageBooking } from '#/models/trips/checkinTiming';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { CheckInNotice } from './CheckInNotice';
import { ManageButton } from './ManageButton';
import { BoardingPassesButton } from './BoardingPassesButton';
import { useNextStep } from './useNextStep';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  onOpenPasses?: () => void;
  onStandByList?: () => void;
}

interface CheckInProps {
  pnrCode: string;
  legCode: string;
  /**
   * Names of the travelers who can still check in. If set, the boarding passes of the others are
   * the main button.
   */
  remainingTravelers?: readonly string[];
}

const CheckInButton = ({ remainingTravelers, ...codes }: CheckInProps) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const isBusy = useIsBusy();
  useEffect(preloadCheckIn, []);
  return (
    <ButtonGeneral
      {...(remainingTravelers && { type: 'outline', color: 'QV_LIGHT_BLUE' })}
      isLoading={isBusy}
      onPress={() => dispatch(startCheckIn({ componentId, ...codes }))}
      requireInternet
      size="big"
    >
      {remainingTravelers?.length
        ? t('NATIVE_HOME_CHECKIN_OTHERS', { names: remainingTravelers.join(', ') })
        : t('NATIVE_HOME_CHECKIN_NOW')}
    </ButtonGeneral>
  );
};

const StepAction = ({ pnr, leg, onOpenPasses, onStandByList }: Props) => {
  const t = useTranslations();
  const { pnrCode } = pnr;
  const { legCode } = leg;
  const step = useNextStep(pnr, leg);
  const hasSeat = useSelector(({ boardingPasses }: RootState) =>
    boardingPasses.some(
      (passes) =>
        passes.pnr === pnrCode &&
        passes.legCode === legCode &&
        passes.items.some((pass) => pass.hasSeat()),
    ),
  );

  const showStandByList = () => {
    onStandByList?.();
    return openStandbyList({ pnrCode, legCode });
  };
  const standByLink = (
    <Link onPress={showStandByList} textAlign="center" style={styles.link}>
      {t(
        hasSeat
          ? 'NATIVE_HOME_VIEW_VIEW_STANDBY_LIST'
          : 'NATIVE_CHECKIN_STANDBY_LIST_CONFIRMATION_MESSAGE',
      )}
    </Link>
  );

  switch (step.kind) {
    case 'checkIn':
      return <CheckInButton pnrCode={pnrCode} legCode={legCode} />;
    case 'wait':
      return <CheckInCountdown pnrCode={pnrCode} leg={leg} countdown={step.countdown} />;
    case 'passes':
      return (
        <View style={styles.column}>
          {(hasSeat || !step.isStandBy) && (
            <BoardingPassesButton {...{ pnr, leg, onOpenPasses }} isStandBy={step.isStandBy} />
          )}
          {step.remaining && (
            <CheckInButton {...{ pnrCode, legCode }} remainingTravelers={step.remaining} />
          )}
          {step.isStandBy && standByLink}
        </View>
      );
    case 'standByList':
      return standByLink;
    case 'rebook':
      return (
        step.hasPasses && <BoardingPassesButton {...{ pnr, leg, onOpenPasses }} isStandBy={false} />
      );
    case 'partner':
      return step.canCheckIn ? (
        <CheckInButton pnrCode={pnrCode} legCode={legCode} />
      ) : (
        <CheckInCountdown pnrCode={pnrCode} leg={leg} countdown={step.countdown} />
      );
    default:
      return null;
  }
};

/** Everything that the travelers have to know and can do next. */
export const NextStep = (props: Props) => (
  <>
    <CheckInNotice pnr={props.pnr} leg={props.leg} />
    <StepAction {...props} />
  </>
);

interface CheckInCountdownProps {
  pnrCode: string;
  leg: BookedLegUIModel;
  countdown: string;
}

const CheckInCountdown = ({ pnrCode, leg, countdown }: CheckInCountdownProps) => {
  if (countdown === '') return null;
  const canManage = isServedByManageBooking(leg) && !leg.isSkyTeamCheckin;
  return (
    <View style={styles.column}>
      <View style={styles.waiting}>
        <Text variant="strong" tone="secondary" center>
          {countdown}
        </Text>
      </View>
      {canManage && <ManageButton pnrCode={pnrCode} legCode={leg.legCode} />}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 12 },
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: 32 },
  waiting: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 24,
    backgroundColor: colors.GREY_BACKGROUND_10,
  },
});
