import { hasLastFlightLeft } from './legProgress';
import type { PNRUIModel } from './PNRUIModel';
import { getIsAnyUserCheckedIn } from './travelerCheckin';

/** Whether somebody is checked in for a flight that has yet to leave, and shows their pass at the gate. */
export const isPassNeeded = (pnr: PNRUIModel): boolean =>
  pnr
    .getAllLegs()
    .some((leg) => getIsAnyUserCheckedIn(pnr, leg.legCode) && !hasLastFlightLeft(leg));
