import type { TextTone } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ColorKey } from '#/config/theme';
import { getHasLegTakenOfOrFlown, getLegFlightStatus } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getAllUsersAreCheckedInByLegCode,
  getIsLegCheckinAvailableWithoutTravelers,
} from '#/models/trips/travelerCheckin';

export interface TripBadge {
  text: TranslationKey;
  tone: TextTone;
  ground: ColorKey;
}

/** What is most urgent about a trip: its payment, a cancelled flight, or its check-in once that is open. */
export const getTripBadge = (pnr: PNRUIModel, isPaid: boolean): TripBadge | undefined => {
  if (!isPaid) return { text: 'NATIVE_MY_TRIPS_ON_HOLD', tone: 'late', ground: 'QV_CREAM' };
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
