import type { TextTone } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ColorKey } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getUnusableFlights } from '#/models/trips/legOptions';
import { getHasLegTakenOfOrFlown } from '#/models/trips/legProgress';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';
import { getNextStep } from '#/models/trips/nextStep';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getIsLegCheckinAvailableWithoutTravelers,
  hasEveryoneCheckedIn,
  mustUseCounter,
} from '#/models/trips/travelerCheckin';

interface TripBadge {
  text: TranslationKey;
  tone: TextTone;
  background: ColorKey;
}

const attentionColors = { tone: 'default', background: 'QV_YELLOW' } as const;
const successColors = { tone: 'inverse', background: 'QV_GREEN' } as const;

const badges = {
  unpaid: { text: 'NATIVE_MY_TRIPS_ON_HOLD', ...attentionColors },
  unpaidInCheckIn: { text: 'NATIVE_MY_TRIPS_ON_HOLD_CKI', ...successColors },
  open: { text: 'NATIVE_CHECK_IN_AVAILABLE', ...successColors },
  atCounter: { text: 'NATIVE_CKI_APP_MSG_PRETITLE_NO_CKI', ...attentionColors },
  complete: { text: 'NATIVE_HOME_CHECKIN_COMPLETE', ...successColors },
} satisfies Record<string, TripBadge>;

const getHoldBadge = (pnr: PNRUIModel, isMember: boolean): TripBadge => {
  const isInCheckIn = pnr.getAllLegs()[0]?.checkinStatus === 'OPEN';
  return isMember && isInCheckIn ? badges.unpaidInCheckIn : badges.unpaid;
};

const isCheckInOpen = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (getIsLegCheckinAvailableWithoutTravelers(leg)) return true;
  if (!leg.isStandByReservation()) return false;
  // Standby passengers check in here, even if another airline checks in all others.
  const step = getNextStep(pnr, leg, false);
  return step.kind === 'partner' && step.canCheckIn;
};

const getCheckInBadge = (pnr: PNRUIModel): TripBadge | undefined => {
  const open = pnr
    .getAllLegs()
    .filter(
      (leg) =>
        isCheckInOpen(pnr, leg) &&
        !leg.isClosedForEarlyChk() &&
        !getHasLegTakenOfOrFlown(leg) &&
        !getUnusableFlights(pnr, [leg]),
    );
  if (open.length === 0) return undefined;
  const remaining = open.filter((leg) => !hasEveryoneCheckedIn(pnr, leg));
  if (remaining.length === 0) return badges.complete;
  if (remaining.every((leg) => leg.isStandByListFull())) return undefined;
  return remaining.every((leg) => mustUseCounter(pnr, leg)) ? badges.atCounter : badges.open;
};

export const getTripBadge = (
  pnr: PNRUIModel,
  purchase: PurchaseStatus,
  isMember: boolean,
): TripBadge | undefined => {
  if (purchase.kind === 'paid') return getCheckInBadge(pnr);
  // A fare lock is no reservation yet.
  const isHeld = purchase.kind === 'held' && purchase.reason !== 'fare-lock';
  return isHeld ? getHoldBadge(pnr, isMember) : undefined;
};
