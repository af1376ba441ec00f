import type { TextTone } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ColorKey } from '#/config/theme';
import { getHasLegTakenOfOrFlown, getLegFlightStatus } from '#/models/trips/legProgress';
import { getHoursLeft, type Hold } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getAllUsersAreCheckedInByLegCode,
  getIsLegCheckinAvailableWithoutTravelers,
} from '#/models/trips/travelerCheckin';

type TripHold = Hold & { isPaid: boolean };

interface TripBadge {
  text: TranslationKey;
  tone: TextTone;
  ground: ColorKey;
}

const unpaid: TripBadge = { text: 'NATIVE_MY_TRIPS_ON_HOLD', tone: 'late', ground: 'QV_CREAM' };

/**
 * What is most urgent about a trip: its payment as long as it is held, a cancelled flight, or its check-in once that
 * is open.
 */
export const getTripBadge = (pnr: PNRUIModel, hold: TripHold): TripBadge | undefined => {
  if (!hold.isPaid) return (getHoursLeft(hold) ?? 0) < 0 ? undefined : unpaid;
  if (pnr.getAllLegs().some((leg) => getLegFlightStatus(leg) === 'CANCELLED'))
    return { text: 'TRANSACT_FS_CANCELLED', tone: 'urgent', ground: 'LAVENDER_BLUSH' };
  const open = pnr
    .getAllLegs()
    .filter(
      (leg) =>
        getIsLegCheckinAvailableWithoutTravelers(pnr, leg) &&
        !leg.isClosedForEarlyChk() &&
        !getHasLegTakenOfOrFlown(leg),
    );
  if (open.length === 0) return undefined;
  const isComplete = open.every(({ legCode }) => getAllUsersAreCheckedInByLegCode(pnr, legCode));
  return {
    text: isComplete ? 'NATIVE_HOME_CHECKIN_COMPLETE' : 'NATIVE_CHECK_IN_AVAILABLE',
    tone: 'good',
    ground: 'QV_LIGHT_GREEN',
  };
};
