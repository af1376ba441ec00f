import { isManaged } from '#/models/trips/checkinTiming';
import { Navigation } from '#/platform/navigation';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { bringBookedTrip } from '#/store/trips/bookedTrip';

import { beginFlow } from '../engine/beginFlow';
import { whileSeen } from '../engine/whileSeen';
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

interface MoreToBuy {
  /** The confirmation of the booking. */
  componentId: string;
  pnrCode: string;
  lastName: string;
  what: keyof typeof flows;
}

/** Buys more for a trip that was just booked. Answers false while the trip is not on this device. */
export const buyAfterBooking =
  ({ componentId, pnrCode, lastName, what }: MoreToBuy): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const trip =
      getPNRUIModelByPNRCode(getState(), pnrCode) ??
      (await dispatch(bringBookedTrip({ code: pnrCode, lastName })));
    if (!trip || isFailure(trip)) return false;
    const [leg] = trip.getAllLegs();
    if (!leg) return false;
    const { legCode } = leg;
    const kind = isManaged(leg) ? 'managed' : 'inCheckIn';
    const held = trip.getCartForLeg(legCode);
    const store = { dispatch: whileSeen(dispatch, componentId), getState };
    const cart =
      kind === 'managed'
        ? await dispatch(openManagedTrip({ componentId, pnrCode }))
        : held && (await saveCartWithAllTravelers(store, held, pnrCode));
    if (cart && !isFailure(cart) && Navigation.isSeen(componentId)) {
      await beginFlow(flows[what][kind], componentId, { pnrCode, legCode });
    }
    return true;
  };
