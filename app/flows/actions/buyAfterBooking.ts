import { isServedByManageBooking } from '#/models/trips/checkinTiming';
import { Navigation } from '#/platform/navigation';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { fetchBookedTrip } from '#/store/trips/fetchBookedTrip';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { beginFlow } from '../engine/beginFlow';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';
import { loadManageBookingCart } from './manageLeg';

const flows = {
  bags: {
    managed: () => import('../manageBaggageFromBookingFlow'),
    inCheckIn: () => import('../checkinBaggageFromBookingFlow'),
  },
  extras: {
    managed: () => import('../manageExtrasFromBookingFlow'),
    inCheckIn: () => import('../checkinExtrasFromBookingFlow'),
  },
};

interface PostBookingPurchase {
  componentId: string;
  pnrCode: string;
  lastName: string;
  product: keyof typeof flows;
}

export const buyAfterBooking =
  ({ componentId, pnrCode, lastName, product }: PostBookingPurchase): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const trip =
      getPNRUIModelByPNRCode(getState(), pnrCode) ??
      (await dispatch(fetchBookedTrip({ code: pnrCode, lastName })));
    if (!trip || isFailure(trip)) return false;
    const [leg] = trip.getAllLegs();
    if (!leg) return false;
    const { legCode } = leg;
    const kind = isServedByManageBooking(leg) ? 'managed' : 'inCheckIn';
    const checkInCart = trip.getCartForLeg(legCode);
    const store = {
      dispatch: restrictDispatch(dispatch, { isCurrent: () => Navigation.isVisible(componentId) }),
      getState,
    };
    const cart =
      kind === 'managed'
        ? await dispatch(loadManageBookingCart({ componentId, pnrCode }))
        : checkInCart && (await saveCartWithAllTravelers(store, checkInCart, pnrCode));
    if (cart && !isFailure(cart) && Navigation.isVisible(componentId)) {
      await beginFlow(flows[product][kind], componentId, { pnrCode, legCode });
    }
    return true;
  };
