import type { BookedLegUIModel } from './BookedLegUIModel';
import type { PNRUIModel } from './PNRUIModel';

interface LookupChoice {
  canUseApiMYB: boolean;
  legsOfPnr: BookedLegUIModel[];
  previousInfoPNRLoockup: boolean;
}

/** The light look-up returns for each flight which API serves it. */
function isServedByManage(pnr: PNRUIModel, [leg]: BookedLegUIModel[]): boolean {
  const window = leg?.segments[0]?.windowStatus;
  const [status] = pnr.passengers?.[0]?.checkinStatusPerLegs ?? [];
  return window === 'MYB' || (window === 'CKI' && status?.checkinStatus === 'CLOSED');
}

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
