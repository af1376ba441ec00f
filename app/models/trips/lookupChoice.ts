import type { BookedLegUIModel } from './BookedLegUIModel';
import type { PNRUIModel } from './PNRUIModel';

interface LookupChoice {
  /** Whether manage booking is to be asked for the reservation, and not check-in. */
  canUseApiMYB: boolean;
  /** The legs that something can be done for. */
  legsOfPnr: BookedLegUIModel[];
  /** Whether the reservation has been looked up whole, so that nothing has to be asked. */
  previousInfoPNRLoockup: boolean;
}

/** The light look-up tells of each flight which flow serves it. */
function isServedByManage(pnr: PNRUIModel, [leg]: BookedLegUIModel[]): boolean {
  const window = leg?.segments[0]?.windowStatus;
  const [status] = pnr.passengers?.[0]?.checkinStatusPerLegs ?? [];
  return window === 'MYB' || (window === 'CKI' && status?.checkinStatus === 'CLOSED');
}

/** Which look-up brings the rest of a reservation when somebody opens its card. */
export function chooseLookup(pnr: PNRUIModel): LookupChoice {
  const legs = pnr.getAllLegs();
  const legsOfPnr = legs[0]?.windowStatus
    ? legs
    : legs.filter((leg) => [leg.manageStatus, leg.checkinStatus].includes('OPEN'));
  const [first] = legsOfPnr;
  const isManageable = first?.manageStatus === 'OPEN' || isServedByManage(pnr, legsOfPnr);
  return {
    canUseApiMYB: first?.checkinStatus !== 'OPEN' && isManageable,
    legsOfPnr,
    previousInfoPNRLoockup: pnr.isCalledManage || pnr.isCalledCheckin,
  };
}
