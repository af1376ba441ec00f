import type { TranslationKey } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { crossesAfterLanding } from '#/models/trips/bridgePasses';
import {
  hasCheckinOpenedSince,
  isExternalLeg,
  isServedByManageBooking,
} from '#/models/trips/checkinTiming';
import { canBuyAncillaries, canCheckIn, canUpgrade } from '#/models/trips/legOptions';
import { getHasLegTakenOfOrFlown, hasLanded } from '#/models/trips/legProgress';
import { getNextStep } from '#/models/trips/nextStep';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getHasLegBeenOpenedForCheckin,
  getIsAnyUserCheckedIn,
  hasEveryoneCheckedIn,
} from '#/models/trips/travelerCheckin';

export type LegActionName =
  'checkIn' | 'manage' | 'upgrade' | 'passes' | 'bags' | 'seats' | 'standByList' | 'upgradeList';

interface LegAction {
  name: LegActionName;
  icon: GlyphName;
  iconSize: number;
  title: TranslationKey;
  isDisabled: boolean;
  isDone?: boolean;
}

interface LegContext {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  hasStoredPasses: boolean;
  /**
   * True until the result of a payment for the trip is known. The payment may be for a cabin
   * upgrade.
   */
  hasPendingOrder?: boolean;
}

const getMainAction = ({ pnr, leg, hasStoredPasses }: LegContext): LegAction => {
  // An offline device has not been told that check-in has opened.
  const hasJustOpened =
    hasCheckinOpenedSince(leg, pnr.updatedTime) &&
    getNextStep(pnr, leg, hasStoredPasses).kind === 'checkIn';
  if (isServedByManageBooking(leg) && !hasJustOpened) {
    return {
      name: 'manage',
      icon: 'PHONE',
      iconSize: 25,
      title: 'NATIVE_HOME_MANAGE',
      // After a missed flight, the travelers must choose another one before they can buy anything.
      isDisabled:
        leg.isSkyTeamCheckin ||
        leg.hasSegmentWithStatusHeld() ||
        leg.needsRebooking ||
        getHasLegTakenOfOrFlown(leg),
    };
  }
  const isDone = hasEveryoneCheckedIn(pnr, leg);
  return {
    name: 'checkIn',
    icon: isDone ? 'CHECK_FULL' : 'PHONE',
    iconSize: 25,
    title: isDone ? 'NATIVE_HOME_CHECKIN_COMPLETE' : 'NATIVE_HOME_CHECKIN',
    isDisabled: isDone || leg.isStandByListFull() || !(hasJustOpened || canCheckIn(pnr, leg)),
    isDone,
  };
};

const getListAction = ({ leg }: LegContext): LegAction => {
  const hasLeft = getHasLegTakenOfOrFlown(leg);
  if (leg.isStandByReservation()) {
    return {
      name: 'standByList',
      icon: 'LIST',
      iconSize: 24,
      title: 'NATIVE_HOME_WAITINGLIST',
      isDisabled: hasLeft || leg.isSkyTeamCheckin || !getHasLegBeenOpenedForCheckin(leg),
    };
  }
  const hasNoUpgradeList =
    leg.isSkyTeamCheckin || isServedByManageBooking(leg) || isExternalLeg(leg);
  return {
    name: 'upgradeList',
    icon: 'LIST',
    iconSize: 24,
    title: 'NATIVE_HOME_UPGRADELIST',
    isDisabled: hasLeft || hasNoUpgradeList,
  };
};

/** Always returns six actions. Those that are not possible now are disabled. */
export const getLegActions = (context: LegContext): LegAction[] => {
  const { pnr, leg, hasStoredPasses, hasPendingOrder = false } = context;
  const isStandBy = leg.isStandByReservation();
  const hasPasses = hasStoredPasses || getIsAnyUserCheckedIn(pnr, leg.legCode);
  return [
    getMainAction(context),
    {
      name: 'upgrade',
      icon: 'ARROW_TOP',
      iconSize: 26,
      title: 'NATIVE_HOME_UPGRADE',
      isDisabled: hasPendingOrder || !canUpgrade(pnr, leg),
    },
    {
      name: 'passes',
      icon: 'BOARDING_PASS',
      iconSize: 22,
      title: 'NATIVE_PASSENGER_DETAILS_BUTTON_BOARDING_PASS',
      isDisabled: !hasPasses || (hasLanded(leg) && !crossesAfterLanding(pnr, leg)),
    },
    {
      name: 'bags',
      icon: 'MY_TRIPS_BAG',
      iconSize: 24,
      title: isServedByManageBooking(leg)
        ? 'NATIVE_PASSENGER_DETAILS_BUTTON_ADD_BAGS_MYB'
        : 'NATIVE_PASSENGER_DETAILS_BUTTON_ADD_BAGS',
      isDisabled: !canBuyAncillaries(leg) || (isStandBy && !isServedByManageBooking(leg)),
    },
    {
      name: 'seats',
      icon: 'SEAT_LINES',
      iconSize: 26,
      title: 'NATIVE_PASSENGER_DETAILS_BUTTON_CHANGE_SEATS',
      isDisabled: !canBuyAncillaries(leg) || isStandBy,
    },
    getListAction(context),
  ];
};
