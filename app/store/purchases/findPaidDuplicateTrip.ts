import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { createPersonMatcher, type Person } from '#/models/person/findProfilePassenger';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getAllPNRFromTripCollection,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { getUnacknowledgedOrders } from '#/store/orders/orderSelectors';
import { restrictDispatch } from '#/store/restrictDispatch';
import { isFullyLoaded } from '#/store/trips/fetchMissingTripDetails';
import { refreshMemberTrips, refreshTrip } from '#/store/trips/tripActions';
import { tryWithTimeout } from '#/store/tryWithTimeout';

import { isTripPaid } from './purchaseStatus';

type SegmentCodes = readonly (string | null)[];

const findTripsWithFlight = (state: RootState, flights: SegmentCodes): PNRUIModel[] =>
  getAllPNRFromTripCollection(state).filter((pnr) =>
    pnr.legs.getSegmentCodesForAllLegs().some((flight) => flights.includes(flight)),
  );

const hasTraveler = (pnr: PNRUIModel, travelers: readonly Person[]): boolean =>
  pnr.getTravelers().some((person) => travelers.some(createPersonMatcher(person)));

/**
 * Returns the code of a paid trip that has the same traveler on the same flight. A user who books
 * again after their card was declined has both trips, and would pay twice.
 */
export const findPaidDuplicateTrip = (state: RootState, pnrCode: string): string | undefined => {
  const heldTrip = getPNRUIModelByPNRCode(state, pnrCode);
  if (!heldTrip) return undefined;
  return findTripsWithFlight(state, heldTrip.legs.getSegmentCodesForAllLegs()).find(
    (pnr) =>
      pnr.pnrCode !== pnrCode &&
      hasTraveler(pnr, heldTrip.getTravelers()) &&
      isTripPaid(state, pnr.pnrCode),
  )?.pnrCode;
};

/**
 * Returns the code of a paid trip that has a traveler of the cart on the same flight. The member may
 * have bought it on another device a moment ago, so their trips are loaded first. If that fails or
 * is slow, the device's own trips have to do.
 */
export const fetchPaidDuplicateTrip =
  (cart: BookingShoppingCartUIModel): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const flights = cart.getSegmentCodes() ?? [];
    const loadQuietly = restrictDispatch(dispatch, { showsFailure: false });
    const loadTrips = async () => {
      await loadQuietly(refreshMemberTrips());
      const summaries = findTripsWithFlight(getState(), flights).filter(
        (pnr) => !isFullyLoaded(pnr),
      );
      await Promise.all(summaries.map(({ pnrCode }) => loadQuietly(refreshTrip({ pnrCode }))));
    };
    await tryWithTimeout(loadTrips());
    const state = getState();
    // `payOnce` refuses to pay again for an order whose result the user hasn't seen.
    const unseenCodes = getUnacknowledgedOrders(state).map(({ pnrCode }) => pnrCode);
    return findTripsWithFlight(state, flights).find(
      (pnr) =>
        !unseenCodes.includes(pnr.pnrCode) &&
        hasTraveler(pnr, cart.getTravelersCollection() ?? []) &&
        isTripPaid(state, pnr.pnrCode),
    )?.pnrCode;
  };
