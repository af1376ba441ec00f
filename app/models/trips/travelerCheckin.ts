import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { getTimaticNotOKPassengers } from '#/models/cart/timaticPassengers';

import type { BoardingPassCollectionUIModel } from './BoardingPassCollectionUIModel';
import type { BookedLegUIModel } from './BookedLegUIModel';
import { isCheckinOpen, isLegOutsideCheckinWindow } from './checkinTiming';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { getHasLegTakenOfOrFlown } from './legProgress';
import type { LightPassenger, PNRUIModel } from './PNRUIModel';
import type { Reservation } from './Reservation';
import { getRestrictedTravelers, type RestrictedService } from './restrictedServices';

/** The light look-up returns passengers instead of carts. */
type Booking = Reservation & { readonly passengers?: readonly LightPassenger[] | null };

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

export const haveAllUsersCheckedInByLegCode = (pnr: Booking, legCode: string): boolean => {
  const checkins = getCheckins(pnr, legCode);
  return checkins.length > 0 && checkins.every(Boolean);
};

/** Travelers on the standby list count as checked in. */
const isDone = ({ checkinStatus, onStandByList }: BookedTraveler) =>
  Boolean(checkinStatus) || onStandByList;

/** A reason why only the counter can check in travelers. */
export interface CounterReason {
  service: RestrictedService;
  /** First names. Empty if the reason applies to the whole group. */
  names: readonly string[];
}

interface RemainingTravelers {
  inApp: readonly BookedTraveler[];
  atCounter: readonly BookedTraveler[];
  reasons: readonly CounterReason[];
}

export const getRemainingTravelers = (
  pnr: PNRUIModel,
  { legCode }: BookedLegUIModel,
): RemainingTravelers => {
  const cart = pnr.getCartForLeg(legCode);
  if (!cart) return { inApp: [], atCounter: [], reasons: [] };
  const restricted = getRestrictedTravelers(pnr, cart);
  const travelers = cart
    .getAllTravelers()
    .toArray()
    .filter((traveler) => !isDone(traveler));
  const reasons = new Map<string, CounterReason>();
  for (const { id = '', firstName } of travelers) {
    const service = restricted.get(id);
    if (!service) continue;
    const { names } = reasons.get(service.title) ?? { names: [] };
    const isForGroup = service.id === undefined;
    reasons.set(service.title, {
      service,
      names: isForGroup ? [] : [...names, ...(firstName ? [firstName] : [])],
    });
  }
  return {
    inApp: travelers.filter(({ id = '' }) => !restricted.has(id)),
    atCounter: travelers.filter(({ id = '' }) => restricted.has(id)),
    reasons: [...reasons.values()],
  };
};

/** Returns the names of checked-in travelers whose travel documents are not enough to board. */
export const getNamesWithoutDocuments = (pnr: Booking, legCode: string): string[] => {
  const travelers = pnr.getCartForLeg(legCode)?.getAllTravelers().toArray() ?? [];
  return getTimaticNotOKPassengers(travelers.filter(({ checkinStatus }) => checkinStatus));
};

export const mustUseCounter = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  const { inApp, atCounter } = getRemainingTravelers(pnr, leg);
  return inApp.length === 0 && atCounter.length > 0;
};

export const hasEveryoneCheckedIn = (pnr: Booking, leg: BookedLegUIModel): boolean => {
  const travelers = pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [];
  if (travelers.some(isDone)) return travelers.every(isDone);
  // The server may not say which of the travelers are on the standby list.
  return leg.isOnStandByList() || haveAllUsersCheckedInByLegCode(pnr, leg.legCode);
};

export const getIsAnyUserCheckedIn = (pnr: Booking, legCode: string): boolean =>
  getCheckins(pnr, legCode).some(Boolean);

/**
 * Once all travelers are checked in, the server may send the cart of the leg without them. Only
 * their passes show then that they are. `numTravelers` does not count those that the device has kept.
 */
export const mayAllBeCheckedIn = (pnr: Booking, leg: BookedLegUIModel): boolean =>
  !getIsAnyUserCheckedIn(pnr, leg.legCode) &&
  getHasLegBeenOpenedForCheckin(leg) &&
  pnr.getCartForLeg(leg.legCode)?.numTravelers === 0;

/**
 * True if a change of flights would end a check-in. The check-in for a canceled or missed flight
 * does not count.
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

export const getIsLegCheckinAvailableWithoutTravelers = (leg: BookedLegUIModel): boolean =>
  isCheckinOpen(leg) && !leg.hasSegmentsIneligibleForCheckIn;

/** Also true if the cart of the leg is not loaded. */
export const getIsLegCheckinAvailable = (pnr: Booking, leg: BookedLegUIModel): boolean =>
  getIsLegCheckinAvailableWithoutTravelers(leg) &&
  pnr.getCartForLeg(leg.legCode)?.getNumberOfTravelers() !== 0;

export const willLegCheckinBeAvailable = (pnr: Booking, leg: BookedLegUIModel): boolean =>
  isLegOutsideCheckinWindow(leg) &&
  !leg.hasSegmentsIneligibleForCheckIn &&
  pnr.getCartForLeg(leg.legCode)?.getAllTravelers().isEmpty() !== true &&
  !getHasLegTakenOfOrFlown(leg);

/** Also true after check-in has closed. */
export const getHasLegBeenOpenedForCheckin = (leg: BookedLegUIModel): boolean =>
  isCheckinOpen(leg) || leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED;
