import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { MANAGE_STATUS } from '#/models/trips/manageStatus';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { isConnected } from '#/platform/network';
import type { AppThunk } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { beginFlow } from '../engine/beginFlow';
import { type LegActionTarget, startCheckIn } from './legActions';
import { manageLeg } from './manageLeg';

const isManageable = (manageStatus?: string) => manageStatus === MANAGE_STATUS.OPEN;

export const isBoughtInFirstCheckIn = ({ pnr, leg }: { pnr: PNRUIModel; leg: BookedLegUIModel }) =>
  !isManageable(leg.manageStatus) && !getIsAnyUserCheckedIn(pnr, leg.legCode);

export const buySeats =
  (trip: LegActionTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isConnected()) return showNoInternetMessage();
    const leg = getPNRUIModelByPNRCode(getState(), trip.pnrCode)?.getLegByCode(trip.legCode);
    return dispatch(
      isManageable(leg?.manageStatus) ? manageLeg({ ...trip, part: 'seats' }) : startCheckIn(trip),
    );
  };

export const buyBridgePass =
  (trip: LegActionTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isConnected()) return showNoInternetMessage();
    const { componentId, pnrCode, legCode } = trip;
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (isManageable(pnr?.getLegByCode(legCode)?.manageStatus)) {
      return dispatch(manageLeg({ ...trip, part: 'extras' }));
    }
    if (!pnr || !getIsAnyUserCheckedIn(pnr, legCode)) return dispatch(startCheckIn(trip));
    const passProps = { pnrCode, legCode, selectedAncillaryType: zivAncillaryType };
    return beginFlow(() => import('../purchaseExtraFlow'), componentId, passProps);
  };
