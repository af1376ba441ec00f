import type { BookedLegUIModel } from './BookedLegUIModel';
import { hasLastFlightLeft } from './legProgress';
import type { PNRUIModel } from './PNRUIModel';
import { getHasLegBeenOpenedForCheckin, getIsAnyUserCheckedIn } from './travelerCheckin';

/** A trip of which only the member's list has told says nothing of its travellers, who may have checked in elsewhere. */
const mayBeCheckedIn = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  !pnr.getCartForLeg(leg.legCode) && !pnr.passengers && getHasLegBeenOpenedForCheckin(leg);

/** Whether somebody is checked in for a flight that has yet to leave, and shows their pass at the gate. */
export const isPassNeeded = (pnr: PNRUIModel): boolean =>
  pnr
    .getAllLegs()
    .some(
      (leg) =>
        (getIsAnyUserCheckedIn(pnr, leg.legCode) || mayBeCheckedIn(pnr, leg)) &&
        !hasLastFlightLeft(leg),
    );
