import type { TextTone } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ColorKey } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getLostFlights } from '#/models/trips/legOptions';
import { getHasLegTakenOfOrFlown, getLegFlightStatus } from '#/models/trips/legProgress';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';
import { getNextStep } from '#/models/trips/nextStep';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getIsLegCheckinAvailableWithoutTravelers,
  hasEveryoneCheckedIn,
} from '#/models/trips/travelerCheckin';

export interface TripBadge {
  text: TranslationKey;
  tone: TextTone;
  ground: ColorKey;
}

const good = { tone: 'good', ground: 'QV_LIGHT_GREEN' } as const;
const late = { tone: 'late', ground: 'QV_CREAM' } as const;

const badges = {
  unpaid: { text: 'NATIVE_MY_TRIPS_ON_HOLD', ...late },
  unpaidInCheckIn: { text: 'NATIVE_MY_TRIPS_ON_HOLD_CKI', ...good },
  cancelled: { text: 'TRANSACT_FS_CANCELLED', tone: 'urgent', ground: 'LAVENDER_BLUSH' },
  delayed: { text: 'TRANSACT_FS_DELAYED', ...late },
  open: { text: 'NATIVE_CHECK_IN_AVAILABLE', ...good },
  complete: { text: 'NATIVE_HOME_CHECKIN_COMPLETE', ...good },
} satisfies Record<string, TripBadge>;

const getHoldBadge = (pnr: PNRUIModel, isMember: boolean): TripBadge => {
  const isInCheckIn = pnr.getAllLegs()[0]?.checkinStatus === 'OPEN';
  return isMember && isInCheckIn ? badges.unpaidInCheckIn : badges.unpaid;
};

const isCheckInOpen = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (getIsLegCheckinAvailableWithoutTravelers(leg)) return true;
  if (!leg.isStandByReservation()) return false;
  // They begin here, also where another airline checks the others in.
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
        !getLostFlights(pnr, [leg]),
    );
  if (open.length === 0) return undefined;
  return open.every((leg) => hasEveryoneCheckedIn(pnr, leg)) ? badges.complete : badges.open;
};

/**
 * What is urgent about a trip: its payment as long as it is held, or else a cancelled or late flight, and its check-in
 * once that is open.
 */
export const getTripBadges = (
  pnr: PNRUIModel,
  purchase: PurchaseStatus,
  isMember: boolean,
): TripBadge[] => {
  if (purchase.kind === 'held') {
    // Whoever has locked a fare has bought nothing yet.
    return purchase.reason === 'fare-lock' ? [] : [getHoldBadge(pnr, isMember)];
  }
  if (purchase.kind === 'cancelled') return [badges.cancelled];
  if (purchase.kind !== 'paid') return [];
  const legs = pnr.getAllLegs();
  const checkIn = getCheckInBadge(pnr);
  if (legs.some((leg) => leg.isCancelled)) {
    // Another flight of the trip may be waiting for its travelers.
    return checkIn === badges.open ? [badges.cancelled, checkIn] : [badges.cancelled];
  }
  const isLate = legs.some((leg) =>
    leg.segments.some((_flight, place) => getLegFlightStatus(leg, place) === 'DELAYED'),
  );
  return [...(isLate ? [badges.delayed] : []), ...(checkIn ? [checkIn] : [])];
};
