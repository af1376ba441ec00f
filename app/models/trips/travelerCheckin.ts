import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import type { BoardingPassCollectionUIModel } from './BoardingPassCollectionUIModel';
import type { BookedLegUIModel } from './BookedLegUIModel';
import { isLegOutsideCheckinWindow } from './checkinTiming';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { getHasLegTakenOfOrFlown } from './legProgress';
import type { LightPassenger } from './PNRUIModel';
import type { Reservation } from './Reservation';

/** A reservation; one of the light look-up has passengers in place of carts. */
type Booking = Reservation & { readonly passengers?: readonly LightPassenger[] | null };

const OPEN_STATUSES: readonly (string | false | undefined)[] = [
  LEG_CHECKIN_STATUS.OPEN,
  LEG_CHECKIN_STATUS.FINAL,
  LEG_CHECKIN_STATUS.BOARDING,
];

/** For each traveller of the leg, whether check-in is done. */
function getCheckins(pnr: Booking, legCode: string): boolean[] {
  const cart = pnr.getCartForLeg(legCode);
  if (cart)
    return cart
      .getAllTravelers()
      .toArray()
      .map(({ checkinStatus }) => Boolean(checkinStatus));

  const segmentCodes = pnr.getLegByCode(legCode)?.getSegmentCodes() ?? [];
  return (pnr.passengers ?? []).map(({ checkinStatusPerLegs = [] }) =>
    checkinStatusPerLegs.some(
      ({ segmentCode = '', checkinStatus }) =>
        checkinStatus === 'CHECKIN' && segmentCodes.includes(segmentCode),
    ),
  );
}

/** Whether every traveller of the leg is checked in. */
export const haveAllUsersCheckedInByLegCode = (pnr: Booking, legCode: string): boolean => {
  const checkins = getCheckins(pnr, legCode);
  return checkins.length > 0 && checkins.every(Boolean);
};

/** Whether everybody of the leg is checked in, or on the list for a free seat. */
export const hasEveryoneCheckedIn = (pnr: Booking, leg: BookedLegUIModel): boolean => {
  const isDone = ({ checkinStatus, onStandByList }: BookedTraveler) =>
    Boolean(checkinStatus) || onStandByList;
  const travelers = pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [];
  if (travelers.some(isDone)) return travelers.every(isDone);
  // The airline may not say who of them is on the list.
  return leg.isOnStandByList() || haveAllUsersCheckedInByLegCode(pnr, leg.legCode);
};

/** Whether everybody who is left has tried to check in, and the counter has to see their papers. */
export const mustAllCheckInAtCounter = (pnr: Booking, legCode: string): boolean => {
  const travelers = pnr.getCartForLeg(legCode)?.getAllTravelers().toArray() ?? [];
  const left = travelers.filter(({ checkinStatus }) => !checkinStatus);
  return (
    left.length > 0 &&
    left.every(({ ineligibleReasons }) => ineligibleReasons.includes('DOCUMENTS'))
  );
};

/** Whether at least one traveller of the leg is checked in. */
export const getIsAnyUserCheckedIn = (pnr: Booking, legCode: string): boolean =>
  getCheckins(pnr, legCode).some(Boolean);

/**
 * Whether somebody is checked in on a leg that has yet to leave: a change of flights would end that. Who cannot take
 * a flight has nothing to lose.
 */
export const validateIfSomeoneHasCKI = (pnr: Booking, legs: readonly BookedLegUIModel[]): boolean =>
  legs.some(
    (leg) =>
      !getHasLegTakenOfOrFlown(leg) &&
      !leg.needsRebooking &&
      getIsAnyUserCheckedIn(pnr, leg.legCode),
  );

export const getPNRHasBoardingPasses = (
  boardingPasses: readonly BoardingPassCollectionUIModel[] | null | undefined,
  pnrCode: string,
  legCode: string,
): boolean =>
  (boardingPasses ?? []).some(
    (passes) => passes.pnr === pnrCode && passes.legCode === legCode && passes.items.length > 0,
  );

/** Whether check-in of the leg can start, whoever travels. */
export const getIsLegCheckinAvailableWithoutTravelers = (leg: BookedLegUIModel): boolean =>
  OPEN_STATUSES.includes(leg.checkinStatus) && !leg.hasSegmentsIneligibleForCheckIn;

/** Whether check-in of the leg can start, and somebody is there to check in. A leg without a cart counts. */
export const getIsLegCheckinAvailable = (pnr: Booking, leg: BookedLegUIModel): boolean =>
  getIsLegCheckinAvailableWithoutTravelers(leg) &&
  pnr.getCartForLeg(leg.legCode)?.getNumberOfTravelers() !== 0;

/** Whether check-in of the leg will open. */
export const willLegCheckinBeAvailable = (pnr: Booking, leg: BookedLegUIModel): boolean =>
  isLegOutsideCheckinWindow(leg) &&
  !leg.hasSegmentsIneligibleForCheckIn &&
  pnr.getCartForLeg(leg.legCode)?.getAllTravelers().isEmpty() !== true &&
  !getHasLegTakenOfOrFlown(leg);

/** Whether check-in of the leg has opened, be it closed again or not. */
export const getHasLegBeenOpenedForCheckin = ({ checkinStatus }: BookedLegUIModel): boolean =>
  OPEN_STATUSES.includes(checkinStatus) || checkinStatus === LEG_CHECKIN_STATUS.CLOSED;
