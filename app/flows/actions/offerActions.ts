import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isServedByManageBooking } from '#/models/trips/checkinTiming';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { isConnected } from '#/platform/network';
import type { AppThunk } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { beginFlow } from '../engine/beginFlow';
import { type LegActionTarget, startCheckIn } from './legActions';
import { manageLeg } from './manageLeg';

export const isBoughtInFirstCheckIn = ({ pnr, leg }: { pnr: PNRUIModel; leg: BookedLegUIModel }) =>
  !isServedByManageBooking(leg) && !getIsAnyUserCheckedIn(pnr, leg.legCode);

export const buySeats =
  (trip: LegActionTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isConnected()) return showNoInternetMessage();
    const leg = getPNRUIModelByPNRCode(getState(), trip.pnrCode)?.getLegByCode(trip.legCode);
    return dispatch(
      leg && isServedByManageBooking(leg)
        ? manageLeg({ ...trip, part: 'seats' })
        : startCheckIn(trip),
    );
  };

export const buyBridgePass =
  (trip: LegActionTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isConnected()) return showNoInternetMessage();
    const { componentId, pnrCode, legCode } = trip;
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode);
    const leg = pnr?.getLegByCode(legCode);
    if (leg && isServedByManageBooking(leg)) {
      return dispatch(manageLeg({ ...trip, part: 'extras' }));
    }
    if (!pnr || !getIsAnyUserCheckedIn(pnr, legCode)) return dispatch(startCheckIn(trip));
    const passProps = { pnrCode, legCode, selectedAncillaryType: zivAncillaryType };
    return beginFlow(() => import('../purchaseExtraFlow'), componentId, passProps);
  };
