import type { CartPNR } from '#/models/cart/CartPNR';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { getIncidentFromAPI } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import { retrieveManagePNR } from '#/store/api/lookupActions';
import { type AppThunk, Failure, isFailure } from '#/store/asyncActions';
import { addManageCart } from '#/store/cart/manageCartActions';
import { getStorefront } from '#/store/sessionSelectors';
import { updateEngagementSegmentsManage } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

interface Reservation {
  pnrCode: string;
  lastName?: string | null;
}

const fetchReservation =
  ({ pnrCode, lastName }: Reservation): AppThunk<Promise<ManagePNRUIModel | Failure>> =>
  async (dispatch, getState) => {
    const params = { lastName: lastName ?? '', ticketNumber: pnrCode };
    const found = await dispatch(
      retrieveManagePNR(getStorefront(getState()), lookupTypes.TICKET, params),
    );
    if (isFailure(found)) return found;
    const [reservation] = found instanceof ManagePNRCollectionUIModel ? found.getAllPNR() : [];
    if (!reservation) {
      return new Failure(getIncidentFromAPI(new Error('The booking cannot be read')));
    }
    dispatch(addManageCart(reservation));
    return reservation;
  };

export const retrieveManageCart =
  (reservation: Reservation): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const found = await dispatch(fetchReservation(reservation));
    return isFailure(found) ? found : found.cart;
  };

export const retrieveManageCartDispatchingAction =
  (reservation: Reservation): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const found = await dispatch(fetchReservation(reservation));
    if (isFailure(found)) return found;
    dispatch(updateEngagementSegmentsManage(found));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    return found.cart;
  };
