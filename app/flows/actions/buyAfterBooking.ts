import { isServedByManageBooking } from '#/models/trips/checkinTiming';
import { Navigation } from '#/platform/navigation';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { fetchBookedTrip } from '#/store/trips/fetchBookedTrip';

import { beginFlow } from '../engine/beginFlow';
import { cancelUnlessVisible } from '../engine/cancelUnlessVisible';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';
import { openManagedTrip } from './manageLeg';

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
  /** The confirmation of the booking. */
  componentId: string;
  pnrCode: string;
  lastName: string;
  product: keyof typeof flows;
}

/** Buys more for a trip that was just booked. Answers false while the trip is not on this device. */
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
    const held = trip.getCartForLeg(legCode);
    const store = { dispatch: cancelUnlessVisible(dispatch, componentId), getState };
    const cart =
      kind === 'managed'
        ? await dispatch(openManagedTrip({ componentId, pnrCode }))
        : held && (await saveCartWithAllTravelers(store, held, pnrCode));
    if (cart && !isFailure(cart) && Navigation.isVisible(componentId)) {
      await beginFlow(flows[product][kind], componentId, { pnrCode, legCode });
    }
    return true;
  };
