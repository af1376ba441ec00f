import { toDate, type DateInput } from '#/config/dates/dateLibrary';

import { getNow } from './dates';
import { hadAllLegsLanded } from './legProgress';
import type { PNRUIModel } from './PNRUIModel';
import type { Reservation } from './Reservation';
import type { ReservationList } from './ReservationList';

type PNRList = ReservationList<PNRUIModel>;

/** Pairs each refreshed reservation with the stored one of the same code. */
const getPairs = (stored: PNRList | null | undefined, refreshed: PNRList | null | undefined) =>
  (refreshed?.getAllPNR() ?? []).flatMap((pnr) => {
    const former = stored?.getByPNRCode(pnr.pnrCode);
    return former ? [{ former, pnr }] : [];
  });

/**
 * Once everybody is checked in, the airline may answer carts without travellers. They then keep those that are
 * known. The refreshed list is changed in place, as several parts of the store are about to take it over.
 */
export function mergeCartPnrTravelerInfoWhenNotAvailableInNewCartPnr(
  stored: PNRList | null | undefined,
  refreshed: PNRList | null | undefined,
): void {
  for (const { former, pnr } of getPairs(stored, refreshed)) {
    const carts = pnr.carts.getAllCarts();
    carts.forEach((cart, index) => {
      const travelers = former.getCartForLeg(cart.legCode ?? '')?.getAllTravelers();
      if (cart.getAllTravelers().isEmpty() && travelers && !travelers.isEmpty()) {
        carts[index] = cart.set('travelerInfo', travelers);
      }
    });
  }
}

/** A leg that was on stand-by stays so. The refreshed list is changed in place. */
export function persistWaitingListPNRs(
  stored: PNRList | null | undefined,
  refreshed: PNRList | null | undefined,
): void {
  for (const { former, pnr } of getPairs(stored, refreshed)) {
    const legs = pnr.legs._legCollection;
    legs.forEach((leg, index) => {
      if (former.getLegByCode(leg.legCode)?.standByReservation) {
        legs[index] = leg.change({ standByReservation: true });
      }
    });
  }
}

interface StoredManageCart {
  pnrCode?: string;
  lastUpdateDateCart?: DateInput;
  cart?: { readonly cartExpirationTimeInSeconds?: number | null } | null;
}

/** Whether the manage-booking cart of the reservation has to be fetched again. */
export const isExpiredManageCartId = (
  pnrCode: string,
  storedCarts: readonly (StoredManageCart | null | undefined)[] | null | undefined,
): boolean => {
  const entry = storedCarts?.find((stored) => stored?.pnrCode === pnrCode);
  if (!entry?.lastUpdateDateCart) return true;
  const lifetime = entry.cart?.cartExpirationTimeInSeconds ?? 0;
  return getNow().isAfter(toDate(entry.lastUpdateDateCart).add(lifetime, 'second'));
};

/** Whether a change of the reservation matters: as long as somebody still has to fly. */
export const getPNRShouldUpdate = (pnr: Reservation): boolean =>
  !hadAllLegsLanded(pnr.getAllLegs());
